import { environment } from '#/api/environment';
import { renderHookInApp } from '#/testing/render';
import type { StoreAccessMap } from '#/types/stores';
import { useActivityTabs } from './use-activity-tabs';

const flags = ['SellMore', 'Game', 'Video', 'Survey'].map((kind) => ({
  uid: `${environment.COUNTRY_IDENTIFIER}_Activities_Enable${kind}`,
  enable: 'true',
}));

test.each<[string, StoreAccessMap | undefined, typeof flags, string[]]>([
  ['no list of rights', undefined, flags, ['Sell more', 'Games', 'Videos', 'Surveys']],
  ['no right to sell more', { sell_more: false }, flags, ['Games', 'Videos', 'Surveys']],
  ['a country with surveys alone', {}, flags.slice(3), ['Surveys']],
  ['a country without activities', {}, [], []],
])('activity tabs with %s', (_case, accessList, featureFlags, expected) => {
  const { result } = renderHookInApp(useActivityTabs, {
    store: { accessList },
    global: { featureFlags },
  });
  expect(result.current.activityTopTabArray.map(({ tabBarLabel }) => tabBarLabel)).toEqual(
    expected,
  );
});
