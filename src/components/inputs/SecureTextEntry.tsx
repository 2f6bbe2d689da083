import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { COLOR, theme } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { InputStyles } from './input-styles';

export interface SecureTextEntryProps {
  /** Props of the input that contains the eye icon. */
  props: { secureTextEntry?: boolean; isRight?: boolean };
  iconContainerStyle?: StyleProp<ViewStyle>;
  /** "eye" while the text can be read, "eye-off" while it is hidden. */
  icon: 'eye' | 'eye-off';
  changeIcon: () => void;
  iconStyle?: StyleProp<TextStyle>;
}

/** Shows or hides the text of a secret field. */
export function SecureTextEntry({
  props,
  iconContainerStyle,
  icon,
  changeIcon,
  iconStyle,
}: SecureTextEntryProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { translateTo } = useTranslate();
  if (!props.secureTextEntry || !props.isRight) return null;

  const size = isNewDesignEnabled ? 24 : 20;
  return (
    <TouchableWrapper
      testID={`vw_input_password_icon_for_${icon}`}
      aria-label={translateTo('accessibility.show_password') || 'Show password'}
      role="switch"
      aria-checked={icon === 'eye'}
      onPress={changeIcon}
      hitSlop={(44 - size) / 2}
      style={[InputStyles.iconRowPhone, iconContainerStyle]}
    >
      <Icon
        type={Icon.Types.Feather}
        name={icon}
        size={size}
        color={isNewDesignEnabled ? COLOR.BLACK_CORAL : theme.Password_eye_icon_color}
        style={iconStyle}
        shouldReverse={false}
      />
    </TouchableWrapper>
  );
}
