import { renderHook } from '@testing-library/react-native';
import axios from 'axios';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { environment } from '#/api/environment';
import { navigationService } from '#/hooks/navigation/types';
import { getAllContentAction, getFeatureFlagAction } from '#/state/global/loading';
import { createAccountStore } from '#/state/user/testing/store';
import { createBuildConfig } from '../../../../backend/build-config';
import type { Fault } from '../../../../backend/faults';
import { startBackend } from '../../../../backend/server';
import { useSessionApi } from '../session-api';

/** The set-up of the tests has a `fetch` that reaches no server. */
async function fetchFromServer(address: RequestInfo | URL, init: RequestInit = {}) {
  const { status, data } = await axios.request<string>({
    url: String(address),
    method: init.method,
    headers: init.headers as Record<string, string>,
    data: init.body,
    responseType: 'text',
    transformResponse: (text) => text,
    validateStatus: () => true,
  });
  return { ok: status < 300, status, json: async () => JSON.parse(data) } as Response;
}

/** The app without its screens: everything that a session touches, on a backend of its own. */
export async function startSession() {
  const { url, close } = await startBackend({ port: 0 });
  Object.assign(environment, createBuildConfig(url, 'NewZealand'));
  globalThis.fetch = fetchFromServer;

  const { state } = createAccountStore();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={state}>{children}</Provider>
  );
  const api = renderHook(useSessionApi, { wrapper }).result.current;

  const opened: string[] = [];
  const open = (name: string) => {
    opened.push(name);
  };
  navigationService.current = {
    RedirectToView: open,
    ResetToInitial: open,
    GoBack: () => open('back'),
    getCurrentRoute: () => opened.at(-1),
  };

  const tell = (path: string, body: object = {}) => axios.post(`${url}/__demo/${path}`, body);
  await api.dispatchApi(getFeatureFlagAction);
  await api.dispatchApi(getAllContentAction, { skipToken: true });
  return {
    api,
    /** Delayed steps end while their test file still runs. */
    async close() {
      await close();
      await new Promise((resolve) => setTimeout(resolve, 400));
    },
    wrapper,
    getState: api.getState,
    /** Names of the screens that were opened, the shown one last. */
    opened,
    tell,
    fail: (fault: Fault) => tell('fail', fault),
    reset: () => tell('reset'),
  };
}

export type TestSession = Awaited<ReturnType<typeof startSession>>;
