import { useEffect, useEffectEvent, useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { RewardProductsCatalogueCard } from '#/components/loyalty/RewardProductsCatalogueCard';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import { BasketRewardsAvailableCard } from '#/screens/basket/BasketRewardsAvailableCard';
import { AnnoucementClubModel } from '#/screens/home/AnnoucementClubModel';
import { CodeBox } from '#/screens/rewards/CodeBox';
import { NewPointsCard, type PointsMovement } from '#/screens/rewards/points-history/NewPointsCard';
import { TargetRedeemLearning } from '#/screens/targets/TargetRedeemLearning';
import type { RedeemedReward } from '#/types/rewards';
import { Sample } from './Sample';

const voucher: RedeemedReward = {
  id: 'cola',
  isRewardProduct: true,
  rewardType: 'product',
  routeTypeId: '1',
  displayName: { en: 'Brelta Cola, 1.5 L x 6', ar: 'بريلتا كولا، 1.5 لتر × 6' },
  rewardExpirationDate: '2031-03-31',
  quantity: 2,
};
const vouchers: RedeemedReward[] = [
  voucher,
  {
    ...voucher,
    id: 'lemonade',
    displayName: 'Old Pier Traditional Cloudy Lemonade with Pink Grapefruit and Elderflower',
    routeTypeId: '2',
  },
  { ...voucher, id: 'crisps', displayName: 'Kettle Crisps', outStock: true, quantity: 1 },
];

const product = { id: 301, routeTypeId: '1', netPriceValue: 14.4 };

const lesson = {
  title: { en: 'How to get your points' },
  images: [
    { imageText: { en: 'Open the target and join it.' } },
    {
      imageText: {
        en: 'Order what it asks for, on your own or with your sales rep, before the month is over.',
      },
    },
    { imageText: { en: 'Your points arrive with the delivery.' } },
  ],
};

const movements: PointsMovement[] = [
  { pointStatus: 'earned', title: 'Order 4711', points: 1250 },
  { pointStatus: 'redeemed', description: 'A voucher for the cinema', points: -500 },
  { title: 'Points that nobody has used within a whole year and a day', points: 0 },
];

export function LoyaltyPage() {
  const { Translate: translate } = useTranslate();
  const config = useProductSettings();
  const { pointFormat } = useCurrencyFormatter();
  const { handleQuantityChange } = useProductCounter();
  const [isNewsOpen, setNewsOpen] = useState(false);
  const [isLessonOpen, setLessonOpen] = useState(true);
  const fill = useEffectEvent(() =>
    handleQuantityChange({ id: product.id, item: product, quantity: 1 }),
  );
  useEffect(() => fill(), []);
  return (
    <>
      <Sample name="BasketRewardsAvailableCard">
        <BasketRewardsAvailableCard
          rewardProducts={vouchers}
          testID="gallery"
          {...{ config, translate }}
        />
      </Sample>
      <Sample name="RewardProductsCatalogueCard: usual, for another order, sold out, in the basket">
        {vouchers.map((data) => (
          <RewardProductsCatalogueCard
            key={data.id}
            data={data}
            testID={data.id}
            {...{ config, translate }}
          />
        ))}
        <RewardProductsCatalogueCard
          data={voucher}
          isBasketCard
          testID="basket"
          {...{ config, translate }}
        />
      </Sample>
      <Sample name="CodeBox">
        <CodeBox code="Y288-BHU8-G2UV" />
      </Sample>
      <Sample name="TargetRedeemLearning">
        <TargetRedeemLearning
          targetData={lesson}
          languageCode="en"
          isExpanded={isLessonOpen}
          onDismissClick={() => setLessonOpen(!isLessonOpen)}
          onLearnMoreClick={() => {}}
          translate={translate}
        />
      </Sample>
      <Sample name="NewPointsCard">
        {movements.map((data) => (
          <NewPointsCard
            key={data.points}
            data={{ date: '31/07/2026', time: '14:05', ...data }}
            pointsLabel={translate.Order_Content_Pts}
            pointFormat={pointFormat}
          />
        ))}
      </Sample>
      <Sample name="AnnoucementClubModel">
        <Button title="Read the club's news" onPress={() => setNewsOpen(true)} />
        <AnnoucementClubModel
          modalVisible={isNewsOpen}
          setModalVisible={() => setNewsOpen(false)}
          imagePath="/nowhere.png"
        />
      </Sample>
    </>
  );
}
