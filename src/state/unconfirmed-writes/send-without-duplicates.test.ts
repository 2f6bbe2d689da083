import { createTestStore } from '#/testing/store';
import { getAccountSuccess } from '../user/actions';
import type { UnconfirmedWritesState } from './reducer';
import {
  type ReceivedEntry,
  sendWithoutDuplicates,
  type WriteResult,
} from './send-without-duplicates';

/** Simulates a service that stores all requests, and a connection that may lose its responses. */
function openService() {
  const entries: ReceivedEntry[] = [{ id: 'of last week', date: '2020-01-01' }];
  let [hasResponse, isListed] = [true, true];
  return {
    entries,
    setNetwork: (network: { hasResponse: boolean; isListed: boolean }) => {
      ({ hasResponse, isListed } = network);
    },
    write: {
      kind: 'transfer',
      storeId: '1',
      contentKey: '500 2',
      findEqual: async () => (isListed ? [...entries] : undefined),
      send: async (): Promise<WriteResult<string>> => {
        entries.push({ id: entries.length });
        return hasResponse ? { outcome: 'accepted', data: 'thanks' } : { outcome: 'noResponse' };
      },
    },
  };
}

const signIn = (id: string) => getAccountSuccess({ accountData: { customers: { id } } });

function start(unconfirmedWrites: UnconfirmedWritesState = {}, user = 'Mia') {
  const store = createTestStore({ unconfirmedWrites });
  store.dispatch(signIn(user));
  return store;
}

test('equal requests are sent as often as the user wants', async () => {
  const { entries, write } = openService();
  const { dispatch, getState } = start();
  for (const _press of [1, 2]) {
    expect(await dispatch(sendWithoutDuplicates(write))).toEqual({
      outcome: 'accepted',
      data: 'thanks',
    });
  }
  expect(entries).toHaveLength(3);
  expect(getState().unconfirmedWrites).toEqual({});
});

test('a request that arrived without a response is found at once if the service has a list', async () => {
  const { entries, write, setNetwork } = openService();
  const { dispatch } = start();
  setNetwork({ hasResponse: false, isListed: true });
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({ outcome: 'accepted' });
  setNetwork({ hasResponse: true, isListed: true });
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({
    outcome: 'accepted',
    data: 'thanks',
  });
  expect(entries).toHaveLength(3);
});

test('an unconfirmed request waits until the list can be loaded, even after a restart, and belongs to its user only', async () => {
  const { entries, write, setNetwork } = openService();
  const { dispatch, getState } = start();
  const { findEqual } = write;
  const findOnce = jest.fn(findEqual).mockImplementationOnce(findEqual);
  findOnce.mockResolvedValue(undefined);
  setNetwork({ hasResponse: false, isListed: true });
  expect(await dispatch(sendWithoutDuplicates({ ...write, findEqual: findOnce }))).toEqual({
    outcome: 'noResponse',
  });
  setNetwork({ hasResponse: true, isListed: false });
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({ outcome: 'noResponse' });
  expect(entries).toHaveLength(2);

  setNetwork({ hasResponse: true, isListed: true });
  const { unconfirmedWrites } = getState();
  expect(await start(unconfirmedWrites).dispatch(sendWithoutDuplicates(write))).toEqual({
    outcome: 'accepted',
    isEarlier: false,
  });
  expect(entries).toHaveLength(2);
  const other = await start(unconfirmedWrites, 'Tane').dispatch(sendWithoutDuplicates(write));
  expect(other).toEqual({ outcome: 'accepted', data: 'thanks' });
  expect(entries).toHaveLength(3);
});

test('a request that never arrived is sent with the next press', async () => {
  const { entries, write } = openService();
  const { dispatch } = start();
  const lose = async (): Promise<WriteResult<string>> => ({ outcome: 'noResponse' });
  expect((await dispatch(sendWithoutDuplicates({ ...write, send: lose }))).outcome).toBe(
    'noResponse',
  );
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({
    outcome: 'accepted',
    data: 'thanks',
  });
  expect(entries).toHaveLength(2);
});

test('a request that the server may still process is not sent again before that is settled', async () => {
  jest.useFakeTimers();
  const { entries, write } = openService();
  const { dispatch } = start();
  const send = jest.fn(async (): Promise<WriteResult<string>> => {
    return { outcome: 'noResponse', mayStillSucceed: true };
  });
  // Without a list, too, the request may have arrived.
  const findEqual = jest.fn(write.findEqual).mockResolvedValueOnce(undefined);
  const press = () => dispatch(sendWithoutDuplicates({ ...write, findEqual, send }));
  for (const _press of [1, 2]) {
    expect(await press()).toMatchObject({ outcome: 'noResponse' });
  }
  expect(send).toHaveBeenCalledTimes(1);
  entries.push({ id: 'slow' });
  expect(await press()).toEqual({ outcome: 'accepted', isEarlier: false });

  await press();
  jest.advanceTimersByTime(3 * 60_000);
  await press();
  expect(send).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});

test('a request during which the app was closed is only sent again when it can’t arrive any longer', async () => {
  const { entries, write } = openService();
  const { dispatch, getState } = start();
  const lose = async (): Promise<WriteResult<string>> => ({ outcome: 'noResponse' });
  await dispatch(sendWithoutDuplicates({ ...write, send: lose }));
  const [[key = '', last] = []] = Object.entries(getState().unconfirmedWrites);
  const restart = (sentAt = Date.now()) =>
    start({ [key]: { ...last, sentAt, hasEnded: undefined } }).dispatch(
      sendWithoutDuplicates(write),
    );

  expect(await restart()).toEqual({ outcome: 'noResponse' });
  expect(entries).toHaveLength(1);
  // The clock may have been set on meanwhile.
  expect(await restart(Date.now() - 60 * 60_000)).toEqual({ outcome: 'noResponse' });
  const runFor3Minutes = jest.spyOn(performance, 'now');
  runFor3Minutes.mockImplementation(() => Date.now() + 3 * 60_000);
  expect(await restart(Date.now() - 3 * 60_000)).toEqual({ outcome: 'accepted', data: 'thanks' });
  runFor3Minutes.mockImplementation(Date.now);
  expect(entries).toHaveLength(2);
  expect(await restart()).toEqual({ outcome: 'accepted', isEarlier: false });
  expect(entries).toHaveLength(2);
});

describe('after a weekend', () => {
  const openAfterWeekend = async () => {
    const service = openService();
    const { dispatch, getState } = start();
    const lose = async (): Promise<WriteResult<string>> => ({ outcome: 'noResponse' });
    await dispatch(sendWithoutDuplicates({ ...service.write, send: lose }));
    const [[key = '', last] = []] = Object.entries(getState().unconfirmedWrites);
    const sentAt = Date.now() - 3 * 24 * 60 * 60_000;
    const store = start({ [key]: { knownIds: last?.knownIds, hasEnded: true, sentAt } });
    return { ...service, press: () => store.dispatch(sendWithoutDuplicates(service.write)) };
  };

  test('a request that has arrived is reported, and only the next one is sent', async () => {
    const { entries, press } = await openAfterWeekend();
    entries.push({ id: 'of friday' });
    expect(await press()).toEqual({ outcome: 'accepted', isEarlier: true });
    expect(entries).toHaveLength(2);
    expect(await press()).toEqual({ outcome: 'accepted', data: 'thanks' });
    expect(entries).toHaveLength(3);
  });

  test.each([true, false])('any other one is sent, also without a list (%s)', async (isListed) => {
    const { entries, press, setNetwork } = await openAfterWeekend();
    setNetwork({ hasResponse: true, isListed });
    const runFor3Minutes = jest.spyOn(performance, 'now');
    runFor3Minutes.mockImplementation(() => Date.now() + 3 * 60_000);
    expect(await press()).toEqual({ outcome: 'accepted', data: 'thanks' });
    runFor3Minutes.mockRestore();
    expect(entries).toHaveLength(2);
  });
});
