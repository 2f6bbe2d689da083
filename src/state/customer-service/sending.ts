import type { ApiConfig } from '#/api/api-config';
import {
  type CreateTicketRequest,
  CustomerServiceApi,
  type SupportTicket,
  type TicketQuery,
} from '#/api/endpoints/support';
import { environment } from '#/api/environment';
import { asList, requestOrUndefined } from '#/api/request-safely';
import { CustomerSupportStatus } from '#/constants';
import { isSameId } from '#/domain/pricing/memoize';
import type { RecordId } from '#/types/common';
import type { AppThunk } from '../thunk';
import {
  deliverWithoutDuplicates,
  withShortTimeout,
} from '../unconfirmed-writes/send-without-duplicates';
import { getAllCustomerSupportListAction } from './loading';

/** The service rejects by status alone and sends no message that would help the user. */
const wasAccepted = (response: Promise<unknown>): Promise<boolean> =>
  response.then(
    () => true,
    () => false,
  );

/** Loads the store's latest tickets; `undefined` when the request fails. */
const listLatest = (config: ApiConfig, query?: Partial<TicketQuery>) =>
  requestOrUndefined(() => {
    const pageSize = environment.CUSTOMER_SERVICE_DEFAULT_PAGE_SIZE;
    const request = { customerId: config.STOREID, pageSize, ...query };
    return CustomerServiceApi.listTickets(request, withShortTimeout(config));
  }, asList);

const isLike =
  ({ additionalInfo, description, reason }: CreateTicketRequest) =>
  (ticket: SupportTicket): boolean =>
    isSameId(ticket.reason, reason) &&
    isSameId(ticket.additionalInfo?.IdEmpresa, additionalInfo.idempresa) &&
    (ticket.description ?? '').trim() === description;

/** Opens a ticket, which then appears in the lists. Returns whether the service has accepted it. */
export const createTicketAction =
  (ticket: CreateTicketRequest, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { additionalInfo, customerId, description, reason } = ticket;
    const isCreated = await dispatch(
      deliverWithoutDuplicates({
        kind: 'ticket',
        storeId: customerId,
        contentKey: JSON.stringify([reason, additionalInfo.idempresa, description]),
        send: () => wasAccepted(CustomerServiceApi.createTicket(config, ticket)),
        async findEqual() {
          const equal = (await listLatest(config))?.filter(isLike(ticket));
          return equal?.map(({ createdDate, ticketId }) => ({ id: ticketId, date: createdDate }));
        },
      }),
    );
    if (isCreated) void dispatch(getAllCustomerSupportListAction({}, config));
    return isCreated;
  };

interface TicketFeedback {
  ticketId: RecordId;
  comments: string;
  ratingId: RecordId;
}

export const postFeedbackAction = (feedback: TicketFeedback, config: ApiConfig) =>
  deliverWithoutDuplicates({
    kind: 'rating',
    storeId: config.STOREID,
    contentKey: String(feedback.ticketId),
    send: () => wasAccepted(CustomerServiceApi.postFeedback(feedback, config)),
    async findEqual() {
      const query = { feedbackSubmitted: false, ticketStatus: CustomerSupportStatus.CLOSE };
      const unrated = await listLatest(config, query);
      const isRated = !unrated?.some(({ ticketId }) => isSameId(ticketId, feedback.ticketId));
      return unrated && (isRated ? [{ id: feedback.ticketId }] : []);
    },
  });
