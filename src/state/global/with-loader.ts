import type { AppThunk } from '../thunk';
import { apiLoadingStart, apiLoadingStop } from './actions';

/** Shows the app-wide loader until the work is over, however it ends. */
export function withLoader<Result>(
  work: (...parameters: Parameters<AppThunk>) => Promise<Result>,
  isShown = true,
): AppThunk<Promise<Result>> {
  return async (dispatch, getState, extra) => {
    if (isShown) dispatch(apiLoadingStart());
    try {
      return await work(dispatch, getState, extra);
    } finally {
      if (isShown) dispatch(apiLoadingStop());
    }
  };
}
