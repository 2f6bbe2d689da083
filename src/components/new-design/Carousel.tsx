import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Carousel as KitCarousel } from '#/components/kit/carousel/Carousel';
import { ButtonIcon } from './ButtonIcon';

interface CarouselProps {
  items?: readonly { key: string | number; content: ReactNode }[];
  itemWidth?: number;
  containerWidth?: number;
  onStepChange?: (index: number) => void;
  showPagination?: boolean;
  showHeader?: boolean;
  /** With a header: puts a plus into it. */
  trailingIcon?: unknown;
  onPressTrailingIcon?: () => void;
  styles?: {
    container?: StyleProp<ViewStyle>;
    headerContainer?: StyleProp<ViewStyle>;
    carousalContainer?: StyleProp<ViewStyle>;
    footerContainer?: StyleProp<ViewStyle>;
  };
  testID?: string;
}

/** Cards side by side, with dots below. */
export function Carousel({
  items = [],
  itemWidth = 250,
  containerWidth = 360,
  onStepChange,
  showPagination = true,
  showHeader = false,
  trailingIcon,
  onPressTrailingIcon,
  styles: own = {},
  testID,
}: CarouselProps) {
  return (
    <View style={[styles.container, own.container, { width: containerWidth }]} testID={testID}>
      {showHeader && (
        <View style={[styles.header, own.headerContainer]}>
          {Boolean(trailingIcon) && (
            <ButtonIcon icon="add" size="medium" type="naked" onPress={onPressTrailingIcon} />
          )}
        </View>
      )}
      <KitCarousel
        data={items}
        carouselItem={({ item }) => <View style={styles.card}>{item.content}</View>}
        widths={{ sliderWidth: containerWidth, itemWidth }}
        onSnapToItem={onStepChange}
        isPagination={showPagination}
        containerStyle={own.carousalContainer}
        paginationStyle={own.footerContainer}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { maxWidth: '100%', borderRadius: 8 },
  header: { flexDirection: 'row', justifyContent: 'flex-end', padding: 16 },
  card: { alignItems: 'center' },
});
