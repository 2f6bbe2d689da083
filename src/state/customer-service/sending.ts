import type { ApiConfig } from '#/api/api-config';
import { type CreateTicketRequest, CustomerServiceApi } from '#/api/endpoints/support';
import type { RecordId } from '#/types/common';
import type { AppThunk } from '../thunk';
import { getAllCustomerSupportListAction } from './loading';

/** The service rejects by status alone and sends no message that would help the user. */
const wasAccepted = (response: Promise<unknown>): Promise<boolean> =>
  response.then(
    () => true,
    () => false,
  );

/** Opens a ticket, which then appears in the lists. Returns whether the service has accepted it. */
export const createTicketAction =
  (ticket: CreateTicketRequest, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isCreated = await wasAccepted(CustomerServiceApi.createTicket(config, ticket));
    if (isCreated) void dispatch(getAllCustomerSupportListAction({}, config));
    return isCreated;
  };

interface TicketFeedback {
  ticketId: RecordId;
  comments: string;
  ratingId: RecordId;
}

export const postFeedbackAction =
  (feedback: TicketFeedback, config: ApiConfig): AppThunk<Promise<boolean>> =>
  () =>
    wasAccepted(CustomerServiceApi.postFeedback(feedback, config));
