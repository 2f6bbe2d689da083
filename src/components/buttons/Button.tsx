import { type ReactNode, startTransition, use, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { DarkBackgroundContext } from '#/components/theme/dark-background';
import { typography } from '#/components/theme/fonts';
import { monitor } from '#/platform/monitor';
import { invokeAsync } from '#/utils/deferred';
import { centeredRow, spacedRow, square, thinBorder, widthPercent } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

/**
 * - `primary`: blue, the main action. On a dark background it is `inverse` by itself.
 * - `secondary`: white with a blue frame, the less important of two actions.
 * - `inverse`: white, for a blue background or a picture.
 * - `inactive`: grey. A press may tell what is still missing.
 */
type ButtonVariant = 'primary' | 'secondary' | 'inverse' | 'inactive';

export interface ButtonProps {
  title?: ReactNode;
  /** A second text at the end of the button. */
  subTitle?: string;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  onPress?: (event: GestureResponderEvent) => void;
  variant?: ButtonVariant;
  /** Ignores presses, and looks `inactive`: otherwise the button would seem broken. */
  disabled?: boolean;
  isLoading?: boolean;
  /**
   * True if the press only closes a pop-up. `onPress` is then called immediately, because a pop-up
   * that is still open would handle the back navigation that may follow.
   */
  isClosing?: boolean;
  loadingColor?: string;
  loadingSize?: 'small' | 'large';
  /** Full width, for the end of a screen. */
  bottom?: boolean;
  isTextButton?: boolean;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Style of the outer container, which fills its parent: for a margin, pad the parent instead. */
  mainContainer?: StyleProp<ViewStyle>;
  testID?: string;
  containerTestID?: string;
  titleTestID?: string;
  testIDContext?: string;
}

function useLook({ variant = 'primary', disabled }: ButtonProps): ButtonVariant {
  const isDark = use(DarkBackgroundContext);
  if (disabled) return 'inactive';
  return isDark && variant === 'primary' ? 'inverse' : variant;
}

/** The action button of the classic screens. */
export function Button(props: ButtonProps) {
  const look = useLook(props);
  const { testID = 'touchable_button', testIDContext } = props;
  const id = testIDContext ? `${testIDContext}_${testID}` : testID;
  const button = {
    loadingColor: texts[look].color,
    ...props,
    style: [frames[look], props.style],
    textStyle: [texts[look], props.textStyle],
  };
  if (props.bottom) return <BottomButton {...button} testID={id} />;
  if (props.isTextButton) return <TextButton {...props} testID={id} />;
  if (props.subTitle) return <SubtitleButton {...button} testID={testID} />;
  return <StandardButton {...button} testID={id} />;
}

function ButtonText({
  children,
  textStyle,
  testID = 'touchable_button_text',
}: { children: ReactNode } & Pick<ButtonProps, 'textStyle' | 'testID'>) {
  return (
    <Text style={[styles.btnText, textStyle]} testID={testID}>
      {children}
    </Text>
  );
}

/** A button with texts only; it has no busy state. */
function PlainButton({
  onPress,
  disabled,
  style,
  mainContainer,
  testID,
  children,
}: ButtonProps & { children: ReactNode }) {
  return (
    <View style={[styles.submitBtnContainer, mainContainer]}>
      <TouchableWrapper
        style={[styles.container, style]}
        onPress={onPress}
        disabled={disabled}
        testID={testID}
      >
        {children}
      </TouchableWrapper>
    </View>
  );
}

function BottomButton({ title, textStyle, style, ...rest }: ButtonProps) {
  return (
    <PlainButton {...rest} style={[styles.bottomBtn, style]}>
      <ButtonText textStyle={textStyle}>{title}</ButtonText>
    </PlainButton>
  );
}

function TextButton({
  title,
  onPress,
  disabled,
  textStyle,
  mainContainer,
  numberOfLines,
  testID,
}: ButtonProps) {
  const isDark = use(DarkBackgroundContext);
  return (
    <View testID={testID}>
      <TouchableWrapper
        style={[styles.textButton, mainContainer]}
        onPress={onPress}
        disabled={disabled}
        testID="vw_text_button"
      >
        <Text
          style={[styles.linkText, isDark && texts.primary, textStyle]}
          numberOfLines={numberOfLines}
          ellipsizeMode="tail"
          testID="txt_text_button"
        >
          {title}
        </Text>
      </TouchableWrapper>
    </View>
  );
}

function SubtitleButton({ title, subTitle, textStyle, ...rest }: ButtonProps) {
  return (
    <PlainButton {...rest}>
      <View style={styles.subTitleContainer}>
        <ButtonText textStyle={textStyle}>{title}</ButtonText>
        <Text style={[styles.btnText, textStyle]} testID="touchable_button_text_subtitle">
          {subTitle}
        </Text>
      </View>
    </PlainButton>
  );
}

function tryPress(onPress: ButtonProps['onPress'], event: GestureResponderEvent): void {
  try {
    onPress?.(event);
  } catch (error) {
    console.warn('A button could not do its work.', error);
    monitor.reportError(error);
  }
}

function StandardButton({
  title,
  leftIcon,
  rightIcon,
  onPress,
  disabled,
  isLoading = false,
  isClosing = false,
  loadingColor,
  loadingSize = 'small',
  style,
  textStyle,
  mainContainer,
  testID,
  containerTestID = 'touchable_text_button',
  titleTestID,
}: ButtonProps) {
  const [isPressing, setPressing] = useState(false);
  const isBusy = isLoading || isPressing;

  // The press is shown first, since the screen's response to it may take longer to render.
  const press = (event: GestureResponderEvent) => {
    if (isClosing) {
      tryPress(onPress, event);
      return;
    }
    setPressing(true);
    invokeAsync(() => {
      startTransition(() => tryPress(onPress, event));
      setPressing(false);
    });
  };

  return (
    <View style={[styles.submitBtnContainer, mainContainer]} testID={containerTestID}>
      <TouchableWrapper
        style={[styles.container, style]}
        onPress={press}
        disabled={disabled || isLoading}
        aria-busy={isBusy}
        testID={testID}
      >
        {leftIcon}
        <View style={styles.buttonContentWrapper}>
          <ButtonText textStyle={textStyle} testID={titleTestID}>
            {title}
          </ButtonText>
          {isBusy && (
            <ActivityIndicator
              aria-hidden
              size={loadingSize}
              color={loadingColor}
              style={styles.loadingIndicator}
              testID="button_loading_spinner"
            />
          )}
        </View>
        {rightIcon}
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  submitBtnContainer: { width: '100%' },
  container: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: widthPercent(2),
    paddingHorizontal: widthPercent(4),
    paddingVertical: widthPercent(2),
    // Half the button's minimum height: fully round ends, also where the text takes two lines.
    borderRadius: 24,
  },
  bottomBtn: { width: '100%', marginBottom: widthPercent(4) },
  btnText: { flexShrink: 1, textAlign: 'center', ...typography('SourceSansProBold', 4) },
  textButton: { minHeight: 44, justifyContent: 'center' },
  linkText: {
    textAlign: 'center',
    ...typography('DomineRegular', [4, 5], theme.PRIMARY_COLOR),
    letterSpacing: 0.5,
  },
  subTitleContainer: { width: '100%', ...spacedRow, gap: widthPercent(3) },
  buttonContentWrapper: { flexShrink: 1, ...centeredRow, justifyContent: 'center' },
  loadingIndicator: { ...square(widthPercent(4)), marginStart: widthPercent(3) },
});

const frames = StyleSheet.create({
  primary: { backgroundColor: theme.action_Buttons_BG },
  secondary: { ...thinBorder(color._0073DA), backgroundColor: color._WHITE },
  inverse: { backgroundColor: color._WHITE },
  inactive: { backgroundColor: color._Disable_Buttons },
});

const texts = StyleSheet.create({
  primary: { color: theme.action_Buttons_Text_Color },
  secondary: { color: color._0073DA },
  inverse: { color: theme.PRIMARY_COLOR },
  inactive: { color: theme.LABLE_COLOR },
});
