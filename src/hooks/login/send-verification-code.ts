import type { ApiConfig } from '#/api/api-config';
import { AuthAPI, type PhoneCodeRequest } from '#/api/endpoints/auth';
import { withLoader } from '#/state/global/with-loader';
import { submitForm } from '#/state/user/form-calls';
import { toSendingResult } from '#/state/user/verification';

/** Requests a one-time code by text message. */
export const sendVerificationCode = (request: PhoneCodeRequest, config: ApiConfig) =>
  withLoader(async () => toSendingResult(await submitForm(AuthAPI.generateCode(request, config))));
