import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { cardStyle } from '#/components/theme/card-style';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { growthBookFeatureFlags } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTutorial } from '#/hooks/ui/use-tutorial';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { selectCustomer } from '#/state/selectors';
import { setTutorialScreenAction } from '#/state/tutorial/reducer';
import { spacedRow, surface, widthPercent } from '#/utils/viewport';

type TourText = keyof TranslationResult['WalkThroughToolTip'];

/** Texts for each tab: a title and some lines. */
const tabTexts: Readonly<Record<string, [TourText, ...TourText[]] | undefined>> = {
  [views.sellMore]: [
    'activities_sellmore_title',
    'activities_sellmore_details_1',
    'activities_sellmore_details_2',
    'activities_sellmore_details_3',
  ],
  [views.games]: [
    'activities_games_title',
    'activities_games_details_1',
    'activities_games_details_2',
  ],
  [views.videos]: [
    'activities_videos_title',
    'activities_videos_details_1',
    'activities_videos_details_2',
  ],
  [views.surveys]: [
    'activities_surveys_title',
    'activities_surveys_details_1',
    'activities_surveys_details_2',
  ],
};

interface ActivityTutorialProps {
  /** The tabs that the store has. */
  tabs: readonly { name: string }[];
}

/** Returns the steps of the tutorial, one for each tab that has texts. */
export const getActivitiesTutorials = (tabs: ActivityTutorialProps['tabs']): string[] =>
  tabs.map(({ name }) => name).filter((name) => tabTexts[name]);

/**
 * Starts on the user's first visit and continues until its last step, also while the user is on
 * another screen.
 */
function useActivityTutorial({ tabs }: ActivityTutorialProps) {
  const dispatch = useAppDispatch();
  const { addTutorialScreen, startTutorial, showTooltipsFromGrowthBook, ...tutorial } =
    useTutorial();
  const { isOn } = useGBFeatureFlagHook();
  const { hideWalkThrough } = useLocalFeatureFlag();
  const isFocused = useIsFocused();
  const userId = useAppSelector(selectCustomer)?.id;
  const seen = useAppSelector((state) => state.tutorialScreens.screens);

  const steps = getActivitiesTutorials(tabs);
  const isOffered =
    showTooltipsFromGrowthBook &&
    isOn(growthBookFeatureFlags.SHOW_ACTIVITY_TOOLTIPS) &&
    !hideWalkThrough;
  // The list survives a sign-out, so the entry contains the user's id.
  const visit = `${views.activity} ${userId}`;
  const isDue =
    isOffered && isFocused && userId !== undefined && steps.length > 0 && !seen.includes(visit);

  const begin = useEffectEvent(() => {
    dispatch(setTutorialScreenAction({ screen: views.activity, steps, forceInitialization: true }));
    startTutorial();
    addTutorialScreen(visit);
  });
  useEffect(() => {
    if (isDue) begin();
  }, [isDue]);

  const isRunning = tutorial.showTutorial && tutorial.tutorialScreen === views.activity;
  const stepNumber = tutorial.tutorialStep + 1;
  const count = tutorial.tutorialSteps.length;
  const isLast = stepNumber >= count;
  return {
    texts: isRunning ? tabTexts[tutorial.tutorialKey ?? ''] : undefined,
    progress: `${stepNumber} / ${count}`,
    isLast,
    goOn: isLast ? tutorial.stopTutorial : tutorial.tutorialNextStep,
  };
}

/** Explains the activity tabs to a new user. Doesn't block navigation. */
export function ActivityTutorial(props: ActivityTutorialProps) {
  const { WalkThroughToolTip } = useTranslate();
  const { texts, progress, isLast, goOn } = useActivityTutorial(props);
  const space = useTabBarSpace();
  if (!texts) return null;
  const [title, ...lines] = texts;
  return (
    <View
      role="region"
      aria-label={WalkThroughToolTip[title]}
      aria-live="polite"
      style={[styles.card, cardStyle(10), { bottom: space + widthPercent(4) }]}
      testID="activity_tutorial"
    >
      <Text role="heading" style={styles.title}>
        {WalkThroughToolTip[title]}
      </Text>
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {WalkThroughToolTip[line]}
        </Text>
      ))}
      <View style={styles.footer}>
        <Text style={styles.progress}>{progress}</Text>
        <Button
          title={isLast ? WalkThroughToolTip.finish : WalkThroughToolTip.next}
          onPress={goOn}
          mainContainer={styles.buttonContainer}
          testID="btn_tutorial_next"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    zIndex: 11,
    start: widthPercent(4),
    end: widthPercent(4),
    gap: widthPercent(1.5),
    padding: widthPercent(5),
    ...surface(color._WHITE, 4, COLOR.PRIMARY_BLUE),
  },
  title: typography('DomineBold', 'h5', color._171717),
  line: {
    fontSize: widthPercent(4),
    lineHeight: widthPercent(5.8),
    color: color._565E66,
  },
  footer: { ...spacedRow, marginTop: widthPercent(3) },
  progress: typography('SourceSansProSemiBold', 4, color._565E66),
  buttonContainer: { width: 'auto', minWidth: widthPercent(34) },
});
