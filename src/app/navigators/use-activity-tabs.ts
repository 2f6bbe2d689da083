import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectAccessList } from '#/state/selectors';
import type { StoreAccessMap } from '#/types/stores';
import { mayUse } from './access';
import { LazyScreen, type ScreenSource } from './screen';

interface ActivityTabRule {
  name: string;
  source: ScreenSource;
  label: keyof TranslationResult['ActivityTab'];
  /** Flag of the country; `access` is that of the store. */
  flagName: keyof ReturnType<typeof useFeatureFlagHook>;
  access: keyof StoreAccessMap;
}

const rules: readonly ActivityTabRule[] = [
  {
    name: views.sellMore,
    source: new LazyScreen(
      async () => (await import('#/screens/sell-more/ActivitySellMoreView')).ActivitySellMoreView,
    ),
    label: 'activitySellMore',
    flagName: 'Activities_EnableSellMore',
    access: 'sell_more',
  },
  {
    name: views.games,
    source: new LazyScreen(
      async () => (await import('#/screens/activities/games/ActivityGameView')).ActivityGameView,
    ),
    label: 'activityGame',
    flagName: 'Activities_EnableGame',
    access: 'games',
  },
  {
    name: views.videos,
    source: new LazyScreen(
      async () =>
        (await import('#/screens/activities/videos/ActivityVideosView')).ActivityVideosView,
    ),
    label: 'activityVideo',
    flagName: 'Activities_EnableVideo',
    access: 'videos',
  },
  {
    name: views.surveys,
    source: new LazyScreen(
      async () =>
        (await import('#/screens/activities/surveys/ActivitySurveyView')).ActivitySurveyView,
    ),
    label: 'activitySurvey',
    flagName: 'Activities_EnableSurvey',
    access: 'surveys',
  },
];

/** Returns the activity tabs for the current store. */
export function useActivityTabs() {
  const { ActivityTab } = useTranslate();
  const configuration = useFeatureFlagHook();
  const has = mayUse(useAppSelector(selectAccessList));
  return {
    activityTopTabArray: rules
      .filter(({ access, flagName }) => configuration[flagName] === true && has(access))
      .map(({ name, source, label }) => ({ name, source, tabBarLabel: ActivityTab[label] })),
  };
}
