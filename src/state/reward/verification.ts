import type { ApiConfig } from '#/api/api-config';
import { AuthAPI } from '#/api/endpoints/auth';
import { responseStatus } from '#/constants';
import { withLoader } from '../global/with-loader';
import { submitForm } from '../user/form-calls';
import { codeResetError, codeVerifyLocked, codeVerifyWrongCode } from './reducer';

const lockedOut = responseStatus.INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110;

/** Whether the code is the right one. Nothing comes back when nobody has judged. */
export const verifyVerificationCode = (
  request: { userId: string; code: string },
  config: ApiConfig,
) =>
  withLoader(async (dispatch): Promise<boolean | undefined> => {
    dispatch(codeResetError());
    const { outcome, data, errorCode } = await submitForm(
      AuthAPI.verifyRegisterCode(request, config),
    );
    if (outcome === 'taken') return true;
    const isLocked = data.locked === true || errorCode === lockedOut;
    if (!isLocked && data.success !== false) return undefined;
    dispatch(isLocked ? codeVerifyLocked() : codeVerifyWrongCode());
    return false;
  });
