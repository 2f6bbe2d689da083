import dayjs from 'dayjs';
import type { ApiConfig } from '#/api/api-config';
import type { RecordId } from '#/domain/pricing/types';
import { type DateInput, readDay } from '#/utils/dates/read-date';
import { type Errand, getErrandKey, sendOnce } from '../once';
import { selectCustomer } from '../selectors';
import type { AppThunk } from '../thunk';
import { type Doubt, doubtRaised, doubtSettled, longestDoubt } from './reducer';

/** An entry of what a service keeps of all that was sent to it. */
export interface SentEntry {
  id: RecordId;
  date?: DateInput;
}

/** Whether an entry can be what went out then. Without a list from before, its day tells. */
export function isAddedSince({ knownIds, sentAt }: Doubt, { id, date }: SentEntry): boolean {
  if (knownIds) return !knownIds.includes(String(id));
  return !readDay(date)?.isBefore(dayjs(sentAt), 'day');
}

/** How a call has ended, as `submitForm` tells it. Nobody knows what has become of an unanswered one. */
export interface Sent<Data> {
  outcome: 'taken' | 'refused' | 'unanswered';
  /** The answer; undefined when another way tells that the errand was taken. */
  data?: Data;
}

interface SureErrand<Data> extends Errand {
  /** The newest entries that say the same as what is sent. Nothing when they can't be had. */
  findEqual: () => Promise<readonly SentEntry[] | undefined>;
  /** Sends the errand. Never rejects. */
  send: () => Promise<Sent<Data>>;
}

/** A long text, such as a photo, in a few letters: what goes out is known by its `goods`, which are saved. */
export const abridge = (text: string): string => `${text.length} ${text.slice(-60)}`;

/** How long the look at what is there may keep a user waiting. */
export const withShortWait = (config: ApiConfig): ApiConfig => ({ ...config, timeout: 5_000 });

/**
 * Sends what must not stand twice, and whose answer may be lost: after a doubt it looks whether the
 * first one has arrived, before it sends the same again. Doubts outlive the run. Whoever has heard of
 * the first one can send an equal one.
 */
export const sendSurely =
  <Data>({ findEqual, send, ...errand }: SureErrand<Data>): AppThunk<Promise<Sent<Data>>> =>
  (dispatch, getState) =>
    sendOnce(errand, async () => {
      const key = `${selectCustomer(getState())?.id} ${getErrandKey(errand)}`;
      const last = getState().doubts[key];
      const known = await findEqual();
      if (last && Date.now() - last.sentAt < longestDoubt) {
        if (!known) return { outcome: 'unanswered' };
        if (known.some((entry) => isAddedSince(last, entry))) {
          dispatch(doubtSettled({ key }));
          return { outcome: 'taken' };
        }
      }
      const doubt = { sentAt: Date.now(), knownIds: known?.map(({ id }) => String(id)) };
      dispatch(doubtRaised({ key, ...doubt }));
      let sent = await send();
      if (sent.outcome === 'unanswered') {
        const entries = await findEqual();
        if (entries?.some((entry) => isAddedSince(doubt, entry))) sent = { outcome: 'taken' };
      }
      if (sent.outcome !== 'unanswered') dispatch(doubtSettled({ key }));
      return sent;
    });

interface PlainErrand extends Omit<SureErrand<never>, 'send'> {
  /** Sends the errand, and tells whether it was taken. Never rejects. */
  send: () => Promise<boolean>;
}

/** Like `sendSurely`, for errands whose answer says only whether they were taken. */
export const deliverSurely =
  ({ send, ...errand }: PlainErrand): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const sending = sendSurely<never>({
      ...errand,
      send: async () => ({ outcome: (await send()) ? 'taken' : 'unanswered' }),
    });
    return (await dispatch(sending)).outcome === 'taken';
  };
