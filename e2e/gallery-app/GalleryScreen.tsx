import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { SafeView } from '#/components/layout/SafeView';
import { ScrollView } from '#/components/layout/ScrollView';
import { galleryPages } from './gallery-pages';

/** Every component in all its states. For development builds. */
export function GalleryScreen({ firstPage = 0 }: { firstPage?: number }) {
  const [index, setIndex] = useState(firstPage);
  const Page = galleryPages[index]?.Page;
  return (
    <SafeView>
      <ScrollView horizontal role="tablist" style={styles.menu} contentContainerStyle={styles.tabs}>
        {galleryPages.map(({ title }, position) => (
          <TouchableWrapper
            key={title}
            role="tab"
            aria-selected={position === index}
            onPress={() => setIndex(position)}
            style={[styles.tab, position === index && styles.selected]}
          >
            <Text>{title}</Text>
          </TouchableWrapper>
        ))}
      </ScrollView>
      <ScrollView key={index}>
        <View style={styles.page}>{Page && <Page />}</View>
      </ScrollView>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  menu: { flexGrow: 0 },
  tabs: { gap: 8, padding: 8 },
  tab: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 8 },
  selected: { backgroundColor: '#E5F1FB' },
  page: { paddingHorizontal: 16, paddingBottom: 48 },
});
