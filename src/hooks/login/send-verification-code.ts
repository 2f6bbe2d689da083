import type { ApiConfig } from '#/api/api-config';
import { AuthAPI } from '#/api/endpoints/auth';
import type { AppThunk } from '#/state/thunk';
import { submitForm, withLoader } from '#/state/user/form-calls';

interface CodeRequest {
  userId: string;
  userIdType: string;
  /** Another number of the user, which gets the code. */
  alternativePhone?: string;
}

/** Has a one-time code texted to the user. Nothing comes back when the call itself failed. */
export const sendVerificationCode = (
  request: CodeRequest,
  config: ApiConfig,
): AppThunk<Promise<boolean | undefined>> =>
  withLoader(async () => {
    const { isAnswered, data } = await submitForm(AuthAPI.generateCode(request, config));
    return isAnswered ? data.success === true : undefined;
  });
