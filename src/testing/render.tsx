import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { render, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { AppStore } from '#/state/thunk';
import { createTestStore, type TestState } from './store';

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const screen = { key: 'page', name: 'Page' };

/** The navigation object of a focused screen. */
export const navigation = {
  isFocused: () => true,
  dispatch: () => {},
  getParent: () => undefined,
  getState: () => undefined,
  goBack: () => {},
  addListener: () => () => {},
};

/** An existing Redux store, or the parts of the state that the test needs. */
type StoreOrState = AppStore | TestState;

function createApp(storeOrState: StoreOrState) {
  const store: AppStore = 'dispatch' in storeOrState ? storeOrState : createTestStore(storeOrState);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <NavigationContext value={navigation as never}>
          <NavigationRouteContext value={screen}>{children}</NavigationRouteContext>
        </NavigationContext>
      </SafeAreaProvider>
    </Provider>
  );
  return { wrapper, dispatch: store.dispatch, getState: store.getState };
}

/** Renders a component within the app's providers. */
export function renderInApp(element: ReactElement, storeOrState: StoreOrState = {}) {
  const { wrapper, ...app } = createApp(storeOrState);
  return { ...app, ...render(element, { wrapper }) };
}

/** Renders a hook within the app's providers. */
export function renderHookInApp<Result, Props>(
  useHook: (props: Props) => Result,
  storeOrState: StoreOrState = {},
  initialProps?: Props,
) {
  const { wrapper, ...app } = createApp(storeOrState);
  return { ...app, ...renderHook(useHook, { wrapper, initialProps }) };
}
