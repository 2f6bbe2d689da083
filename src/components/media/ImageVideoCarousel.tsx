import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel } from '#/components/lists/carousel/Carousel';
import { COLOR } from '#/components/theme/colors';
import type { VideoPlayerOptions } from '#/hooks/device/use-video-player';
import { widthPercent } from '#/utils/viewport';
import { TouchableImage } from './TouchableImage';
import { VideoPlayer } from './VideoPlayer';

export interface MediaRecord {
  url?: string;
  /** "image/..." is a picture; everything else is a video. */
  mimetype?: string;
  /** Picture of a video before it plays. */
  posterImage?: string;
}

export interface ImageVideoCarouselProps
  extends Pick<VideoPlayerOptions, 'navigation' | 'onChangeOrientation'> {
  data?: readonly MediaRecord[];
  /** Called on a press of a picture. */
  handleItemSelect?: (address: string) => void;
  /** The page to go to. */
  currentIndex?: number;
}

/** Pictures and videos of a product, one to a page. A video stops when its page is left. */
export function ImageVideoCarousel({
  data = [],
  handleItemSelect,
  currentIndex,
  ...film
}: ImageVideoCarouselProps) {
  const [page, setPage] = useState(0);
  /** For each page: how often the carousel has come to rest at another one. */
  const [leaves, setLeaves] = useState<readonly number[]>([]);
  const wanted = currentIndex !== undefined && data[currentIndex] ? currentIndex : page;
  const goOn = (next: number) => {
    // Quick presses on the dots pass pages at which it never rests, and whose video may play.
    setLeaves(data.map((_, index) => (leaves[index] ?? 0) + (index === next ? 0 : 1)));
    setPage(next);
  };
  return (
    <Carousel
      data={data}
      firstItem={wanted}
      onSnapToItem={goOn}
      activeDotStyle={styles.activeDot}
      inactiveDotStyle={styles.dot}
      inactiveDotOpacity={1}
      inactiveDotScale={1}
      carouselItem={({ item: { url, mimetype, posterImage }, index }) => (
        <View style={styles.page} testID={`carousel-item-view-${index}`}>
          {mimetype?.startsWith('image/') ? (
            <TouchableImage
              imagePath={url}
              resizeMode="contain"
              onPress={handleItemSelect && url ? () => handleItemSelect(url) : undefined}
              accessibilityLabel={`${index + 1} / ${data.length}`}
              style={styles.picture}
              testID={`carousel-image-${index}`}
            />
          ) : (
            <VideoPlayer
              {...film}
              // Another key is another player, which begins with its poster.
              key={leaves[index] ?? 0}
              source={url}
              poster={posterImage}
              resetVideo
              testID={`carousel-video-${index}`}
            />
          )}
        </View>
      )}
    />
  );
}

const dot = {
  width: widthPercent(2),
  height: widthPercent(2),
  marginHorizontal: widthPercent(1),
  borderRadius: widthPercent(1),
};

const styles = StyleSheet.create({
  page: { height: widthPercent(70), overflow: 'hidden' },
  picture: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  dot: { ...dot, backgroundColor: COLOR.DISABLED_GREY },
  activeDot: { ...dot, width: widthPercent(6), backgroundColor: COLOR.PRIMARY_BLUE },
});
