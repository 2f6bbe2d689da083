import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { surface, widthPercent } from '#/utils/viewport';

interface CorvaneBannerProps {
  Icon?: ComponentType;
  title?: string;
  buttonProps?: {
    showButton?: boolean;
    buttonTitle?: string;
    btnPressHandler?: () => void;
    buttonStyle?: StyleProp<ViewStyle>;
  };
  bannerContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  /** Rendered after the texts. */
  children?: ReactNode;
  testID?: string;
}

/** Banner with important information for the top of a page. It can link to a screen. */
export function CorvaneBanner({
  Icon,
  title,
  buttonProps,
  bannerContainerStyle,
  titleStyle,
  textContainerStyle,
  children,
  testID = 'vw_banner_container',
}: CorvaneBannerProps) {
  return (
    <View style={[styles.banner, bannerContainerStyle]} testID={testID}>
      {Icon && <Icon />}
      <View style={[styles.texts, textContainerStyle]} testID="vw_banner_title_container">
        {Boolean(title) && (
          <Text style={[styles.title, titleStyle]} testID="vw_banner_title">
            {title}
          </Text>
        )}
        {buttonProps?.showButton && (
          <TouchableWrapper
            onPress={() => buttonProps.btnPressHandler?.()}
            hitSlop={6}
            style={[styles.button, buttonProps.buttonStyle]}
            testID="vw_unread_notification_button"
          >
            <Text style={styles.buttonText}>{buttonProps.buttonTitle}</Text>
          </TouchableWrapper>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    gap: widthPercent(3),
    padding: widthPercent(3),
    ...surface(COLOR.PALEYELLOW, 2),
  },
  texts: { flex: 1, gap: widthPercent(2) },
  title: typography('NotoSansBold', [3.5, 5.2], COLOR.CYNICAL_BLACK),
  button: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: widthPercent(3),
    borderRadius: 16,
    backgroundColor: COLOR.CELTIC_BLUE,
  },
  buttonText: typography('NotoSansSemiBold', 3.2, COLOR.WHITE),
});
