import { isRecord } from '#/utils/records';
import type { ErrorBody } from './response';

export interface Failure {
  /** What the server said, as far as it said anything. */
  body: ErrorBody;
  message?: string;
  errorCode?: string;
}

/** Calls are refused with the whole response, with its body alone, or with an error of the device. */
export function parseFailure(error: unknown): Failure {
  const failure = isRecord(error) ? error : {};
  const body: ErrorBody = isRecord(failure.data) ? failure.data : failure;
  const code = failure.errorCode ?? body.errorCode ?? body.details?.errorCode;
  const message = failure.message ?? body.message ?? body.msg;
  return {
    body,
    message: typeof message === 'string' ? message : undefined,
    errorCode: code === undefined || code === null ? undefined : String(code),
  };
}
