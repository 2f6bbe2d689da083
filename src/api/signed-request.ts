import { responseStatus } from '#/constants';
import { setApiResponseRef } from '#/utils/api-responses';
import type { CallConfig } from './api-config';
import { type HttpRequest, type HttpResponse, sendRequest } from './http';
import type { ErrorBody } from './response';

/** Codes of a 401 that speak of the token. Any other speaks of something else. */
const tokenCodes: readonly string[] = [
  responseStatus.ACCESS_TOKEN_EXPIRED_CODE_118,
  responseStatus.JWT_TOKEN_NOT_VALID_119,
];

function isTokenRefused({ status, data }: HttpResponse): boolean {
  const errorCode = (data as ErrorBody | null)?.errorCode;
  return (
    status === responseStatus.UNAUTHORIZED && (!errorCode || tokenCodes.includes(String(errorCode)))
  );
}

/**
 * Sends a request in the user's name. When the token has run out it waits for a new one and sends
 * the request once more, so that nobody notices: a refused request has done nothing.
 */
export async function sendSigned(
  config: CallConfig,
  createRequest: (config: CallConfig) => HttpRequest,
): Promise<HttpResponse> {
  const renewToken = config.TOKEN ? setApiResponseRef.prepareRenewal?.(config.TOKEN) : undefined;
  const answer = await sendRequest(createRequest(config));
  if (!renewToken || !isTokenRefused(answer)) return answer;
  const TOKEN = await renewToken();
  if (!TOKEN) return answer;
  return { ...(await sendRequest(createRequest({ ...config, TOKEN }))), isTokenNew: true };
}
