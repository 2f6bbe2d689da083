import { type ApiConfig, type CallOptions, createApiConfig } from '#/api/api-config';
import { getLocalItem } from '#/api/storage';
import { useAppStore } from '#/state/hooks';
import type { AppThunk } from '#/state/thunk';
import type { Exact } from '#/types/closed';

/** The parameters of an action, which are optional if it requires none. */
export type ActionParameters<Request, Given> =
  Partial<Request> extends Request
    ? [Exact<NoInfer<Request> & CallOptions, Given>?]
    : [Exact<NoInfer<Request> & CallOptions, Given>];

export type ApiAction<Request, Result> = (request: Request, config: ApiConfig) => AppThunk<Result>;

/** Headers for downloads that don't go through the request client. */
async function getToken(): Promise<{ Authorization: string }> {
  const token = getLocalItem<string>('accessToken');
  return { Authorization: token ? `Bearer ${token}` : '' };
}

/** Every request of a screen to a server goes through this hook. */
export function useReduxApi() {
  const { dispatch, getState } = useAppStore();

  /** Runs an action and returns its result: data, or true, false or null. */
  function dispatchApi<Request extends object, Result, Given>(
    createAction: ApiAction<Request, Result>,
    ...[parameters]: ActionParameters<Request, Given>
  ): Result {
    const request = (parameters ?? {}) as Request & CallOptions;
    return dispatch(createAction(request, createApiConfig(getState(), request)));
  }

  return { dispatch, dispatchApi, getToken };
}
