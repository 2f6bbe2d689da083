import { EmptyResult } from '#/components/feedback/EmptyResult';
import { useTranslate } from '#/i18n/use-translate';

interface EmptyTargetsProps {
  /** Address of the picture. */
  imageSource?: string | null;
  /** True if the list is for offers. */
  isOffers?: boolean;
}

export function EmptyTargets({ imageSource, isOffers = false }: EmptyTargetsProps) {
  const { OffersViewTranslation: offers, Translate } = useTranslate();
  const texts = isOffers
    ? {
        noResultTitle: offers.Offers_EmptyTargetsTitle,
        noResultSubTitle: offers.Offers_EmptyTargetsSubtitle_First,
        noResultSubTitle2: offers.Offers_EmptyTargetsSubtitle_Second,
      }
    : {
        noResultTitle: Translate.TargetProgress_target_emptyTargetsTitle,
        noResultSubTitle: Translate.TargetProgress_target_emptyTargetsSubtitle_First,
        noResultSubTitle2: Translate.TargetProgress_target_emptyTargetsSubtitle_Second,
      };
  return <EmptyResult imageSource={imageSource} {...texts} />;
}
