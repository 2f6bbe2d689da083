import { createTestStore } from '#/testing/store';
import { getAccountSuccess } from '../user/actions';
import type { UnconfirmedWritesState } from './reducer';
import { type Sent, type SentEntry, sendWithoutDuplicates } from './send-without-duplicates';

/** A service that keeps what is sent to it, and a phone that hears of it or not. */
function openService() {
  const entries: SentEntry[] = [{ id: 'of last week' }];
  let [isHeard, isListed] = [true, true];
  return {
    entries,
    setNetwork: (network: { isHeard: boolean; isListed: boolean }) => {
      ({ isHeard, isListed } = network);
    },
    write: {
      kind: 'transfer',
      storeId: '1',
      contentKey: '500 2',
      findEqual: async () => (isListed ? [...entries] : undefined),
      send: async (): Promise<Sent<string>> => {
        entries.push({ id: entries.length });
        return isHeard ? { outcome: 'accepted', data: 'thanks' } : { outcome: 'noResponse' };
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

test('equal errands go out as often as the user wants them', async () => {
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

test('what arrived unheard is found at once where the service can tell', async () => {
  const { entries, write, setNetwork } = openService();
  const { dispatch } = start();
  setNetwork({ isHeard: false, isListed: true });
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({ outcome: 'accepted' });
  setNetwork({ isHeard: true, isListed: true });
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({
    outcome: 'accepted',
    data: 'thanks',
  });
  expect(entries).toHaveLength(3);
});

test('a doubt waits for the service to tell, also over a restart, and is its user’s alone', async () => {
  const { entries, write, setNetwork } = openService();
  const { dispatch, getState } = start();
  const { findEqual } = write;
  const findOnce = jest.fn(findEqual).mockImplementationOnce(findEqual);
  findOnce.mockResolvedValue(undefined);
  setNetwork({ isHeard: false, isListed: true });
  expect(await dispatch(sendWithoutDuplicates({ ...write, findEqual: findOnce }))).toEqual({
    outcome: 'noResponse',
  });
  setNetwork({ isHeard: true, isListed: false });
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({ outcome: 'noResponse' });
  expect(entries).toHaveLength(2);

  setNetwork({ isHeard: true, isListed: true });
  const { unconfirmedWrites } = getState();
  expect(await start(unconfirmedWrites).dispatch(sendWithoutDuplicates(write))).toEqual({
    outcome: 'accepted',
  });
  expect(entries).toHaveLength(2);
  const other = await start(unconfirmedWrites, 'Tane').dispatch(sendWithoutDuplicates(write));
  expect(other).toEqual({ outcome: 'accepted', data: 'thanks' });
  expect(entries).toHaveLength(3);
});

test('what never arrived goes out with the next press', async () => {
  const { entries, write } = openService();
  const { dispatch } = start();
  const lose = async (): Promise<Sent<string>> => ({ outcome: 'noResponse' });
  expect((await dispatch(sendWithoutDuplicates({ ...write, send: lose }))).outcome).toBe(
    'noResponse',
  );
  expect(await dispatch(sendWithoutDuplicates(write))).toEqual({
    outcome: 'accepted',
    data: 'thanks',
  });
  expect(entries).toHaveLength(2);
});
