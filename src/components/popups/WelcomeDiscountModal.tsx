import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { color } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { useFeatureFlagHook, useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useAppImage } from '#/hooks/app/use-app-image';
import { modalViews, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { isWelcomed, markWelcomed } from '#/hooks/stores/welcome-mark';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId, selectWelcomePercent } from '#/state/selectors';
import { isLoginPopUpFlowExecutedAction } from '#/state/user/actions';
import { getMessageFromTemplate } from '#/utils/texts';
import { NavigationModalWrapper } from './NavigationModalWrapper';

/**
 * Returns whether to announce the discount on the store's first order: once per store while the app
 * runs.
 */
function useWelcomeDiscountModal() {
  const { dispatch } = useReduxApi();
  const { Registration_SurveyPrompt } = useFeatureFlagHook();
  const percent = useAppSelector(selectWelcomePercent) ?? 0;
  const storeId = useAppSelector(selectStoreId);
  const surveyCompleted = useAppSelector((state) => state.store.currentStore?.surveyCompleted);
  const [isWelcomeDiscount, setWelcomeDiscount] = useState(false);
  const isDue = percent > 0 && (!Registration_SurveyPrompt || surveyCompleted === true);

  const announce = useEffectEvent(() => {
    setWelcomeDiscount(true);
    markWelcomed(storeId);
  });
  useEffect(() => {
    if (isDue && !isWelcomed(storeId)) announce();
  }, [isDue, storeId]);

  return {
    isWelcomeDiscount,
    percent,
    onCloseWelcomeDiscount: () => {
      setWelcomeDiscount(false);
      dispatch(isLoginPopUpFlowExecutedAction(true));
    },
  };
}

interface WelcomeDiscountModalProps {
  /** True while another pop-up is still open. */
  isWaiting?: boolean;
  continueBtnText?: string;
}

/** Announces the discount on the store's first order. */
export function WelcomeDiscountModal({ isWaiting, continueBtnText }: WelcomeDiscountModalProps) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { RedirectToView } = useNavigate();
  const { isWelcomeDiscount, percent, onCloseWelcomeDiscount } = useWelcomeDiscountModal();

  const title = Translate.Welcome_discount_gift;
  const discount = `${percent}${Translate.Welcome_discount_txt}`;
  const message = getMessageFromTemplate(Translate.Welcome_discount_place_your_first_order_msg, {
    discount: percent,
  });
  const openHome = () => RedirectToView(views.home);
  const openCatalogue = () => RedirectToView(views.order);
  const modalProps = isNewDesignEnabled
    ? {
        messageText: `${title}\n${discount}`,
        secondryMessageText: message,
        confirmationText: continueBtnText ?? Translate.RewardOrderSummary_continue,
      }
    : {
        headerText: `${title}\n`,
        decoratedTitle: discount,
        decoratedTitleStyle: styles.discount,
        messageText: message,
        confirmationText: Translate.RewardOrderSummary_continue,
        buttonWithRightArrow: true,
      };

  return (
    <NavigationModalWrapper
      {...modalProps}
      visible={isWelcomeDiscount && !isWaiting}
      // If the button has a text of its own, the pop-up opens after a press on the previous one.
      opensByItself={continueBtnText === undefined}
      routeName={modalViews.welcomeDiscountModalPopup}
      uniqueModalId={modalViews.welcomeDiscountModalPopup}
      imgSourceUrl={getAppImagesById(AppImagesId.WelcomeDiscountImage)}
      onConfirm={() => {
        if (isNewDesignEnabled) openHome();
        else openCatalogue();
        onCloseWelcomeDiscount();
      }}
      onCloseModal={onCloseWelcomeDiscount}
      testID="vw_confirmationModal_Popup_WelcomeDiscountModal"
    />
  );
}

const styles = StyleSheet.create({
  discount: { color: color._FFE14A },
});
