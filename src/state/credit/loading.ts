import type { ApiConfig } from '#/api/api-config';
import { asList } from '#/api/ask-server';
import { CreditAPI } from '#/api/endpoints/account';
import { loadForStore } from '../load-for-store';
import { userCreditInfoError, userCreditInfoSuccess } from './reducer';

/** How much of its credit the current store has used, by route type. */
export const getCreditInfo = (_request: object, config: ApiConfig) =>
  loadForStore({
    name: 'credit',
    config,
    ask: () => CreditAPI.getCreditInfo(config),
    read: (records) => asList(records),
    take: (creditInfoData) => userCreditInfoSuccess({ creditInfoData }),
    fail: ({ message }) => userCreditInfoError(message),
  });
