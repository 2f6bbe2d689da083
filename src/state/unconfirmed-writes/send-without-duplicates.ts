import dayjs from 'dayjs';
import type { ApiConfig } from '#/api/api-config';
import type { RecordId } from '#/domain/pricing/types';
import { type DateInput, parseDay } from '#/utils/dates/parse-date';
import { selectCustomer } from '../selectors';
import { getWriteKey, sendOnce, type WriteRequest } from '../send-once';
import type { AppThunk } from '../thunk';
import { maxUnconfirmedAgeMs, type UnconfirmedWrite, writeConfirmed, writeSent } from './reducer';

/** An entry of what a service keeps of all that was sent to it. */
export interface SentEntry {
  id: RecordId;
  date?: DateInput;
}

/** Whether an entry can be what went out then. Without a list from before, its day tells. */
export function isAddedSince(
  { knownIds, sentAt }: UnconfirmedWrite,
  { id, date }: SentEntry,
): boolean {
  if (knownIds) return !knownIds.includes(String(id));
  return !parseDay(date)?.isBefore(dayjs(sentAt), 'day');
}

/** How a call has ended, as `submitForm` tells it. Nobody knows what has become of an unanswered one. */
export interface Sent<Data> {
  outcome: 'accepted' | 'rejected' | 'noResponse';
  /** The response; undefined when another way tells that the errand was taken. */
  data?: Data;
}

interface SureErrand<Data> extends WriteRequest {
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
 * Sends what must not stand twice, and whose response may be lost: after a doubt it looks whether
 * the first one has arrived, before it sends the same again. Doubts outlive the run. Whoever has
 * heard of the first one can send an equal one.
 */
export const sendWithoutDuplicates =
  <Data>({ findEqual, send, ...write }: SureErrand<Data>): AppThunk<Promise<Sent<Data>>> =>
  (dispatch, getState) =>
    sendOnce(write, async () => {
      const key = `${selectCustomer(getState())?.id} ${getWriteKey(write)}`;
      const last = getState().unconfirmedWrites[key];
      const known = await findEqual();
      if (last && Date.now() - last.sentAt < maxUnconfirmedAgeMs) {
        if (!known) return { outcome: 'noResponse' };
        if (known.some((entry) => isAddedSince(last, entry))) {
          dispatch(writeConfirmed({ key }));
          return { outcome: 'accepted' };
        }
      }
      const doubt = { sentAt: Date.now(), knownIds: known?.map(({ id }) => String(id)) };
      dispatch(writeSent({ key, ...doubt }));
      let sent = await send();
      if (sent.outcome === 'noResponse') {
        const entries = await findEqual();
        if (entries?.some((entry) => isAddedSince(doubt, entry))) sent = { outcome: 'accepted' };
      }
      if (sent.outcome !== 'noResponse') dispatch(writeConfirmed({ key }));
      return sent;
    });

interface PlainErrand extends Omit<SureErrand<never>, 'send'> {
  /** Sends the errand, and tells whether it was taken. Never rejects. */
  send: () => Promise<boolean>;
}

/** Like `sendWithoutDuplicates`, for errands whose response says only whether they were taken. */
export const deliverWithoutDuplicates =
  ({ send, ...write }: PlainErrand): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const sending = sendWithoutDuplicates<never>({
      ...write,
      send: async () => ({ outcome: (await send()) ? 'accepted' : 'noResponse' }),
    });
    return (await dispatch(sending)).outcome === 'accepted';
  };
