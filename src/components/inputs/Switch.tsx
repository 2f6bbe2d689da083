import {
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { color, theme } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { layoutDirection } from '#/platform/layout-direction';
import { centered, circle, widthPercent } from '#/utils/viewport';

export interface SwitchProps
  extends Omit<PressableProps, 'style' | 'children' | 'hitSlop' | 'onPress'> {
  value?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The parent component keeps the value, and labels the switch with `aria-label`. */
export function Switch({ value = false, onPress, style, ...rest }: SwitchProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const off = isNewDesignEnabled ? styles.newSwitchOff : styles.switchOff;
  return (
    <TouchableWrapper
      role="switch"
      aria-checked={value}
      testID="switch_button"
      hitSlop={8}
      {...rest}
      onPress={() => onPress()}
      style={[
        styles.switch,
        isNewDesignEnabled && styles.newSwitch,
        value ? styles.switchOn : off,
        // On is on the right in every language.
        { alignItems: value === layoutDirection.isRightToLeft() ? 'flex-start' : 'flex-end' },
        style,
      ]}
    >
      <View style={styles.dot}>
        {isNewDesignEnabled && (
          <Icon type={Icon.Types.Ionicons} name="close" size={18} color={color._6C767F} />
        )}
      </View>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  switch: {
    width: widthPercent(15),
    height: widthPercent(9),
    borderRadius: widthPercent(5),
    paddingHorizontal: widthPercent(0.75),
    justifyContent: 'center',
  },
  newSwitch: { width: widthPercent(16), height: widthPercent(7) },
  switchOn: { backgroundColor: theme.PRIMARY_COLOR },
  switchOff: { backgroundColor: color._Grey_Color },
  newSwitchOff: { backgroundColor: color._A2A9AF },
  dot: { ...circle(widthPercent(6)), backgroundColor: color._WHITE, ...centered },
});
