import type { FormResult } from '#/api/endpoints/auth';
import { parseFailure } from '#/api/failures';
import type { ApiResponse } from '#/api/response';
import { responseStatus } from '#/constants';

/**
 * How a form's call has ended. Only a refusal says something about what the user typed. A response
 * of another shape, a server in trouble and a device without a network are all "unanswered".
 */
export interface FormResponse<Data> {
  outcome: 'accepted' | 'rejected' | 'noResponse';
  data: Partial<Data>;
  /** Code of a refusal; empty for any other outcome. */
  errorCode: string;
  /** What the server says about a refusal. */
  msg: string;
}

/** Codes that speak of the session, which its own guard sees to. */
const sessionCodes: readonly string[] = [
  responseStatus.CUSTOMER_STORE_UPDATE_ERROR_117,
  responseStatus.ACCESS_TOKEN_EXPIRED_CODE_118,
  responseStatus.JWT_TOKEN_NOT_VALID_119,
  responseStatus.TERM_AND_CONDITIONS_UPDATE_133,
];

/** Whether a code speaks of what the user typed. A server in trouble may send one of its own. */
export const isRefusal = (code: string): boolean =>
  Object.values<unknown>(responseStatus).includes(code) && !sessionCodes.includes(code);

const hasSucceeded = (data: object) => 'success' in data && data.success === true;

/** Sends a form and tells how it ended, whichever of two ways a refusal comes by. */
export async function submitForm<Data = FormResult>(
  call: Promise<ApiResponse<Data>>,
  isTaken: (data: Partial<Data>) => boolean = hasSucceeded,
): Promise<FormResponse<Data>> {
  const {
    isOk,
    body,
    errorCode = '',
  } = await call.then(
    (answer) => ({ isOk: answer.status === responseStatus.OK, ...parseFailure(answer) }),
    (error) => ({ isOk: false, ...parseFailure(error) }),
  );
  const data = body as Partial<Data>;
  if (isOk && isTaken(data)) return { outcome: 'accepted', data, errorCode: '', msg: '' };
  if (!isRefusal(errorCode)) return { outcome: 'noResponse', data, errorCode: '', msg: '' };
  return { outcome: 'rejected', data, errorCode, msg: body.msg ?? '' };
}
