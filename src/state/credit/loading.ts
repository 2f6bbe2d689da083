import type { ApiConfig } from '#/api/api-config';
import { CreditAPI } from '#/api/endpoints/account';
import { responseStatus } from '#/constants';
import { readFailure } from '../order/actions/failures';
import { noteCurrentStore } from '../store/noted-store';
import type { AppThunk } from '../thunk';
import { userCreditInfoError, userCreditInfoSuccess } from './reducer';

/** How much of its credit the current store has used, by route type. */
export const getCreditInfo =
  (_request: object, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameStore = noteCurrentStore(getState);
    try {
      const answer = await CreditAPI.getCreditInfo(config);
      if (!isSameStore()) return;
      dispatch(
        answer.status === responseStatus.OK
          ? userCreditInfoSuccess({ creditInfoData: answer.data })
          : userCreditInfoError(answer.data?.message),
      );
    } catch (error) {
      if (isSameStore()) dispatch(userCreditInfoError(readFailure(error).message));
    }
  };
