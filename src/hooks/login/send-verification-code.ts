import type { ApiConfig } from '#/api/api-config';
import { AuthAPI } from '#/api/endpoints/auth';
import { withLoader } from '#/state/global/with-loader';
import { submitForm } from '#/state/user/form-calls';
import { describeSending } from '#/state/user/verification';

interface CodeRequest {
  userId: string;
  userIdType: string;
  /** Another number of the user, which gets the code. */
  alternativePhone?: string;
}

/** Has a one-time code texted to the user. */
export const sendVerificationCode = (request: CodeRequest, config: ApiConfig) =>
  withLoader(async () => describeSending(await submitForm(AuthAPI.generateCode(request, config))));
