import { StyleSheet, View } from 'react-native';
import { PagingFlatList } from '#/components/common/PagingFlatList';
import { SafeView, Text } from '#/components/kit';
import { FastImage } from '#/components/kit/FastImage';
import { QuantityFrame } from '#/components/shared/QuantityFrame';

const colours = ['#DA291C', '#005CBC', '#FFB72D', '#117D9F'];
const pictures = colours.map((colour) => {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" rx="12" fill="${colour}"/></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
});

interface Row {
  name: string;
  picture?: string;
  /** Rows differ in height, as products with long names do. */
  note: string;
}

const rows: Row[] = Array.from({ length: 5000 }, (_, index) => ({
  name: `Product ${index + 1}`,
  picture: pictures[index % pictures.length],
  note: 'Two cases for the price of one until Friday. '.repeat((index % 3) + 1),
}));

function ProductRow({ name, picture, note }: Row) {
  return (
    <View style={styles.row} testID="row">
      <FastImage imagePath={picture} imageWrapperStyle={styles.picture} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text>{note}</Text>
        <QuantityFrame quantity={12} />
      </View>
    </View>
  );
}

/** As many rows as a big catalogue has. */
export function LongList() {
  return (
    <SafeView style={styles.screen}>
      <PagingFlatList
        data={rows}
        keyExtractor={({ name }) => name}
        renderItem={({ item }) => <ProductRow {...item} />}
        scrollToTop={{ enabled: true }}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#FFFFFF' },
  row: { flexDirection: 'row', gap: 12, padding: 12 },
  picture: { width: 72, height: 72 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 18 },
});
