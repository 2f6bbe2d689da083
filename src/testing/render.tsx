import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { configure, render, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { AppStore } from '#/state/thunk';
import { createTestStore, type TestState } from './store';

// What has to come comes late on a busy machine.
configure({ asyncUtilTimeout: 15_000 });

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const screen = { key: 'page', name: 'Page' };

/** That of a screen in front. */
export const navigation = {
  isFocused: () => true,
  dispatch: () => {},
  getParent: () => undefined,
  addListener: () => () => {},
};

/** A store that the test works with, or only what it says about the state. */
type Ground = AppStore | TestState;

function createApp(ground: Ground) {
  const store: AppStore = 'dispatch' in ground ? ground : createTestStore(ground);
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

/** Renders a component with what every one of them finds in the app. */
export function renderInApp(element: ReactElement, ground: Ground = {}) {
  const { wrapper, ...app } = createApp(ground);
  return { ...app, ...render(element, { wrapper }) };
}

/** Runs a hook with what every one of them finds in the app. */
export function renderHookInApp<Result, Props>(
  useHook: (props: Props) => Result,
  ground: Ground = {},
  initialProps?: Props,
) {
  const { wrapper, ...app } = createApp(ground);
  return { ...app, ...renderHook(useHook, { wrapper, initialProps }) };
}
