import { type RefObject, useEffect, useRef } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '#/components/display/Icon';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { cardStyle } from '#/components/theme/card-style';
import { color, theme } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { centered, circle, heightPercent, widthPercent } from '#/utils/viewport';
import { useScrollToTop } from './use-scroll-to-top';

/**
 * The methods that a `ScrollView`, a `SectionList` or a `FlatList` has for scrolling; each has one
 * of them.
 */
interface Scrollable {
  scrollTo?(position: { y: number; animated: boolean }): void;
  scrollToLocation?(position: { itemIndex: number; animated?: boolean }): void;
  scrollToOffset?(position: { offset: number; animated: boolean }): void;
}

interface ScrollToTopProps {
  scrollRef: RefObject<Scrollable | null>;
  /** Current scroll offset. */
  lastOffset: number;
  /** Minimum scroll offset at which the button is shown. */
  offset?: number;
  isScrollView?: boolean;
  isSectionList?: boolean;
  style?: StyleProp<ViewStyle>;
  position?: 'left' | 'center' | 'right';
}

/** The floating button that scrolls a long list back to the top. The new design has none. */
export function ScrollToTop(props: ScrollToTopProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return !isNewDesignEnabled && <FloatingButton {...props} />;
}

function FloatingButton({
  scrollRef,
  lastOffset,
  offset = 300,
  isScrollView = false,
  isSectionList = false,
  style,
  position = 'right',
}: ScrollToTopProps) {
  const label = useAccessibilityLabel('backToTop');
  const { bottom } = useSafeAreaInsets();
  const { setIsScrollUp, showView, fadeAnim, pressIn, setPressIn } = useScrollToTop();

  const offsetBefore = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs on each scroll, not when the threshold changes
  useEffect(() => {
    if (lastOffset < offset) setIsScrollUp(false);
    // While the list scrolls up after a press, the button stays hidden.
    else if (lastOffset > offset && lastOffset > offsetBefore.current) setIsScrollUp(true);
    offsetBefore.current = lastOffset;
  }, [lastOffset]);

  const goUp = () => {
    const list = scrollRef.current;
    if (!list) return;
    if (isScrollView) list.scrollTo?.({ y: 0, animated: true });
    else if (isSectionList) {
      list.scrollToLocation?.({ itemIndex: 0, animated: true });
    } else list.scrollToOffset?.({ offset: 0, animated: true });
    setIsScrollUp(false);
  };

  if (!showView) return null;
  const ownBottom = StyleSheet.flatten(style)?.bottom;
  return (
    <Animated.View
      style={[
        styles.floatingBtn,
        pressIn && styles.pressed,
        positions[position] ?? positions.right,
        cardStyle(10),
        style,
        typeof ownBottom === 'number' && ownBottom !== 0 && { bottom: ownBottom + bottom },
        { opacity: fadeAnim },
      ]}
    >
      <Pressable
        role="button"
        aria-label={label}
        onPress={goUp}
        onPressIn={() => setPressIn(true)}
        onPressOut={() => setPressIn(false)}
        style={styles.area}
        testID="pressable-back-to-top-icon"
      >
        <Icon
          type={Icon.Types.MaterialIcons}
          name="arrow-upward"
          style={[styles.svgIcon, pressIn && styles.pressedIcon]}
          testID="back-to-top-icon"
        />
      </Pressable>
    </Animated.View>
  );
}

const size = widthPercent(13);

const positions = StyleSheet.create({
  left: { start: widthPercent(6) },
  center: { alignSelf: 'center' },
  right: { end: widthPercent(6) },
});

const styles = StyleSheet.create({
  floatingBtn: {
    position: 'absolute',
    zIndex: 10,
    bottom: heightPercent(4.5),
    ...circle(size),
    backgroundColor: theme.PRIMARY_COLOR,
  },
  pressed: { backgroundColor: color._Tints_Blue1 },
  area: { flex: 1, ...centered },
  svgIcon: { fontSize: widthPercent(7.5), color: theme.SECONDARY_COLOR },
  // White would vanish on the light blue.
  pressedIcon: { color: theme.PRIMARY_COLOR },
});
