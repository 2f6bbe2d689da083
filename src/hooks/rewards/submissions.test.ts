import { act, waitFor } from '@testing-library/react-native';
import { RewardAPI } from '#/api/endpoints/rewards';
import { createDeferred } from '#/testing/deferred';
import { renderHookInApp } from '#/testing/render';
import { useTransferPointsHook } from './use-transfer-points';

jest.mock('#/hooks/navigation/use-navigate', () => ({
  useNavigate: () => ({ RedirectToView: jest.fn() }),
}));

const ok = <Data>(data: Data) => ({ status: 200 as const, data, request: { url: '' } });

beforeEach(() => jest.restoreAllMocks());

test('points are transferred once, and both stores show it', async () => {
  const [from, to] = [
    { storeId: '1', points: 100 },
    { storeId: '2', points: 5 },
  ];
  const state = { store: { allStores: [from, to], stores: [from, to], currentStore: from } };
  const { getState, result } = renderHookInApp(useTransferPointsHook, state);
  expect(result.current.storeSelectList).toEqual([to]);
  act(() => result.current.setSelectedStore(to));

  const response = createDeferred<Awaited<ReturnType<typeof RewardAPI.transferPoints>>>();
  const send = jest.spyOn(RewardAPI, 'transferPoints').mockReturnValueOnce(response.promise);
  jest.spyOn(RewardAPI, 'getPoints').mockResolvedValue(ok({ points: 60 }));
  const form = { fromAccountId: '1', transferPoints: '40' };
  await act(async () => {
    const presses = [result.current.onTransferPoints(form), result.current.onTransferPoints(form)];
    response.resolve(ok({ success: true, fromAccountPoints: 60, toAccountPoints: 45 }));
    expect(await Promise.all(presses)).toEqual([true, undefined]);
  });
  expect(send).toHaveBeenCalledTimes(1);
  expect(getState().store.allStores).toMatchObject([{ points: 60 }, { points: 45 }]);
  expect(getState().store.currentStore?.points).toBe(60);
  expect(getState().user.userRewardPoints).toBe(60);

  send.mockResolvedValueOnce(ok({ success: false }));
  await act(async () => expect(await result.current.onTransferPoints(form)).toBe(false));
  expect(getState().store.currentStore?.points).toBe(60);
});

test('a transfer whose response was lost isn’t repeated, whatever else changes the balance', async () => {
  const [from, to] = [
    { storeId: '1', points: 100 },
    { storeId: '2', points: 5 },
  ];
  const { getState, result } = renderHookInApp(useTransferPointsHook, {
    store: { allStores: [from, to], stores: [from, to], currentStore: from },
    user: { userRewardPoints: 100 },
  });
  const movement = (id: string, points: number, ToStoreUser: string) => ({
    id,
    points,
    metadata: { ToStoreUser },
  });
  const earlier = [movement('earlier', -30, '2')];
  const send = jest.spyOn(RewardAPI, 'transferPoints').mockRejectedValue(new Error('offline'));
  const history = jest.spyOn(RewardAPI, 'getPointsBreakdown').mockRejectedValue(new Error('lost'));
  history.mockResolvedValueOnce(ok({ data: earlier }));
  const transfer = () =>
    act(() => result.current.onTransferPoints({ fromAccountId: '1', transferPoints: '30' }));
  expect([await transfer(), await transfer()]).toEqual([false, false]);
  expect(send).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(getState().overlay.showOverlay).toBe(true));

  const others = [movement('less', -3, '2'), movement('to another', -30, '3'), ...earlier];
  history.mockResolvedValue(ok({ data: others }));
  expect(await transfer()).toBe(false);
  expect(send).toHaveBeenCalledTimes(2);
  history.mockResolvedValue(ok({ data: [movement('this one', -30, '2'), ...others] }));
  jest
    .spyOn(RewardAPI, 'getPoints')
    .mockImplementation(async ({ storeId }) => ok({ points: storeId === '1' ? 88 : 35 }));
  expect(await transfer()).toBe(true);
  expect(send).toHaveBeenCalledTimes(2);
  expect(getState().store.allStores).toMatchObject([{ points: 88 }, { points: 35 }]);
});
