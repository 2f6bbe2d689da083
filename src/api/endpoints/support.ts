import type { LocalisedText } from '#/state/global/types';
import type { CallConfig } from '../api-config';
import { type HttpRequest, sendRequest } from '../http';
import { path } from './path';

export interface TicketRating {
  ratingId: string | number;
  ratingValue: number;
  ratingText: LocalisedText;
  applicationId?: string | number;
}

export interface SupportTicket {
  ticketId: string | number;
  status?: string;
  /** The `reasonId` of an issue type. */
  reason?: string | number;
  description?: string;
  createdDate?: string;
  closeDate?: string;
  additionalInfo?: { IdEmpresa?: string; Empresa?: string; SubClase?: string };
}

export interface IssueType {
  issueName: string;
  locale?: string;
  reasons?: { reasonId: string | number; reasonName: string }[];
}

export interface BusinessUnits {
  catalogoBUResult?: { value?: { keyValueOfintstring?: { key: number; value: string }[] } };
}

/** Any answer from 200 to 299. Other than elsewhere the data may be of any of them. */
export interface SupportAnswer<Data> {
  status: number;
  data: Data;
}

function createBaseUrl({ CUSTOMER_SUPPORT_URL, CUSTOMER_SUPPORT_APPLICATION_ID }: CallConfig) {
  return `${CUSTOMER_SUPPORT_URL}/${CUSTOMER_SUPPORT_APPLICATION_ID}`
    .replace(/(?<!:)\/{2,}/g, '/')
    .replace(/\/$/, '');
}

/** The service has a sign-in of its own kind: its refusals say nothing about the app's session. */
async function send<Data>(
  config: CallConfig,
  request: Pick<HttpRequest, 'method' | 'path' | 'params' | 'data'>,
): Promise<SupportAnswer<Data>> {
  const answer = await sendRequest({
    ...request,
    baseURL: createBaseUrl(config),
    params: { ...request.params, apiVersion: 'v1.0' },
    headers: {
      'Content-Type': 'application/json',
      Authorization: `Bearer ${config.TOKEN ?? ''}`,
    },
  });
  if (answer.status >= 300) throw answer;
  return answer as SupportAnswer<Data>;
}

function get<Data>(config: CallConfig, address: string, params?: object) {
  return send<Data>(config, { method: 'get', path: address, params });
}

function post<Data>(config: CallConfig, address: string, data: object) {
  return send<Data>(config, { method: 'post', path: address, data });
}

interface TicketQuery {
  customerId: string;
  pageSize?: number | string;
  pageNumber?: number;
  feedbackSubmitted?: boolean;
  ticketStatus?: string;
}

function listTickets(query: TicketQuery, config: CallConfig) {
  return get<SupportTicket[]>(config, 'tickets', query);
}

export const CustomerServiceApi = {
  generateIDPV: (config: CallConfig, { customerId }: { customerId: string }, identity: object) =>
    post<{ registrationId?: string }>(config, path`/register/${customerId}`, identity),
  listTickets,
  getCustomerSupport: listTickets,
  getAllRatings: (config: CallConfig) => get<TicketRating[]>(config, 'ratings'),
  postFeedback: (
    feedback: { ticketId: SupportTicket['ticketId']; comments: string; ratingId: string | number },
    config: CallConfig,
  ) => post<unknown>(config, 'feedback', feedback),
  createTicket: (config: CallConfig, ticket: object) => post<unknown>(config, 'ticket/', ticket),
  getIssueTypes: (config: CallConfig, query: { locale: string }) =>
    get<{ data?: { issueTypes?: IssueType[] } }>(config, 'issue-types', query),
  getBusinessUnits: (config: CallConfig) => get<BusinessUnits>(config, 'business-units'),
};
