import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import {
  type DimensionValue,
  type ImageResizeMode,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { afterInteractions } from '#/platform/interactions';
import { widthPercent } from '#/utils/frame';
import { FastImage, type ImageSource } from './FastImage';
import { Icon, type IconProps } from './Icon';
import { PopupWindow, type PopupWindowProps } from './PopupWindow';
import { Text } from './Text';
import { TouchableWrapper } from './Touchable';
import { color, theme } from './theme/colors';
import { NotoSansBold } from './theme/fonts';

interface BoxProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Divider({ dividerStyle }: { dividerStyle?: StyleProp<ViewStyle> }) {
  return <View style={[styles.line, dividerStyle]} />;
}

/** The line between the rows of a list. */
export function ItemSeparator({ style }: BoxProps) {
  return <View style={[styles.line, style]} />;
}

export function CardView({
  style,
  shadowStyle,
  children,
}: BoxProps & { shadowStyle?: StyleProp<ViewStyle> }) {
  return <View style={[styles.card, shadowStyle, style]}>{children}</View>;
}

/** A ticket for promotions. */
export function PromotionTagWrapper({ style, children }: BoxProps) {
  return <View style={[styles.promotion, style]}>{children}</View>;
}

interface OverlayBoxProps extends Omit<PopupWindowProps, 'style'> {
  show?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
}

/** Its content over a dimmed screen. */
export function OverlayBox({ show = false, overlayStyle, children, ...window }: OverlayBoxProps) {
  return (
    show && (
      <PopupWindow {...window}>
        <View style={[styles.overlay, overlayStyle]}>{children}</View>
      </PopupWindow>
    )
  );
}

interface LinearGradientWrapperProps {
  /** A picture of the app; an address otherwise. */
  path?: ImageSource;
  uri?: string;
  colors: readonly [string, string, ...string[]];
  containerStyles?: StyleProp<ViewStyle>;
  imageStyles?: StyleProp<ImageStyle>;
  resizeMode?: ImageResizeMode;
}

/** A picture in a frame of running colours. */
export function LinearGradientWrapper({
  path,
  uri,
  colors,
  containerStyles,
  imageStyles,
  resizeMode,
}: LinearGradientWrapperProps) {
  return (
    <LinearGradient colors={colors} style={[styles.frame, containerStyles]}>
      <FastImage
        source={path}
        isSourceVisible
        imagePath={uri}
        resizeMode={resizeMode}
        imageWrapperStyle={styles.framed}
        imageStyle={imageStyles}
      />
    </LinearGradient>
  );
}

interface LazyLoadWrapperProps {
  /** Kept free until the content is drawn. */
  height?: DimensionValue;
  children?: ReactNode;
}

/** Draws its content when the screen has come to rest. */
export function LazyLoadWrapper({ height, children }: LazyLoadWrapperProps) {
  const [isReady, setReady] = useState(false);
  useEffect(() => afterInteractions(() => setReady(true)), []);
  return isReady ? children : <View style={{ height }} />;
}

interface BasketBadgeProps {
  value?: string | number;
  containerStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A count over the corner of a sign. */
export function BasketBadge({
  value,
  containerStyle,
  wrapperStyle,
  badgeStyle,
  textStyle,
  testID,
}: BasketBadgeProps) {
  return (
    <View style={containerStyle} testID={testID}>
      <View style={[styles.badge, wrapperStyle, badgeStyle]}>
        <Text style={[styles.badgeText, textStyle]} maxFontSizeMultiplier={1.2}>
          {value}
        </Text>
      </View>
    </View>
  );
}

interface CircleButtonProps {
  onPress?: () => void;
  iconType?: IconProps['type'];
  iconName?: string;
  iconStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  testID?: string;
  /** What a screen reader says; the sign's name where nothing better is known. */
  accessibilityLabel?: string;
}

/** A round button with a sign. */
export function CircleButton({
  onPress,
  iconType,
  iconName,
  iconStyle,
  containerStyle,
  disabled,
  testID,
  accessibilityLabel = iconName,
}: CircleButtonProps) {
  return (
    <TouchableWrapper
      aria-label={accessibilityLabel}
      onPress={() => onPress?.()}
      disabled={disabled}
      reach={(44 - circle) / 2}
      style={[styles.circle, disabled && styles.disabledCircle, containerStyle]}
      testID={testID}
    >
      <Icon
        type={iconType}
        name={iconName}
        style={[styles.circleIcon, disabled && styles.disabledIcon, iconStyle]}
      />
    </TouchableWrapper>
  );
}

const circle = 36;

const styles = StyleSheet.create({
  line: { width: '100%', height: 1, backgroundColor: color._E0E4E8 },
  card: {
    padding: widthPercent(4),
    borderRadius: widthPercent(4),
    backgroundColor: color._WHITE,
    shadowColor: color._004C97,
    shadowOpacity: 0.12,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 2 },
    elevation: 3,
  },
  promotion: {
    alignSelf: 'flex-start',
    paddingVertical: widthPercent(1.5),
    paddingHorizontal: widthPercent(3),
    borderRadius: widthPercent(1.5),
    borderStartWidth: widthPercent(1),
    borderStartColor: color._FFAD0F,
    backgroundColor: color._FFF2D9,
  },
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.OVERLAY_BG_COLOR,
  },
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  framed: { width: '100%', height: '100%' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    minHeight: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    backgroundColor: color._DA291C,
  },
  badgeText: { fontFamily: NotoSansBold, fontSize: 11, lineHeight: 15, color: color._WHITE },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: circle,
    height: circle,
    borderRadius: circle / 2,
    backgroundColor: theme.PRIMARY_COLOR,
  },
  disabledCircle: { backgroundColor: color._E0E4E8 },
  circleIcon: { fontSize: 20, color: color._WHITE },
  disabledIcon: { color: color._6C767F },
});
