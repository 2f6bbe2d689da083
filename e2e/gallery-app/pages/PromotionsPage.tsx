import { useState } from 'react';
import { Text } from '#/components/display/Text';
import { AnnouncementsCard } from '#/components/products/promotions/AnnouncementsCard';
import { PromotionCarouselCard } from '#/components/products/promotions/PromotionCarouselCard';
import { ProductPromotionCarouselCard } from '#/screens/catalogue/product/ProductPromotionCarouselCard';
import type { RecordId } from '#/types/common';
import type { PromotionContentEntry } from '#/types/promotions';
import { Sample } from './Sample';

const draw = (fill: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="90"><rect width="160" height="90" fill="${fill}"/><circle cx="80" cy="45" r="28" fill="#FFFFFF"/></svg>`,
  )}`;

const promotions: PromotionContentEntry[] = [
  {
    id: 'plain',
    promotionID: 1,
    title: { en: '5 + 1 free' },
    excerpt: { en: 'Crisps' },
    content: { en: 'Order 5 cases and get one more for free.' },
    images: [{ image: draw('#FFB72D'), imageText: { en: 'While stocks last' } }],
  },
  {
    id: 'coloured',
    promotionID: 2,
    title: { en: 'Up to 15% off everything that is salty' },
    excerpt: { en: 'Crisps, nuts and everything else that is salty, sweet or both at once' },
    contentWithTags: { en: '<p>The more you order, the <strong>more you save</strong>.</p>' },
    parameters: [
      { key: 'background-color', value: '#3B2A6B' },
      { key: 'textColor', value: '#FFFFFF' },
      { key: 'subTitleColor', value: '#FFFFFF' },
    ],
    images: [{ image: draw('#117D9F') }],
  },
  { id: 'bare', promotionID: 3, title: { en: 'Without a picture' } },
];

const news = [
  {
    id: 'video',
    title: { en: 'New cooler doors' },
    excerpt: { en: 'How to fill them' },
    content: { en: 'Three minutes that save you an hour each week.' },
    videos: [{ metaData: { posterImage: draw('#005CBC') } }],
  },
  {
    id: 'text',
    title: { en: 'Deliveries over the holidays' },
    content: { en: 'Order one day earlier than usual.' },
    images: [{ image: draw('#DA291C'), imageText: { en: 'From 20 December' } }],
    parameters: [
      { key: 'background', value: '#FFF9DB' },
      { key: 'title_color', value: '#171717' },
      { key: 'description_color', value: '#171717' },
    ],
  },
];

export function PromotionsPage() {
  const [chosen, setChosen] = useState<RecordId>();
  const [read, setRead] = useState('nothing');
  const marked = promotions.map((entry) => ({
    ...entry,
    isPromotionActive: entry.promotionID === chosen,
  }));
  return (
    <>
      <Sample name="PromotionCarouselCard">
        <PromotionCarouselCard
          promotions={marked}
          onPress={(entry) => setChosen(typeof entry === 'object' ? entry.promotionID : entry)}
        />
      </Sample>
      <Sample name="ProductPromotionCarouselCard">
        <ProductPromotionCarouselCard
          promotions={marked}
          onPress={setChosen}
          currentLanguageCode="en"
          activeSlideIndex={Math.max(
            marked.findIndex((entry) => entry.isPromotionActive),
            0,
          )}
        />
      </Sample>
      <Sample name="AnnouncementsCard">
        <AnnouncementsCard
          announcements={news}
          arrowRight
          seeDetails="See details"
          onPress={({ item }) => setRead(item.id)}
          onPressContent={(entry) => setRead(entry?.item.id ?? '')}
        />
        <Text>{`Read: ${read}`}</Text>
      </Sample>
    </>
  );
}
