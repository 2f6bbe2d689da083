import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '#/components/display/ItemSeparator';
import { Text } from '#/components/display/Text';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { HeaderSearchBar } from '#/components/inputs/HeaderSearchBar';
import { ScrollView } from '#/components/layout/ScrollView';
import { CarouselCard } from '#/components/lists/CarouselCard';
import { CountDisplayCard } from '#/components/lists/CountDisplayCard';
import { Carousel } from '#/components/lists/carousel/Carousel';
import { PagingFlatList } from '#/components/lists/PagingFlatList';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/viewport';
import { Sample } from './Sample';

const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
const products = Array.from({ length: 2000 }, (_, index) => `Product ${index + 1}`);

const renderDay = ({ item }: { item: string }) => (
  <View style={styles.slide}>
    <Text style={styles.slideText}>{item}</Text>
  </View>
);

/** The carousel's arrows cover the lower edge of this slide. */
const renderTallDay = ({ item }: { item: string }) => (
  <View style={[styles.slide, styles.tallSlide]}>
    <Text style={styles.slideText}>{item}</Text>
  </View>
);

export function ListsPage() {
  const pageWidth = widthPercent(100) - 32;
  const [text, setText] = useState('');
  const [isUsed, setUsed] = useState(false);
  return (
    <>
      <Sample name="HeaderSearchBar">
        <HeaderSearchBar
          inputVal={text}
          setInputVal={setText}
          clicked={isUsed}
          setClicked={setUsed}
          isShowAutoFocus={false}
        />
      </Sample>
      <Sample name="Carousel: one at a time, without an end">
        <Carousel
          type={Carousel.Types.CIRCULAR_FLAT_LIST_TYPE}
          data={days}
          carouselItem={renderDay}
        />
      </Sample>
      <Sample name="Carousel: centred, moves by itself">
        <Carousel
          data={days}
          carouselItem={renderDay}
          loop
          autoplay
          autoplayInterval={3000}
          activeSlideAlignment={Carousel.CONSTANTS.CENTER}
          inactiveSlideScale={0.9}
          inactiveSlideOpacity={0.6}
          widths={{ sliderWidth: pageWidth, itemWidth: 260 }}
        />
      </Sample>
      <Sample name="Carousel: from the start, with arrows">
        <Carousel
          data={days}
          carouselItem={renderTallDay}
          isNavigationIcons
          isPagination={false}
          widths={{ sliderWidth: pageWidth, itemWidth: 200 }}
        />
      </Sample>
      <Sample name="CarouselCard">
        <ScrollView horizontal tabIndex={0} contentContainerStyle={styles.cards}>
          <CarouselCard
            source={appImages.racksBeveragesImg}
            rewardType="digital pre-order"
            tagTitle="2 for 1"
            cardStyle={styles.card}
          >
            <Text style={styles.cardText}>All cold drinks until Friday</Text>
          </CarouselCard>
          <CarouselCard
            source={appImages.racksSnacksImg}
            rewardType="Bonus Product"
            tagTitle="+ 50 points"
            isBxGyPoints
            cardStyle={styles.card}
          >
            <Text style={styles.cardText}>For five bags of crisps</Text>
          </CarouselCard>
          <CarouselCard cardStyle={styles.card}>
            <Text style={styles.cardText}>Without a picture</Text>
          </CarouselCard>
        </ScrollView>
      </Sample>
      <Sample name="PagingFlatList with CountDisplayCard">
        <CountDisplayCard count={products.length} resultText="products" />
        <View style={styles.list}>
          <PagingFlatList
            tabIndex={0}
            data={products}
            renderItem={({ item }) => <Text style={styles.row}>{item}</Text>}
            ItemSeparatorComponent={ItemSeparator}
            scrollToTop={{ enabled: true, style: { bottom: 16 } }}
          />
        </View>
      </Sample>
      <Sample name="EmptyResult">
        <EmptyResult
          imagePath={appImages.EmptySearchGlass}
          noResultTitle="Nothing found"
          noResultSubTitle="Try another word or browse the catalogue."
          showButton
          buttonTitle="Browse products"
        />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  slide: {
    height: 120,
    marginHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#E5F1FB',
  },
  tallSlide: { height: 180, paddingBottom: 60 },
  slideText: { fontSize: 24 },
  cards: { gap: 16, padding: 8 },
  card: { width: 200 },
  cardText: { marginTop: 28, padding: 12, fontSize: 16 },
  list: { height: 260 },
  row: { padding: 12 },
});
