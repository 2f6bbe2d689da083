import { act } from '@testing-library/react-native';
import { loadFailed, loadFulfilled, loadStarted } from '#/state/loads/reducer';
import { renderHookInApp } from '#/testing/render';
import { createTestStore } from '#/testing/store';
import { useAwaitedLoad } from './use-awaited-load';

test.each([
  ['arrive', loadFulfilled],
  ['fail', loadFailed],
])('data that another component has requested are awaited until they %s', async (_name, end) => {
  const store = createTestStore();
  store.dispatch(loadStarted('rewards'));
  const load = jest.fn();
  const { result } = renderHookInApp(() => useAwaitedLoad('rewards', load), store);
  await act(async () => {});
  expect([result.current, load.mock.calls]).toEqual([true, []]);
  act(() => void store.dispatch(end('rewards')));
  expect(result.current).toBe(false);
});
