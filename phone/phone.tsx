import { globalAgent } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';
import { format } from 'node:util';
import { cleanup, render, screen } from '@testing-library/react-native/pure';
import Constants from 'expo-constants';
import { Profiler } from 'react';
import type { ReactTestInstance } from 'react-test-renderer';
import type { AppControls } from '#/app/controls';
import { type CountryName, growthBookFeatureFlags, type Permission } from '#/constants';
import { fetchFromServer } from '#/testing/fetch';
import { demoPassword } from '../backend/accounts';
import { createBuildConfig } from '../backend/build-config';
import { waitUntil } from '../e2e/wait';
import { startBackend } from './backend';
import { findRenderProblems } from './render-problems';

/** The app to test: its country, its design, and what the demo store may do. */
export interface Edition {
  site: CountryName;
  isNewDesign?: boolean;
  /** The store's permissions: ordering, earning points or both. */
  permissions?: Permission;
}

const tane = { phone: '0212223334', storeId: '500340' };

/** Maximum number of renders. No screen needs nearly as many until it is complete. */
const maxRenders = 200;

/**
 * In milliseconds. A screen's code is compiled when it is first rendered, which can take a minute
 * or two.
 */
const timeoutMs = 240_000;

/**
 * Calls the handler of the press or the text, as the device does. `fireEvent` can't be used: it
 * first waits until the app has no more work, which never happens while something is loading.
 */
function call(name: 'onPress' | 'onChangeText', target: ReactTestInstance, ...inputs: unknown[]) {
  let element: ReactTestInstance | null = target;
  while (element && !element.props[name]) element = element.parent;
  if (!element || element.props.disabled) throw new Error(`Nothing here takes ${name}`);
  element.props[name](...inputs);
}

export const press = async (find: () => ReactTestInstance[]) =>
  call('onPress', await waitForElement(find));

export const type = async (testID: string, text: string) =>
  call('onChangeText', await waitForElement(() => screen.queryAllByTestId(testID)), text);

/** Waits for an element. If there are several, returns the one in front. */
export async function waitForElement(find: () => ReactTestInstance[]): Promise<ReactTestInstance> {
  const found = await waitUntil(
    async () => find(),
    ({ length }) => length > 0,
    () => `${find} finds nothing`,
    timeoutMs,
  );
  return found.at(-1) as ReactTestInstance;
}

/** Formats an error without the lines of its stack that aren't from the app. */
function formatError(parts: readonly unknown[]): string {
  const texts = parts.map((part) => {
    if (part instanceof Error) return part.stack;
    // `%o` would quote the stack and put it on one line.
    return typeof part === 'string' ? part.replace('%o', '%s') : part;
  });
  const lines = format(...texts).split('\n');
  return lines.filter((line) => line.trim() && !line.includes('node_modules')).join('\n');
}

/** Renders the app as on a phone, with its own backend, and signs in a user by pressing buttons. */
export async function openPhone({ site, isNewDesign = false, permissions }: Edition) {
  const { url, demo, close } = await startBackend(site);
  const { ENABLE_NEW_DESIGN, MEXICO_ENABLE_NEW_DESIGN } = growthBookFeatureFlags;
  for (const name of [ENABLE_NEW_DESIGN, MEXICO_ENABLE_NEW_DESIGN]) {
    await demo('flag', { name, value: isNewDesign });
  }
  if (permissions) await demo('store', { storeId: tane.storeId, permissions });

  const errors = new Set<string>();
  const controls = {} as AppControls;
  let renderCount = 0;
  // The app reads its settings on the first import.
  Object.assign(Constants.expoConfig?.extra ?? {}, createBuildConfig(url, site));
  Object.assign(globalThis, {
    appControls: controls,
    fetch: fetchFromServer,
    // The app decides when to render, as on a phone.
    IS_REACT_ACT_ENVIRONMENT: false,
  });
  // Replaces the mock of the test setup, which would record every call.
  Object.assign(performance, { now: Date.now });
  // React reports here what a screen's error boundary has caught, and many other errors.
  console.error = (...parts) => {
    // If a store doesn't have a tab, navigating to it does nothing.
    if (!String(parts[0]).includes("couldn't be applied to the navigator")) {
      errors.add(formatError(parts));
    }
  };

  /** Waits until there were no requests and no renders for this many milliseconds. */
  async function settle(quietMs = 100): Promise<void> {
    const step = 20;
    const first = renderCount;
    const end = Date.now() + 120_000;
    for (let quietTime = 0, lastCount = renderCount; quietTime < quietMs; lastCount = renderCount) {
      await pause(step);
      const hasOpenRequests =
        Object.keys({ ...globalAgent.sockets, ...globalAgent.requests }).length > 0;
      quietTime = hasOpenRequests || lastCount !== renderCount ? 0 : quietTime + step;
      if (renderCount - first > maxRenders || Date.now() > end) {
        errors.add(`it keeps re-rendering without input: ${renderCount - first} renders`);
        return;
      }
    }
  }

  const { App } = await import('#/app/App');
  const open = () =>
    render(
      <Profiler
        id="app"
        onRender={() => {
          renderCount += 1;
        }}
      >
        <App />
      </Profiler>,
    );
  open();
  await press(() => screen.queryAllByTestId('btn_login_text'));
  await type('txt_input_field_phone-input-field', tane.phone);
  await type('txt_login_field_password-input-field', demoPassword);
  await settle();
  await press(() => screen.queryAllByTestId('btn_login'));
  // The first sign-in of a day earns points, and a pop-up shows them.
  await press(() => screen.queryAllByTestId('vw_earn_login_ConfirmationModal_Popup_confirm'));
  await settle();

  return {
    controls,
    settle,
    /** Closes all screens and starts the app again. */
    async reopen(meanwhile: () => void) {
      cleanup();
      // All work of the old screens has to end first.
      await pause(1000);
      meanwhile();
      open();
    },
    /** Returns all errors and rendering problems since the last call. */
    takeProblems(): string[] {
      const problems = [...errors, ...new Set(findRenderProblems(screen.toJSON()))];
      errors.clear();
      return problems;
    },
    close() {
      cleanup();
      close();
    },
  };
}
