import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { getThumbnailImageFromArray } from '#/utils/lists';

export function useOffer(id?: number) {
  const { getLocaleValue } = useLanguage();
  const { OffersViewTranslation: texts } = useTranslate();
  const offer = useAppSelector(({ reward }) =>
    reward.loyaltyRewards.find((candidate) => candidate.id === id),
  );
  const hasCode = offer?.isCouponBasedLoyaltyReward === true;
  const action = hasCode ? texts.Offers_View_My_Code : texts.Offers_Apply_Now;
  return {
    offer,
    /** True if the offer has a code; other offers link to a page. */
    hasCode,
    code: offer?.loyaltyCoupon,
    title: getLocaleValue(offer?.title),
    description: getLocaleValue(offer?.shortDescription),
    picture: getThumbnailImageFromArray(offer?.thumbnailImage),
    /** Text of the button; undefined once the user has the code. */
    actionTitle: offer?.loyaltyCoupon ? undefined : action,
  };
}
