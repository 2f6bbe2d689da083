import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';
import { centered, centeredRow, circle, fill, widthPercent } from '#/utils/viewport';

interface StoreSelectorRowProps {
  title?: string;
  subTitle?: string;
  imgSource?: string | null;
  /** Applies to the title and the subtitle separately. */
  numberOfLinesInSubTitle?: number;
  isSubtitleLink?: boolean;
  /** Also renders the subtitle after the title, on the same line. */
  singleLineSubtitle?: boolean;
  textDisabled?: boolean;
  children?: ReactNode;
  testID?: string;
  subTitleTestID?: string;
  textStyle?: StyleProp<TextStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  mainContainerStyle?: StyleProp<ViewStyle>;
}

/** A store in a list: picture, name and address. */
export function StoreSelectorRow({
  title,
  subTitle,
  imgSource,
  numberOfLinesInSubTitle = 1,
  isSubtitleLink = true,
  singleLineSubtitle = false,
  textDisabled = false,
  children,
  testID,
  subTitleTestID,
  textStyle,
  textContainerStyle,
  subTitleStyle,
  mainContainerStyle,
}: StoreSelectorRowProps) {
  return (
    <View testID="ssr_main_container" style={mainContainerStyle}>
      <View style={styles.row}>
        {imgSource ? (
          <FastImage
            imagePath={imgSource}
            resizeMode="cover"
            imageWrapperStyle={styles.picture}
            testID="welcome_with_points_image"
          />
        ) : (
          <View style={[styles.picture, styles.icon]} testID="ssr_store_icon">
            <appImages.shopIcon width={widthPercent(5)} height={widthPercent(5)} />
          </View>
        )}
        <View
          style={[fill, textDisabled && styles.dimmed, textContainerStyle]}
          testID="ssr_title_container"
        >
          <Text
            numberOfLines={numberOfLinesInSubTitle}
            style={[styles.title, textStyle]}
            testID={testID}
          >
            {title}
            {singleLineSubtitle && !!subTitle && <Text isLink>{` ${subTitle}`}</Text>}
          </Text>
          {!!subTitle && (
            <Text
              isLink={isSubtitleLink}
              numberOfLines={numberOfLinesInSubTitle}
              style={[styles.subTitle, subTitleStyle]}
              fsClass="fs-mask"
              testID={subTitleTestID}
            >
              {subTitle}
            </Text>
          )}
        </View>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...centeredRow, gap: widthPercent(3) },
  picture: { overflow: 'hidden', ...circle(widthPercent(8)) },
  icon: { ...centered, backgroundColor: COLOR.PATTENS_BLUE },
  dimmed: { opacity: 0.5 },
  title: typography('NotoSansSemiBold', 'bodySmall', COLOR.PRIMARY_TEXT),
  subTitle: typography('NotoSansRegular', [3.2, 4.8]),
});
