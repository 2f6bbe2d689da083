import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterWrapper } from '#/components/common/FilterWrapper';
import { CloseButton } from '#/components/kit/CloseButton';
import { FastImage } from '#/components/kit/FastImage';
import { PopupWindow } from '#/components/kit/PopupWindow';
import { ScrollView } from '#/components/kit/ScrollView';
import { SecondaryLinkButton } from '#/components/kit/SecondaryLinkButton';
import { Text } from '#/components/kit/Text';
import { COLOR, color } from '#/components/kit/theme/colors';
import { NotoSansBold, NotoSansRegular } from '#/components/kit/theme/fonts';
import { TouchableImage } from '#/components/media/TouchableImage';
import { VideoPlayer } from '#/components/media/VideoPlayer';
import { useGlobal } from '#/hooks/app/use-global';
import { useLanguage } from '#/hooks/language/use-language';
import type { ContentItem, LocalisedText } from '#/state/global/types';
import { useFrameSize, widthPercent } from '#/utils/frame';

interface AnnouncementModalProps {
  item: ContentItem;
  thumbnailURL?: string;
  /** Of what stays in sight above the sheet. */
  headerHeight?: number;
  onClose: () => void;
}

/** Shows one piece of content in a sheet: its film or picture, its text and its link. */
export function AnnouncementModal({
  item,
  thumbnailURL,
  headerHeight = 0,
  onClose,
}: AnnouncementModalProps) {
  const { getLocaleValue } = useLanguage();
  const { height } = useFrameSize();
  const [isPictureOpen, setPictureOpen] = useState(false);
  const film = item.videos?.[0];
  const title = getLocaleValue(film?.videoText) || getLocaleValue(item.title);
  if (isPictureOpen) {
    return <FullPicture address={thumbnailURL} onClose={() => setPictureOpen(false)} />;
  }
  return (
    <FilterWrapper
      visible
      onCloseFilterContainer={onClose}
      wrapperContainerStyle={{ maxHeight: height - headerHeight }}
      testID="announcement_modal"
    >
      <View>
        {film ? (
          <VideoPlayer
            resetVideo
            source={film.video}
            poster={film.metaData?.posterImage ?? thumbnailURL}
            testID={item.id}
          />
        ) : (
          <TouchableImage
            imagePath={thumbnailURL}
            accessibilityLabel={title}
            onPress={thumbnailURL ? () => setPictureOpen(true) : undefined}
            testID={item.id}
          />
        )}
        <View style={styles.corner}>
          <Cross onPress={onClose} />
        </View>
      </View>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text isHtml style={styles.text}>
          {getLocaleValue(item.content as LocalisedText | undefined)}
        </Text>
        <ExternalLink item={item} />
      </ScrollView>
    </FilterWrapper>
  );
}

function ExternalLink({ item: { url, videoButtonText } }: { item: ContentItem }) {
  const { getLocaleValue } = useLanguage();
  const { handleOpenUrl } = useGlobal();
  const title = getLocaleValue(videoButtonText);
  if (!title || !url) return null;
  return <SecondaryLinkButton title={title} onPress={() => void handleOpenUrl(url)} />;
}

function FullPicture({ address, onClose }: { address?: string; onClose: () => void }) {
  return (
    <PopupWindow onRequestClose={onClose}>
      <View style={styles.full}>
        <FastImage imagePath={address} imageWrapperStyle={styles.picture} testID="full_picture" />
        <View style={styles.corner}>
          <Cross onPress={onClose} />
        </View>
      </View>
    </PopupWindow>
  );
}

const Cross = ({ onPress }: { onPress: () => void }) => (
  <CloseButton onPress={onPress} size={24} color={color._171717} style={styles.cross} />
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: widthPercent(4), end: widthPercent(4) },
  // Has to be seen on any picture.
  cross: { width: 36, height: 36, borderRadius: 18, backgroundColor: color._WHITE },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: widthPercent(3), padding: widthPercent(5) },
  title: {
    fontFamily: NotoSansBold,
    fontSize: widthPercent(5),
    lineHeight: widthPercent(7),
    color: COLOR.PRIMARY_TEXT,
  },
  text: {
    fontFamily: NotoSansRegular,
    fontSize: widthPercent(3.8),
    lineHeight: widthPercent(5.8),
    color: COLOR.SECONDARY_TEXT,
  },
  full: { flex: 1, justifyContent: 'center', backgroundColor: color._LIGHT_COLOR6 },
  picture: { width: '100%', height: widthPercent(70) },
});
