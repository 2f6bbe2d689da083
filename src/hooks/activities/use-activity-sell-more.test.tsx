import { act, waitFor } from '@testing-library/react-native';
import { ActivityAPI } from '#/api/endpoints/activities';
import { growthBook } from '#/api/remote-flags';
import { ContentTag, growthBookFeatureFlags as keys, SellMoreType } from '#/constants';
import { contentSuccessWithToken } from '#/state/global/actions';
import { renderHookInApp } from '#/testing/render';
import { useActivitySellMore } from './use-activity-sell-more';

const section = (id: string, displayOrder?: number) => ({
  id,
  displayOrder,
  tags: [ContentTag.SELL_MORE_DISPLAY_ORDER],
});
const content = [
  section(SellMoreType.MustHaves, 3),
  section(SellMoreType.Availability),
  section(SellMoreType.FirstPositionChallenge, 1),
  section(SellMoreType.Recommendations, 0),
];
const mustHaveProducts = { data: [{ id: 1 }] };

test('"sell more" data is only requested when the content lists the sections, which keep the order of the content', async () => {
  growthBook.setFeatures({ [keys.ENABLE_SELL_MORE_BFF]: { defaultValue: true } });
  const perfectStoreBFf = jest
    .spyOn(ActivityAPI, 'perfectStoreBFf')
    .mockResolvedValue({ status: 200, data: { mustHaveProducts }, request: { url: '' } });
  const { dispatch, result } = renderHookInApp(useActivitySellMore, {
    store: { currentStore: { storeId: 'A' } },
  });
  expect(result.current).toMatchObject({ sellMoreList: [], isSaleMoreActualDataAvailable: false });
  act(() => void dispatch(contentSuccessWithToken({ payload: content, request: {} })));
  await waitFor(() => expect(result.current.isSaleMoreActualDataAvailable).toBe(true));
  expect(perfectStoreBFf.mock.calls.map(([kinds]) => kinds)).toEqual([
    ['musthaveproducts', 'firstposition'],
  ]);
  expect(result.current.sellMoreList.map(({ id }) => id)).toEqual([
    SellMoreType.FirstPositionChallenge,
    SellMoreType.MustHaves,
    SellMoreType.Availability,
    SellMoreType.Recommendations,
  ]);
});
