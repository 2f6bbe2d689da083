import type { ApiConfig } from '#/api/api-config';
import { client, updateHeadersWithBFFConfig } from '#/api/client';
import { responseStatus } from '#/constants';
import { encodedQueryString } from '#/utils/urls';
import { readFailure } from '../order/actions/failures';
import { noteCurrentStore } from '../store/noted-store';
import type { AppThunk } from '../thunk';
import { userCreditInfoError, userCreditInfoSuccess } from './reducer';
import type { CreditInfoRecord } from './types';

/** How much of its credit the current store has used, by route type. */
export const getCreditInfo =
  (_request: object, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameStore = noteCurrentStore(getState);
    const query = encodedQueryString({ customerId: config.STOREID });
    try {
      const answer = await client.get<CreditInfoRecord[]>(
        updateHeadersWithBFFConfig(config),
        `credit-management/v2?${query}`,
      );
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
