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

export interface EnrolmentRecord {
  taxId?: string;
  enrolledJiraStatus?: string | null;
  issueLink?: string | null;
}

interface AccountRequest {
  enableAccountBff?: boolean;
  skipCache?: boolean;
}

export const AccountAPI = {
  /** The account belongs to the user and not to a store, so no store is sent. */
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
  sendWelcomeSurveyResponses: ({ answer: response }: { answer?: unknown }, config: CallConfig) =>
    client.post<{ success?: boolean }>(config, 'survey', response),
  /** The third version responds with a list of one record. */
  getCreditManagementData: (
    query: { customerId?: string; payerId?: string },
    config: CallConfig,
    isThirdVersion = false,
  ) =>
    client.get<CreditRecord | CreditRecord[]>(
      markForBff(config, 'bff-call'),
      `credit-management${isThirdVersion ? '/v3' : ''}${jsonToQueryString(query)}`,
    ),
  getNBAProgress: ({ storeId }: { storeId: string }, config: CallConfig) =>
    client.get<{ data?: ProgressRecord }>(
      markForBff(config, 'bff-call'),
      path`nba-services/nbaProgress?storeId=${storeId}`,
    ),
};

export const CreditAPI = {
  getCreditInfo: (config: CallConfig) =>
    client.get<CreditInfoRecord[]>(
      updateHeadersWithBFFConfig(config),
      path`credit-management/v2?customerId=${config.STOREID}`,
    ),
};

/** Loads the enrolment of the user's stores with the support desk. */
export const JiraAPI = {
  getJiraStatus: (config: CallConfig) =>
    client.get<{ tin?: EnrolmentRecord[] }>(config, 'jiraEnrolledStatus'),
};
