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
import { findFaults } from './faults';

export interface Edition {
  site: CountryName;
  isNewDesign?: boolean;
  /** What the store may do: order, earn points or both. */
  permissions?: Permission;
}

const tane = { phone: '0212223334', storeId: '500340' };

/** Number of drawings that is far more than any screen needs until it is complete. */
const maxRenders = 200;

/**
 * Milliseconds. The code of a screen is translated when it is first rendered, which can take a
 * minute or two.
 */
const timeoutMs = 240_000;

/**
 * Calls what takes the press or the text, as the device does. Not with `fireEvent`: that first ends all
 * work of the app, which has none of its own end while something loads.
 */
function call(name: 'onPress' | 'onChangeText', target: ReactTestInstance, ...inputs: unknown[]) {
  let element: ReactTestInstance | null = target;
  while (element && !element.props[name]) element = element.parent;
  if (!element || element.props.disabled) throw new Error(`Nothing here takes ${name}`);
  element.props[name](...inputs);
}

export const press = async (find: () => ReactTestInstance[]) => call('onPress', await see(find));

export const type = async (testID: string, text: string) =>
  call('onChangeText', await see(() => screen.queryAllByTestId(testID)), text);

/** Waits for an element, and gives the one in front when there are several. */
export async function see(find: () => ReactTestInstance[]): Promise<ReactTestInstance> {
  const found = await waitUntil(
    async () => find(),
    ({ length }) => length > 0,
    () => `${find} finds nothing`,
    timeoutMs,
  );
  return found.at(-1) as ReactTestInstance;
}

/** Text of an error without the lines of its stack that say nothing about the app. */
function describe(parts: readonly unknown[]): string {
  const texts = parts.map((part) => {
    if (part instanceof Error) return part.stack;
    return typeof part === 'string' ? part.replace('%o', '%s') : part;
  });
  const lines = format(...texts).split('\n');
  return lines.filter((line) => line.trim() && !line.includes('node_modules')).join('\n');
}

/** The app as a phone renders it, with a user who has signed in by pressing, on a backend of its own. */
export async function openPhone({ site, isNewDesign = false, permissions }: Edition) {
  const { url, tell, close } = await startBackend(site);
  const { ENABLE_NEW_DESIGN, MEXICO_ENABLE_NEW_DESIGN } = growthBookFeatureFlags;
  for (const name of [ENABLE_NEW_DESIGN, MEXICO_ENABLE_NEW_DESIGN]) {
    await tell('flag', { name, value: isNewDesign });
  }
  if (permissions) await tell('store', { storeId: tane.storeId, permissions });

  const errors = new Set<string>();
  const controls = {} as AppControls;
  let drawings = 0;
  // The app reads its settings when it is first imported.
  Object.assign(Constants.expoConfig?.extra ?? {}, createBuildConfig(url, site));
  Object.assign(globalThis, {
    appControls: controls,
    fetch: fetchFromServer,
    // The app renders when it wants to, as on a phone.
    IS_REACT_ACT_ENVIRONMENT: false,
  });
  // The tests' set-up has a mock here, which would keep a record of each call.
  Object.assign(performance, { now: Date.now });
  // React tells here of what a screen's guard has caught, and of much that is wrong besides.
  console.error = (...parts) => {
    // Asked for a tab that a store doesn't have, the app stays where it is.
    if (!String(parts[0]).includes("couldn't be applied to the navigator")) {
      errors.add(describe(parts));
    }
  };

  /** Waits until nothing is asked for and nothing was rendered for so many milliseconds. */
  async function settle(rest = 100): Promise<void> {
    const step = 20;
    const first = drawings;
    const end = Date.now() + 120_000;
    for (let quiet = 0, seen = drawings; quiet < rest; seen = drawings) {
      await pause(step);
      const isAsking = Object.keys({ ...globalAgent.sockets, ...globalAgent.requests }).length > 0;
      quiet = isAsking || seen !== drawings ? 0 : quiet + step;
      if (drawings - first > maxRenders || Date.now() > end) {
        errors.add(`it doesn't come to rest: ${drawings - first} drawings, nobody touching it`);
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
          drawings += 1;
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
  // The first sign-in of a day earns points.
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
    /** All that is wrong with what was rendered since the last look. */
    takeFaults(): string[] {
      const faults = [...errors, ...new Set(findFaults(screen.toJSON()))];
      errors.clear();
      return faults;
    },
    close() {
      cleanup();
      close();
    },
  };
}
