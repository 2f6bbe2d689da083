import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/new-design/Icon';
import { COLOR } from '#/components/theme/colors';
import { ICON } from '#/components/theme/ui-constants';
import { layoutDirection } from '#/platform/layout-direction';
import { surface, widthPercent } from '#/utils/viewport';

interface SwitchProps {
  isOn: boolean;
  onToggle: () => void;
  /** Without it a screen reader would only say "on" or "off", and not of what. */
  accessibilityLabel?: string;
}

/** An on/off switch. The parent component keeps the value. */
export function Switch({ isOn, onToggle, accessibilityLabel }: SwitchProps) {
  return (
    <TouchableWrapper
      role="switch"
      aria-checked={isOn}
      aria-label={accessibilityLabel ?? (isOn ? 'checked' : 'unchecked')}
      onPress={() => onToggle()}
      hitSlop={8}
      testID={isOn ? 'switch-on-wrapper' : 'switch-off-wrapper'}
      style={[
        styles.track,
        isOn && styles.trackOn,
        // Off is on the left in every language.
        { alignItems: layoutDirection.isRightToLeft() ? 'flex-end' : 'flex-start' },
      ]}
    >
      <View style={isOn && styles.knobOn} testID="switch-animated-view">
        <Icon
          name={isOn ? ICON.NAME.CHECK_CIRCLE_MOBILE : ICON.NAME.CANCEL}
          size={ICON.SIZE.SMALL}
          color={COLOR.WHITE}
          shouldReverse={false}
          testID={isOn ? 'switch-on-icon' : 'switch-off-icon'}
        />
      </View>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  track: { width: widthPercent(13), padding: widthPercent(1), ...surface(COLOR.GREY_CHATEAU, 6) },
  trackOn: { backgroundColor: COLOR.PRIMARY_BLUE },
  knobOn: { transform: [{ translateX: widthPercent(6) }] },
});
