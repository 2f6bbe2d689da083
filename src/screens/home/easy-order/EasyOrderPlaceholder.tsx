import { StyleSheet, View } from 'react-native';
import { Shimmer } from '#/design-system/components/skeleton/Shimmer';
import { widthPercent } from '#/utils/viewport';
import { cardWidth, sectionHeight } from './sizes';

/** Placeholder with the shape and height of the section, so that the content below doesn't jump. */
export function EasyOrderPlaceholder() {
  return (
    <View style={styles.container} testID="vw_easy_order_place">
      <Shimmer width={widthPercent(40)} height={widthPercent(6)} radius={4} />
      <View style={styles.cards}>
        {['first', 'second'].map((card) => (
          <View key={card} style={styles.card}>
            <Shimmer width={cardWidth} height={widthPercent(108)} radius={widthPercent(4)} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    overflow: 'hidden',
    gap: widthPercent(4),
    height: sectionHeight,
    paddingTop: widthPercent(5),
    paddingHorizontal: widthPercent(4),
  },
  cards: { flexDirection: 'row', gap: widthPercent(4) },
  card: { flexShrink: 0 },
});
