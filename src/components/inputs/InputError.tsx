import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { InputStyles } from './input-styles';

export interface InputErrorProps {
  isError?: boolean;
  errorMessage?: string;
  errorMessageStyle?: StyleProp<TextStyle>;
  errorMessageContainerStyle?: StyleProp<ViewStyle>;
  isShowErrorIcon?: boolean;
  /** Style of the icon before the message. */
  warningStyle?: StyleProp<TextStyle>;
  /** A hint that shows while there is no error. */
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  /** Shows the hint as a success. */
  isPasswordMatch?: boolean;
  testID?: string;
}

/** The line below an input: its error, or else a hint. */
export function InputError({
  isError,
  errorMessage,
  errorMessageStyle,
  errorMessageContainerStyle,
  isShowErrorIcon,
  warningStyle,
  subTitle,
  subTitleStyle,
  isPasswordMatch,
  testID,
}: InputErrorProps) {
  if (isError && errorMessage) {
    return (
      <View
        accessible
        role="alert"
        aria-live="polite"
        style={[InputStyles.messageRow, errorMessageContainerStyle]}
      >
        {isShowErrorIcon && (
          <Icon
            type={Icon.Types.MaterialIcons}
            name="error-outline"
            style={[InputStyles.warningIcon, warningStyle]}
          />
        )}
        <Text
          style={[InputStyles.message, InputStyles.errorMessage, errorMessageStyle]}
          testID={testID}
        >
          {errorMessage}
        </Text>
      </View>
    );
  }
  if (!subTitle) return null;
  return (
    <View style={InputStyles.messageRow}>
      {isPasswordMatch && (
        <Icon
          type={Icon.Types.Ionicons}
          name="checkmark-circle-outline"
          size={18}
          style={InputStyles.success}
        />
      )}
      <Text style={[InputStyles.message, isPasswordMatch && InputStyles.success, subTitleStyle]}>
        {subTitle}
      </Text>
    </View>
  );
}
