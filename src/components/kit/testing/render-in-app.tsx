import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Draws a component with what every one of them finds in the app. `state` is that of the store. */
export function renderInApp(element: ReactElement, state: object = {}) {
  const global = { currentLanguage: 'en', translation: {} };
  const store = configureStore({ reducer: () => ({ global, ...state }) });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
    </Provider>
  );
  return render(element, { wrapper });
}
