import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTabBarHeight } from '#/hooks/ui/use-tab-bar-space';
import { CutOffRouteBottomSheet } from './CutOffRouteBottomSheet';
import { useVisitCountdownBanner } from './use-visit-countdown-banner';
import { VisitCountdownBanner } from './VisitCountdownBanner';

function useCutOffBar() {
  const { isNewDesignEnabled, isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  const { hasUpcomingVisit } = useVisitCountdownBanner();
  return {
    isShown: isNewDesignEnabled && isNewDesignEnabledMexico && hasUpcomingVisit,
    tabBarHeight: useTabBarHeight(),
  };
}

/** Until when to order for the next delivery; a press tells it for each provider. */
export function CutOffBottomBarWrapper() {
  const { isShown, tabBarHeight } = useCutOffBar();
  const [isVisible, setIsVisible] = useState(false);
  if (!isShown) return null;
  return (
    <>
      <CutOffRouteBottomSheet isVisible={isVisible} onClose={() => setIsVisible(false)} />
      <View style={[styles.bar, { bottom: tabBarHeight }]}>
        <TouchableWrapper onPress={() => setIsVisible(true)} testID="cut_off_bottom_bar">
          <VisitCountdownBanner />
        </TouchableWrapper>
      </View>
    </>
  );
}

/** Ends the list below the bar, which would hide its last lines. */
export function CutOffBarSpace() {
  const { isShown, tabBarHeight } = useCutOffBar();
  return isShown && <View style={{ height: tabBarHeight }} />;
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0 },
});
