import type { ApiConfig } from '#/api/api-config';
import { CustomerServiceApi, type NewTicket } from '#/api/endpoints/support';
import type { RecordId } from '#/domain/pricing/types';
import type { AppThunk } from '../thunk';
import { getAllCustomerSupportListAction } from './loading';

/** The service refuses by the status alone, and says nothing that a user could do about it. */
const isTaken = (answer: Promise<unknown>): Promise<boolean> =>
  answer.then(
    () => true,
    () => false,
  );

/** Opens a ticket, which then stands in the lists. Gives whether the service has taken it. */
export const createTicketAction =
  (ticket: NewTicket, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isCreated = await isTaken(CustomerServiceApi.createTicket(config, ticket));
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
    isTaken(CustomerServiceApi.postFeedback(feedback, config));
