/** What of the current store's credit the user was told in this run. */
export interface SeenMessages {
  creditBlockMessageWasSeen: boolean;
  creditOverdueMessageWasSeen: boolean;
  overdueInvoicesBlockMessageWasSeen: boolean;
  orderProgressBlockMessageWasSeen: boolean;
  creditUsageMessageWasSeen: boolean;
}

/** Credit use of one route type. */
export interface CreditInfoRecord {
  routeTypeId: string;
  creditUsedAmount: number;
  creditLimitAmount: number;
}

export interface CreditState extends SeenMessages {
  storeId?: string;
  userCreditInfo: CreditInfoRecord[];
  userCreditInfoErrorMsg?: string;
}
