import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import {
  boxSize,
  checkBoxUnselected,
  checkedIcon,
  selectedCheckbox,
} from '#/components/inputs/check-box-look';
import { color, theme } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { centered, centeredRow, square, widthPercent } from '#/utils/viewport';

export interface SimpleCheckBoxProps {
  checked?: boolean;
  testID?: string;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  checkboxError?: boolean;
  children?: ReactNode;
  'aria-label'?: string;
}

/** A check box before any content. All of it can be pressed. */
export function SimpleCheckBox({
  checked = false,
  testID = 'checkbox',
  onPress,
  disabled = false,
  checkboxError,
  children,
  ...rest
}: SimpleCheckBoxProps) {
  const { isNewDesignEnabledMexico: isNew } = useGBFeatureFlagHook();
  return (
    <TouchableWrapper
      role="checkbox"
      aria-checked={checked}
      {...rest}
      activeOpacity={1}
      onPress={onPress}
      disabled={disabled}
      style={[centeredRow, styles.simple]}
      testID={`${testID}-pressable`}
    >
      <View
        testID={`${testID}-container`}
        style={[
          isNew ? styles.checkBoxNewStyle : checkBoxStyle(disabled),
          checked ? selectedCheckbox(isNew) : checkBoxUnselected(checkboxError),
        ]}
      >
        {checked && (
          <Icon
            type={Icon.Types.Octicons}
            name="check"
            style={checkedIcon(isNew)}
            testID={`${testID}-checked-icon`}
          />
        )}
      </View>
      {children}
    </TouchableWrapper>
  );
}

const checkBoxStyle = (disabled: boolean): ViewStyle => ({
  ...centered,
  ...square(widthPercent(8)),
  borderRadius: widthPercent(1.5),
  backgroundColor: disabled ? color._E0E4E8 : theme.SECONDARY_COLOR,
});

const styles = StyleSheet.create({
  simple: { minHeight: 44, gap: widthPercent(3) },
  checkBoxNewStyle: { ...centered, ...square(boxSize), borderRadius: widthPercent(1) },
});
