import { ClubLoyaltyCard } from '#/components/loyalty/ClubLoyaltyCard';
import { CustomCrownTierIcon } from '#/components/loyalty/CustomCrownTierIcon';
import { RewardPointCard } from '#/components/loyalty/RewardPointCard';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { PointsCard } from '#/screens/rewards/points-history/PointsCard';
import { TargetsRewardBreakDownPoints } from '#/screens/rewards/points-history/TargetsRewardBreakDownPoints';
import { StorePoints } from '#/screens/stores/profile/StorePoints';
import { generateTierColors } from '#/utils/tier-colors';
import { Sample } from './Sample';

const movements = [
  { title: 'Products ordered', subtitle: '#4711', points: 1250 },
  { title: 'Points that nobody has used within a whole year and a day', points: -500 },
];

const press = () => {};

export function PointsPage() {
  const { Translate } = useTranslate();
  const { pointFormat } = useCurrencyFormatter();
  return (
    <>
      <Sample name="PointsCard">
        {movements.map((data) => (
          <PointsCard
            key={data.points}
            data={{ date: '31/07/2026', ...data }}
            pointsLabel={Translate.Order_Content_Pts}
            pointFormat={pointFormat}
          />
        ))}
      </Sample>
      <Sample name="StorePoints">
        <StorePoints points={pointFormat(2460)} />
      </Sample>
      <Sample name="RewardPointCard: with a hint, without points">
        <RewardPointCard
          totalRewardPoints={2460}
          pointFormat={pointFormat}
          showEarnPointsHint={views.target}
          buttonTitle={Translate.HomeView_tradePointsText}
        />
        <RewardPointCard
          totalRewardPoints={0}
          pointFormat={pointFormat}
          hideTradePointsBtn
          subTitle={Translate.RewardPointsCard_zeroPoints_ctaButton_title}
        />
      </Sample>
      <Sample name="TargetsRewardBreakDownPoints: with other stores">
        <TargetsRewardBreakDownPoints
          totalRewardPoints={2460}
          pointFormat={pointFormat}
          handleTradeForRewards={press}
          handleTransferYourPoints={press}
          handleLearnHowToEarnPoints={press}
          isMultiStore
          isTransferYourPoints
        />
      </Sample>
      <Sample name="ClubLoyaltyCard">
        <ClubLoyaltyCard totalRewardPoints={2460} />
      </Sample>
      <Sample name="CustomCrownTierIcon">
        {['#FFDFB2', '#2E7D32'].map((color) => {
          const { inner, outer, stroke } = generateTierColors(color);
          return (
            <CustomCrownTierIcon
              key={color}
              width={60}
              height={60}
              fillOuter={outer}
              fillInner={inner}
              stroke={stroke}
            />
          );
        })}
      </Sample>
    </>
  );
}
