import { createTestStore } from '#/testing/store';
import { getAccountSuccess } from '../user/actions';
import type { DoubtsState } from './reducer';
import { type Sent, type SentEntry, sendSurely } from './send-surely';

/** A service that keeps what is sent to it, and a phone that hears of it or not. */
function openService() {
  const entries: SentEntry[] = [{ id: 'of last week' }];
  let [isHeard, isListed] = [true, true];
  return {
    entries,
    setNetwork: (network: { isHeard: boolean; isListed: boolean }) => {
      ({ isHeard, isListed } = network);
    },
    errand: {
      kind: 'transfer',
      storeId: '1',
      goods: '500 2',
      findEqual: async () => (isListed ? [...entries] : undefined),
      send: async (): Promise<Sent<string>> => {
        entries.push({ id: entries.length });
        return isHeard ? { outcome: 'taken', data: 'thanks' } : { outcome: 'unanswered' };
      },
    },
  };
}

const signIn = (id: string) => getAccountSuccess({ accountData: { customers: { id } } });

function start(doubts: DoubtsState = {}, user = 'Mia') {
  const store = createTestStore({ doubts });
  store.dispatch(signIn(user));
  return store;
}

test('equal errands go out as often as the user wants them', async () => {
  const { entries, errand } = openService();
  const { dispatch, getState } = start();
  for (const _press of [1, 2]) {
    expect(await dispatch(sendSurely(errand))).toEqual({ outcome: 'taken', data: 'thanks' });
  }
  expect(entries).toHaveLength(3);
  expect(getState().doubts).toEqual({});
});

test('what arrived unheard is found at once where the service can tell', async () => {
  const { entries, errand, setNetwork } = openService();
  const { dispatch } = start();
  setNetwork({ isHeard: false, isListed: true });
  expect(await dispatch(sendSurely(errand))).toEqual({ outcome: 'taken' });
  setNetwork({ isHeard: true, isListed: true });
  expect(await dispatch(sendSurely(errand))).toEqual({ outcome: 'taken', data: 'thanks' });
  expect(entries).toHaveLength(3);
});

test('a doubt waits for the service to tell, also over a restart, and is its user’s alone', async () => {
  const { entries, errand, setNetwork } = openService();
  const { dispatch, getState } = start();
  const { findEqual } = errand;
  const findOnce = jest.fn(findEqual).mockImplementationOnce(findEqual);
  findOnce.mockResolvedValue(undefined);
  setNetwork({ isHeard: false, isListed: true });
  expect(await dispatch(sendSurely({ ...errand, findEqual: findOnce }))).toEqual({
    outcome: 'unanswered',
  });
  setNetwork({ isHeard: true, isListed: false });
  expect(await dispatch(sendSurely(errand))).toEqual({ outcome: 'unanswered' });
  expect(entries).toHaveLength(2);

  setNetwork({ isHeard: true, isListed: true });
  const { doubts } = getState();
  expect(await start(doubts).dispatch(sendSurely(errand))).toEqual({ outcome: 'taken' });
  expect(entries).toHaveLength(2);
  const other = await start(doubts, 'Tane').dispatch(sendSurely(errand));
  expect(other).toEqual({ outcome: 'taken', data: 'thanks' });
  expect(entries).toHaveLength(3);
});

test('what never arrived goes out with the next press', async () => {
  const { entries, errand } = openService();
  const { dispatch } = start();
  const lose = async (): Promise<Sent<string>> => ({ outcome: 'unanswered' });
  expect((await dispatch(sendSurely({ ...errand, send: lose }))).outcome).toBe('unanswered');
  expect(await dispatch(sendSurely(errand))).toEqual({ outcome: 'taken', data: 'thanks' });
  expect(entries).toHaveLength(2);
});
