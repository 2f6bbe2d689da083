import type { ApiConfig } from '#/api/api-config';
import { CreditAPI } from '#/api/endpoints/account';
import { asList } from '#/api/request-safely';
import { loadForStore } from '../load-for-store';
import { userCreditInfoError, userCreditInfoSuccess } from './reducer';

/** Loads how much credit the current store has used, by route type. */
export const getCreditInfo = (_request: object, config: ApiConfig) =>
  loadForStore({
    name: 'credit',
    config,
    request: () => CreditAPI.getCreditInfo(config),
    select: (records) => asList(records),
    onSuccess: (creditInfoData) => userCreditInfoSuccess({ creditInfoData }),
    onError: ({ message }) => userCreditInfoError(message),
  });
