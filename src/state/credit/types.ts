import type { CreditInfoRecord } from '#/types/orders';

/** The credit messages that the user has seen since the app was started. */
export interface SeenMessages {
  creditBlockMessageWasSeen: boolean;
  creditOverdueMessageWasSeen: boolean;
  overdueInvoicesBlockMessageWasSeen: boolean;
  orderProgressBlockMessageWasSeen: boolean;
  creditUsageMessageWasSeen: boolean;
}

export interface CreditState extends SeenMessages {
  storeId?: string;
  userCreditInfo: CreditInfoRecord[];
  userCreditInfoErrorMsg?: string;
}
