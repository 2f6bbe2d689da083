import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useCommonReward } from '#/hooks/rewards/use-common-reward';
import { useTranslate } from '#/i18n/use-translate';
import { FloatingBagPopup } from './FloatingBagPopup';
import { RewardBag } from './RewardBag';

interface StoreRewardBagProps {
  visible: boolean;
  onClose: () => void;
  /** Called by the button of the empty bag. */
  onBrowse: () => void;
}

/** The store's bag of rewards, which is the same on all screens. */
export function StoreRewardBag({ visible, onClose, onBrowse }: StoreRewardBagProps) {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { pointFormat } = useCurrencyFormatter();
  const { RedirectToView } = useNavigate();
  const bag = useCommonReward();
  return bag.topUpPaymentConfig.enabled ? (
    <FloatingBagPopup
      visible={visible}
      onClose={onClose}
      translate={Translate}
      cartRewards={bag.cartRewards}
      totalCheckoutPoints={bag.totalCheckoutPoints}
      showValidation={bag.showPointsValidation}
      isPriced={bag.isPriced}
      onCheckout={bag.handleCheckout}
      onBrowseClick={onBrowse}
      handleShowEarnPoints={() => {
        onClose();
        RedirectToView(views.TargetView);
      }}
      config={{ currentLanguageCode }}
    />
  ) : (
    <RewardBag
      visible={visible}
      Translate={Translate}
      onPress={onClose}
      currentLanguageCode={currentLanguageCode}
      onCheckout={bag.handleCheckout}
      pointFormat={pointFormat}
      redirectToAllRewards={onBrowse}
    />
  );
}
