import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { layoutDirection } from '#/platform/layout-direction';
import { thinBorder, widthPercent } from '#/utils/viewport';
import { TextField, type TextFieldProps } from './TextField';

interface TextAreaProps extends TextFieldProps {
  label?: string;
  onFocus?: () => void;
  mainContainerStyle?: StyleProp<ViewStyle>;
  /** Style of the box around the label. */
  labelCol?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
}

/** A field for a longer text. */
export function TextArea({
  label,
  onFocus,
  mainContainerStyle,
  labelCol,
  labelStyle,
  inputContainerStyle,
  textFieldStyle,
  error,
  ...rest
}: TextAreaProps) {
  return (
    <View style={[styles.field, mainContainerStyle]}>
      <View style={labelCol}>
        <Text numberOfLines={1} style={[styles.label, labelStyle]}>
          {label}
        </Text>
      </View>
      <View style={[styles.box, inputContainerStyle]}>
        <TextField
          accessibilityLabel={label}
          scrollEnabled
          editable
          placeholderTextColor={error ? 'red' : theme.PLACEHOLDER_1}
          onFocus={() => onFocus?.()}
          // `textFieldStyle` can't change the font.
          style={[
            styles.text,
            { textAlign: layoutDirection.isRightToLeft() ? 'right' : 'left' },
            textFieldStyle,
            error && styles.wrong,
          ]}
          {...rest}
          multiline
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%', gap: widthPercent(1.5), marginBottom: widthPercent(5) },
  label: typography('SourceSansProBold', 4, theme.LABLE_COLOR),
  box: {
    width: '100%',
    ...thinBorder(theme.PRIMARY_BORDER_COLOR),
    borderRadius: 3,
    backgroundColor: theme.SECONDARY_COLOR,
  },
  text: {
    minHeight: 100,
    padding: widthPercent(3),
    textAlignVertical: 'top',
    outlineStyle: 'solid',
    outlineWidth: 0,
    ...typography('DomineBold', 4, theme.PRIMARY_TEXT_COLOR_BLACK),
  },
  wrong: { color: 'red' },
});
