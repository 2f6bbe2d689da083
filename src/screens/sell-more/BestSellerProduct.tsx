import { SellMoreType } from '#/constants';
import { useActivitySellMoreData } from '#/hooks/activities/use-activity-sell-more-data';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { SectionFrame } from './SectionFrame';
import { SectionTracking } from './SectionTracking';
import { useSectionLoad } from './use-section-load';

/** The products that the store should always have. */
export function BestSellerProduct({ isFirst }: { isFirst: boolean }) {
  const { SellMoreViewTranslation } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { getMustHaveProduct } = useActivitySellMoreData();
  const targets = useAppSelector((state) => state.activity.mustHaveProducts.data);
  useSectionLoad('mustHaveProducts', getMustHaveProduct);
  if (!targets?.length) return null;
  return (
    <SectionFrame
      title={SellMoreViewTranslation.sellMoreBestSellerTitle}
      hasWaveAbove={!isFirst}
      top={isFirst ? 4 : 0}
      testID="sell_more_must_haves"
    >
      {targets.map((target) => (
        <SectionTracking
          key={target.id}
          sellMoreType={SellMoreType.MustHaves}
          data={target}
          targetName={getLocaleValue(target.targetName)}
          targetDescription={getLocaleValue(target.targetDescription)}
          onPress={() => RedirectToView(views.heroSkuDetail, { heroSKUData: target })}
          testID={target.id}
        />
      ))}
    </SectionFrame>
  );
}
