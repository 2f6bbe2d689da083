import type { Answer, ErrorBody } from '#/api/answers';
import type { FormResult } from '#/api/endpoints/auth';
import { readFailure } from '#/api/failures';
import { responseStatus } from '#/constants';
import { apiLoadingStart, apiLoadingStop } from '../global/actions';
import type { AppThunk } from '../thunk';

/** How a form's call ended. The device's own failures have neither a body nor a code. */
export interface FormAnswer<Data> {
  isOk: boolean;
  /** A refusal that the caller could expect; other refusals come as failures of the call. */
  isAnswered: boolean;
  data: Partial<Data>;
  errorCode: string;
  msg: string;
}

/** Refusals reach the caller by two roads, and their codes with them: here they are one. */
export async function submitForm<Data = FormResult>(
  call: Promise<Answer<Data>>,
): Promise<FormAnswer<Data>> {
  try {
    const { status, data } = await call;
    const { errorCode = '', msg = '' }: ErrorBody = data ?? {};
    return {
      isOk: status === responseStatus.OK,
      isAnswered: true,
      data: (data ?? {}) as Partial<Data>,
      errorCode: String(errorCode),
      msg,
    };
  } catch (error) {
    const { body, errorCode = '' } = readFailure(error);
    return { isOk: false, isAnswered: false, data: body as Partial<Data>, errorCode, msg: '' };
  }
}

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
