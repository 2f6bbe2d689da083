import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { useInternetStatus } from '#/platform/connectivity';
import { loadForgotten, loadStarted } from '#/state/loads/reducer';
import { changeCurrentStore } from '#/state/store/actions';
import { createAccountStore } from '#/state/user/testing/store';
import { useStoreLoads } from './use-store-loads';

jest.mock('#/platform/connectivity');

const setOnline = (internetStatus: boolean) =>
  jest.mocked(useInternetStatus).mockReturnValue({ internetStatus } as never);

const pass = () => act(() => jest.advanceTimersByTimeAsync(1_000));

test('a store has its loads once; what has failed offline comes with the network', async () => {
  jest.useFakeTimers();
  setOnline(true);
  const { dispatch, state } = createAccountStore();
  const asked: string[] = [];
  const ask = (name: 'points' | 'credit') => (storeId: string) => {
    asked.push(`${name} of ${storeId}`);
    dispatch(loadStarted(name));
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={state}>{children}</Provider>
  );
  const { rerender } = renderHook(
    ({ hasCredit }: { hasCredit: boolean }) =>
      useStoreLoads({
        points: { load: ask('points') },
        credit: { isWanted: hasCredit, load: ask('credit') },
      }),
    { wrapper, initialProps: { hasCredit: false } },
  );
  const readAsked = async () => {
    await pass();
    return asked.splice(0);
  };
  expect(await readAsked()).toEqual([]);

  // The user only passes through the first store.
  act(() => void dispatch(changeCurrentStore({ storeId: 'A' })));
  act(() => void dispatch(changeCurrentStore({ storeId: 'B' })));
  expect(await readAsked()).toEqual(['points of B']);
  rerender({ hasCredit: true });
  expect(await readAsked()).toEqual(['credit of B']);

  setOnline(false);
  rerender({ hasCredit: true });
  act(() => void dispatch(loadForgotten('credit')));
  expect(await readAsked()).toEqual([]);
  setOnline(true);
  rerender({ hasCredit: true });
  expect(await readAsked()).toEqual(['credit of B']);
});
