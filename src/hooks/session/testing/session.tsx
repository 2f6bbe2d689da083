import axios from 'axios';
import { environment } from '#/api/environment';
import { navigationService } from '#/hooks/navigation/navigation-service';
import { getAllContentAction, getFeatureFlagAction } from '#/state/global/loading';
import { fetchFromServer } from '#/testing/fetch';
import { renderHookInApp } from '#/testing/render';
import { createTestStore, withoutTexts } from '#/testing/store';
import { createBuildConfig } from '../../../../backend/build-config';
import type { Fault } from '../../../../backend/failure-injection';
import { startBackend } from '../../../../backend/server';
import { useSessionApi } from '../session-api';

/**
 * Starts the app without its screens, with everything that belongs to a session and its own
 * backend.
 */
export async function startSession() {
  const { url, close } = await startBackend({ port: 0 });
  Object.assign(environment, createBuildConfig(url, 'NewZealand'));
  globalThis.fetch = fetchFromServer;

  const store = createTestStore(withoutTexts);
  const api = renderHookInApp(useSessionApi, store).result.current;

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

  const sendCommand = (path: string, body: object = {}) =>
    axios.post(`${url}/__demo/${path}`, body);
  await api.dispatchApi(getFeatureFlagAction);
  await api.dispatchApi(getAllContentAction, { skipToken: true });
  return {
    api,
    /** Lets delayed steps finish before the test file ends. */
    async close() {
      await close();
      await new Promise((resolve) => setTimeout(resolve, 400));
    },
    store,
    getState: api.getState,
    /** Names of the opened screens, the visible one last. */
    opened,
    tell: sendCommand,
    fail: (fault: Fault) => sendCommand('fail', fault),
    reset: () => sendCommand('reset'),
  };
}

export type TestSession = Awaited<ReturnType<typeof startSession>>;
