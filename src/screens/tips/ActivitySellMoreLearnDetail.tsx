import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { WavyBorder } from '#/components/display/WavyBorder';
import { Loader } from '#/components/feedback/Loader';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScrollView } from '#/components/layout/ScrollView';
import { ImageModal } from '#/components/media/ImageModal';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLanguage } from '#/hooks/language/use-language';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import type { LocalisedText } from '#/types/common';
import { widthPercent } from '#/utils/viewport';
import { useLessonDownload } from './use-lesson-download';

/** One text or document about selling more. */
export function ActivitySellMoreLearnDetail() {
  const { item, isFile = false } = useScreenParams<'ActivitySellMoreLearnDetail'>();
  const { SellMoreViewTranslation: texts } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { handleDownloadFIle, attachmentLoader } = useLessonDownload();
  const space = useTabBarSpace();
  const [isZoomed, setZoomed] = useState(false);
  const picture = isFile ? item?.attachment?.[0]?.attachmentImage : item?.images?.[0]?.image;
  const title = getLocaleValue(item?.title);
  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.screen}>
      <ScreenHeader headerText={texts.HomeView_learnmore} testID="sell_more_lesson_header" />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: space + widthPercent(6) }]}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <WavyBorder style={styles.wave} />
        {!!picture && (
          <TouchableWrapper aria-label={title} onPress={() => setZoomed(true)} testID="btn_zoom">
            <FastImage imagePath={picture} resizeMode="cover" imageWrapperStyle={styles.picture} />
          </TouchableWrapper>
        )}
        {isFile && (
          <ButtonRightArrow
            title={texts.fileDownload}
            iconType={Icon.Types.MaterialCommunityIcons}
            iconName="download"
            onPress={() => void handleDownloadFIle(item)}
            touchableOpacityTestID="btn_download_file"
          />
        )}
        <Text isHtml style={styles.text}>
          {getLocaleValue(item?.content as LocalisedText | undefined)}
        </Text>
      </ScrollView>
      <Loader loading={attachmentLoader} size={Loader.Size.LARGE} />
      <ImageModal
        url={picture}
        title={title}
        isImageModalVisible={isZoomed}
        onPressCloseImage={() => setZoomed(false)}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color._WHITE },
  page: { gap: widthPercent(4), padding: widthPercent(6) },
  title: typography('DomineBold', 'h3', color._171717),
  wave: { marginTop: 0 },
  picture: {
    overflow: 'hidden',
    width: '100%',
    height: widthPercent(50),
    borderRadius: widthPercent(4),
  },
  text: typography('SourceSansProRegular', [4.2, 6.2], color._565E66),
});
