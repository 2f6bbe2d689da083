import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CutOffRouteBottomSheet } from '#/components/delivery/CutOffRouteBottomSheet';
import { useVisitCountdownBanner } from '#/components/delivery/use-visit-countdown-banner';
import { VisitCountdownBanner } from '#/components/delivery/VisitCountdownBanner';
import { TouchableWrapper } from '#/components/kit/Touchable';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTabBarHeight } from '#/hooks/ui/use-tab-bar-space';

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
