import { logDebug } from '#/platform/debug-log';

type Properties = Record<string, unknown>;

/** The page that a recorded session shows for one screen. */
export interface ReplayPage {
  pageName: string;
  update(properties: Properties): void;
}

export interface SessionReplay {
  event(name: string, properties?: Properties): void;
  setUserVariables(variables: Properties): void;
  startPage(pageName: string): ReplayPage;
}

/** The replay service's own library is not part of this build: no session is recorded. */
export const sessionReplay: SessionReplay = {
  event(name, properties = {}) {
    logDebug('session replay', 'event', name, properties);
  },
  setUserVariables(variables) {
    logDebug('session replay', 'user variables', variables);
  },
  startPage(pageName) {
    logDebug('session replay', 'page', pageName);
    return {
      pageName,
      update: (properties) => logDebug('session replay', 'page properties', pageName, properties),
    };
  },
};
