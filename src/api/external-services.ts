import { responseStatus } from '#/constants';
import type { CallConfig } from './api-config';
import { reportToSession } from './client';
import type { HttpRequest } from './http';
import type { ApiResponse } from './response';
import { sendSigned } from './signed-request';

/**
 * Calls the flag service, the payments gateway or the smart-order service. A refusal throws its
 * body, but for the one that says that nobody is signed in any more.
 */
export async function requestExternalService<Data>(
  config: CallConfig,
  request: HttpRequest,
): Promise<ApiResponse<Data>> {
  const answer = await sendSigned(config, ({ TOKEN, timeout }) => ({
    timeout,
    ...request,
    headers: {
      'content-type': 'application/json',
      authorization: TOKEN ? `Bearer ${TOKEN}` : '',
      ...request.headers,
    },
  }));
  if (answer.status === responseStatus.UNAUTHORIZED) reportToSession(answer);
  else if (answer.status >= 300) throw answer.data;
  return answer as ApiResponse<Data>;
}
