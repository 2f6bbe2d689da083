import type { AccountRecord, CreditRecord, ProgressRecord } from '#/types/account';
import type { LocalisedText } from '#/types/common';
import type { CreditInfoRecord } from '#/types/orders';
import { jsonToQueryString } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client, updateHeadersWithBFFConfig } from '../client';
import { path } from './path';
import { markForBff, withApiUrlV2 } from './routes';

export interface SurveyQuestion {
  title: string;
  question: LocalisedText;
  answer: LocalisedText[];
}

/** How far the check of a store's documents has come. */
export interface EnrolmentRecord {
  taxId?: string;
  /** A `JiraStatus`, among others. */
  enrolledJiraStatus?: string | null;
  /** Address of the ticket. */
  issueLink?: string | null;
}

interface AccountRequest {
  enableAccountBff?: boolean;
  /** True to make the server read the account anew, and not from its cache. */
  skipCache?: boolean;
}

export const AccountAPI = {
  /** Sends no store, since an account can have several. */
  getAccount({ enableAccountBff, ...query }: AccountRequest, config: CallConfig) {
    const target = enableAccountBff ? updateHeadersWithBFFConfig(config) : withApiUrlV2(config);
    const address = `account${jsonToQueryString(query)}`;
    return client.get<AccountRecord>({ ...target, STOREID: '' }, address);
  },
  updateAccount: (changes: object, config: CallConfig) =>
    client.put<AccountRecord>(withApiUrlV2(config), 'account', changes),
  userImageUploadDetails: (image: { imagebase64: string }, config: CallConfig) =>
    client.post<{ success?: { imageURL?: string }; message?: string }>(
      config,
      'account/customerImage',
      image,
    ),
  userImageDeleteDetails: (options: { data?: unknown } | undefined, config: CallConfig) =>
    client.del<{ success?: boolean }>(config, 'account/customerImage', options),
  changeLanguage: (change: { siteId: string; language: string }, config: CallConfig) =>
    client.post<unknown>(config, 'account/changeLanguage', change),
  sendUserFeedback: (feedback: object, config: CallConfig) =>
    client.post<{ success?: boolean }>(config, 'sendFeedbackForm', feedback),
  getWelcomeSurvey: (config: CallConfig) => client.get<SurveyQuestion[]>(config, 'survey'),
  sendWelcomeSurveyResponses: ({ answer }: { answer?: unknown }, config: CallConfig) =>
    client.post<{ success?: boolean }>(config, 'survey', answer),
  /**
   * Loads the credit of a store, or that of the store which pays for it. The third version, for
   * stores that pay themselves, responds with a list of one record.
   */
  getCreditManagementData: (
    query: { customerId?: string; payerId?: string },
    config: CallConfig,
    isThirdVersion = false,
  ) =>
    client.get<CreditRecord | CreditRecord[]>(
      markForBff(config, 'bff-call'),
      `credit-management${isThirdVersion ? '/v3' : ''}${jsonToQueryString(query)}`,
    ),
  /** Loads how many of the recommended tasks the store has done. */
  getNBAProgress: ({ storeId }: { storeId: string }, config: CallConfig) =>
    client.get<{ data?: ProgressRecord }>(
      markForBff(config, 'bff-call'),
      path`nba-services/nbaProgress?storeId=${storeId}`,
    ),
};

export const CreditAPI = {
  /** Loads the credit for each category of products. */
  getCreditInfo: (config: CallConfig) =>
    client.get<CreditInfoRecord[]>(
      updateHeadersWithBFFConfig(config),
      path`credit-management/v2?customerId=${config.STOREID}`,
    ),
};

/** Tells whether the maker has checked the documents of the user's stores. */
export const JiraAPI = {
  /** `tin` has an entry for each tax number. */
  getJiraStatus: (config: CallConfig) =>
    client.get<{ tin?: EnrolmentRecord[] }>(config, 'jiraEnrolledStatus'),
};
