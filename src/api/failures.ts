import { isRecord } from '#/utils/records';
import type { ErrorBody } from './response';

export interface Failure {
  /** Body of the error response; empty if there is none. */
  body: ErrorBody;
  message?: string;
  errorCode?: string;
}

/**
 * Reads a rejected request. It can reject with the whole response, with only its body, or with an
 * error of the device.
 */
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

/**
 * True when the server has rejected the request. Otherwise it may have handled it, or may still do
 * so: the connection broke, or a gateway gave up waiting, which sends no error code.
 */
export const isRejection = (error: unknown): boolean =>
  parseFailure(error).errorCode !== undefined ||
  (isRecord(error) && 'status' in error && 'data' in error);
