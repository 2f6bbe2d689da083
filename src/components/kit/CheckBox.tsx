import type { ReactNode } from 'react';
import { type Control, Controller, type FieldValues, type Path } from 'react-hook-form';
import {
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { widthPercent } from '#/utils/frame';
import { Icon } from './Icon';
import { Text } from './Text';
import { TouchableWrapper } from './Touchable';
import { color, theme } from './theme/colors';
import { NotoSansRegular, NotoSansSemiBold, SourceSansProRegular } from './theme/fonts';

const boxSize = widthPercent(4.5);
/** Makes the small box as easy to press as any button; its border counts for nothing. */
const boxReach = Math.max(0, (44 - boxSize) / 2) + 2;

interface BoxLook {
  value?: boolean;
  checkboxError?: boolean;
  notOverrideCheckboxStyle?: boolean;
  style?: StyleProp<ViewStyle>;
  checkboxBorderStyle?: StyleProp<ViewStyle>;
  checkBoxSelectedStyle?: StyleProp<ViewStyle>;
  checkBoxUnselectedStyle?: StyleProp<ViewStyle>;
}

export function getCheckboxStyles(look: BoxLook): StyleProp<ViewStyle> {
  return [
    look.value === true
      ? [selectedCheckbox(true), look.checkboxBorderStyle, look.checkBoxSelectedStyle]
      : [checkBoxUnselected(look.checkboxError), look.checkBoxUnselectedStyle],
    !look.notOverrideCheckboxStyle && styles.checkBoxNewStyle,
    look.style,
  ];
}

export interface CheckBoxProps extends BoxLook, Omit<PressableProps, 'style' | 'children'> {
  iconDisabled?: boolean;
  title?: string;
  onTextPress?: () => void;
  textDisabled?: boolean;
  /** Drawn as a link. */
  subTitle?: string;
  onSubtitlePress?: () => void;
  /** The link runs on after the title. */
  inlineSubtitleWithHyperLink?: boolean;
  /** The subtitle stands once more as plain text below the title. */
  singleLineSubtitle?: boolean;
  checkedIconStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
}

/** A box with a title and a link, for consents and terms. The caller keeps the value. */
export function CheckBox({
  value,
  onPress,
  iconDisabled,
  title,
  onTextPress,
  textDisabled,
  subTitle,
  onSubtitlePress = onTextPress,
  inlineSubtitleWithHyperLink = false,
  singleLineSubtitle = false,
  checkboxError,
  notOverrideCheckboxStyle,
  style,
  checkboxBorderStyle,
  checkBoxSelectedStyle,
  checkBoxUnselectedStyle,
  checkedIconStyle,
  containerStyle,
  textContainerStyle,
  textStyle,
  subTitleStyle,
  ...rest
}: CheckBoxProps) {
  const link = subTitle && (
    <TouchableWrapper
      role="link"
      testID="vw_checkbox_btn_sub_title_container"
      onPress={onSubtitlePress}
      style={styles.link}
    >
      <Text isLink style={[styles.subTitleStyle, subTitleStyle]}>
        {subTitle}
      </Text>
    </TouchableWrapper>
  );
  return (
    <View style={[styles.checkboxContainer, containerStyle]} testID="vw_checkbox_main_container">
      <TouchableWrapper
        role="checkbox"
        aria-checked={value === true}
        aria-label={[title, subTitle].filter(Boolean).join(' ')}
        activeOpacity={1}
        reach={boxReach}
        testID="btn_check_box_select"
        {...rest}
        onPress={onPress}
        disabled={iconDisabled}
        style={getCheckboxStyles({
          value,
          checkboxError,
          notOverrideCheckboxStyle,
          style,
          checkboxBorderStyle,
          checkBoxSelectedStyle,
          checkBoxUnselectedStyle,
        })}
      >
        {value === true && (
          <Icon
            type={Icon.Types.Octicons}
            name="check"
            style={[checkedIcon(true), checkedIconStyle]}
            shouldReverse={false}
            testID="icn_check_box_icon"
          />
        )}
      </TouchableWrapper>
      {(title || subTitle) && (
        <TouchableWrapper
          onPress={onTextPress}
          disabled={textDisabled}
          style={[styles.textContainer, textContainerStyle]}
          testID="vw_checkbox_btn_title_container"
        >
          <View style={styles.contentContainer}>
            {title && <Text style={[styles.textStyle, textStyle]}>{title}</Text>}
            {inlineSubtitleWithHyperLink && link}
          </View>
          {singleLineSubtitle && subTitle && <Text>{subTitle}</Text>}
          {!inlineSubtitleWithHyperLink && link}
        </TouchableWrapper>
      )}
    </View>
  );
}

export interface SimpleCheckBoxProps {
  checked?: boolean;
  testID?: string;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  checkboxError?: boolean;
  children?: ReactNode;
  'aria-label'?: string;
}

/** A bare box before whatever it stands for. All of it is one press area. */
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
      style={[styles.checkboxContainer, styles.simple]}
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
            shouldReverse={false}
            testID={`${testID}-checked-icon`}
          />
        )}
      </View>
      {children}
    </TouchableWrapper>
  );
}

export interface TextCheckBoxProps extends SimpleCheckBoxProps {
  label?: string;
}

export function TextCheckBox({ label, testID, ...rest }: TextCheckBoxProps) {
  return (
    <SimpleCheckBox {...rest} testID={testID} aria-label={label}>
      <Text style={styles.label} testID={`${testID}-label`}>
        {label}
      </Text>
    </SimpleCheckBox>
  );
}

interface ControlledProps<Fields extends FieldValues>
  extends Omit<TextCheckBoxProps, 'checked' | 'testID' | 'onPress'> {
  control: Control<Fields>;
  name: Path<Fields>;
  rules?: Parameters<typeof Controller<Fields>>[0]['rules'];
  onPress?: (value: boolean) => void;
}

/** The same as a field of a form. */
export function ControlledTextCheckBox<Fields extends FieldValues>({
  control,
  name,
  rules,
  onPress,
  ...rest
}: ControlledProps<Fields>) {
  return (
    <Controller
      control={control}
      name={name}
      rules={rules}
      render={({ field: { value, onChange } }) => (
        <TextCheckBox
          {...rest}
          testID="controlled_text_check_box"
          checked={Boolean(value)}
          onPress={() => {
            onChange(!value);
            onPress?.(!value);
          }}
        />
      )}
    />
  );
}

const centered: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

const checkBoxStyle = (disabled: boolean): ViewStyle => ({
  ...centered,
  width: widthPercent(8),
  height: widthPercent(8),
  borderRadius: widthPercent(1.5),
  backgroundColor: disabled ? color._E0E4E8 : theme.SECONDARY_COLOR,
});

const checkBoxUnselected = (error?: boolean): ViewStyle => ({
  borderWidth: 1.6,
  borderColor: error ? color._DA291C : color._565E66,
});

const selectedCheckbox = (filled: boolean): ViewStyle => ({
  borderWidth: 2,
  borderColor: theme.PRIMARY_COLOR,
  backgroundColor: filled ? color._0073DA : 'transparent',
});

const checkedIcon = (filled: boolean): TextStyle =>
  filled
    ? { color: color._WHITE, fontSize: widthPercent(3.5) }
    : { color: theme.PRIMARY_COLOR, fontSize: widthPercent(5.5) };

const styles = StyleSheet.create({
  checkboxContainer: { flexDirection: 'row', alignItems: 'center' },
  simple: { minHeight: 44, gap: widthPercent(3) },
  checkBoxNewStyle: {
    ...centered,
    width: boxSize,
    height: boxSize,
    borderRadius: widthPercent(1),
  },
  textContainer: {
    flexShrink: 1,
    minHeight: 44,
    justifyContent: 'center',
    marginStart: widthPercent(3),
  },
  contentContainer: { flexDirection: 'row', flexWrap: 'wrap', columnGap: widthPercent(1) },
  // As high as any press area, in the place of one line.
  link: { paddingVertical: 11, marginVertical: -11 },
  textStyle: {
    fontFamily: NotoSansRegular,
    fontSize: widthPercent(3.6),
    lineHeight: widthPercent(5.5),
    color: color._INPUT_TEXT_COLOR,
  },
  subTitleStyle: {
    fontFamily: NotoSansSemiBold,
    fontSize: widthPercent(3.6),
    lineHeight: widthPercent(5.5),
    color: color._0073DA,
    textDecorationLine: 'none',
  },
  label: {
    flex: 1,
    fontFamily: SourceSansProRegular,
    fontSize: 16,
    color: color._INPUT_TEXT_COLOR,
  },
});
