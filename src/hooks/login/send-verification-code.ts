import type { ApiConfig } from '#/api/api-config';
import { AuthAPI } from '#/api/endpoints/auth';
import { withLoader } from '#/state/global/with-loader';
import { submitForm } from '#/state/user/form-calls';
import { toSendingResult } from '#/state/user/verification';

interface CodeRequest {
  userId: string;
  userIdType: string;
  /** Another phone number of the user, to which the code is sent. */
  alternativePhone?: string;
}

/** Requests a one-time code by text message. */
export const sendVerificationCode = (request: CodeRequest, config: ApiConfig) =>
  withLoader(async () => toSendingResult(await submitForm(AuthAPI.generateCode(request, config))));
