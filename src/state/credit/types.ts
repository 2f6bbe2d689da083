/** The credit messages that the user has seen since the app was started. */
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
