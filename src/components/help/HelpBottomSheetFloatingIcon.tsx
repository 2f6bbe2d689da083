import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { useNativeDriver } from '#/components/popups/SlideUp';
import { color, theme } from '#/components/theme/colors';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { layoutDirection } from '#/platform/layout-direction';
import { appImages } from '#/resources/icons/app-images';
import { centered, circle, widthPercent } from '#/utils/viewport';

interface HelpBottomSheetFloatingIconProps {
  onShowModal: () => void;
  /** Style of the button; its `bottom` is counted from the safe area, unless it is 0. */
  style?: StyleProp<ViewStyle>;
}

/** The round button near the lower corner. */
export function HelpBottomSheetFloatingIcon({
  onShowModal,
  style,
}: HelpBottomSheetFloatingIconProps) {
  const { Translate } = useTranslate();
  const insets = useSafeAreaInsets();
  const ownBottom = useTabBarSpace() + widthPercent(4);
  const { bottom = ownBottom, ...otherStyles } = StyleSheet.flatten(style) ?? {};
  const isRaised = typeof bottom === 'number' && bottom !== 0;
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: 250, useNativeDriver });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return (
    <Animated.View
      style={[
        styles.container,
        otherStyles,
        { bottom: isRaised ? bottom + insets.bottom : bottom },
        { opacity },
      ]}
    >
      <TouchableWrapper
        aria-label={Translate.Helpline_modal_title}
        onPress={onShowModal}
        style={styles.button}
        testID="help_floating_icon"
      >
        <appImages.CustomerSupport
          width={size * 0.55}
          height={size * 0.55}
          color={color._WHITE}
          style={layoutDirection.isRightToLeft() && styles.mirrored}
        />
      </TouchableWrapper>
    </Animated.View>
  );
}

const size = Math.max(48, widthPercent(14));

const styles = StyleSheet.create({
  container: { position: 'absolute', end: widthPercent(4) },
  button: {
    ...centered,
    ...circle(size),
    backgroundColor: theme.PRIMARY_COLOR,
    boxShadow: '0 3px 10px rgba(0, 0, 0, 0.25)',
  },
  mirrored: { transform: [{ scaleX: -1 }] },
});
