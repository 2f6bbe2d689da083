import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { getRemoteFlags } from '#/api/remote-flags';
import { color } from '#/components/theme/colors';
import { NotoSans, SourceSansProSemiBold } from '#/components/theme/fonts';
import { TOAST_TYPE } from '#/components/theme/ui-constants';
import { type ToastName, ToastType } from '#/constants';
import type { ToastBannerProps, ToastInput } from '#/hooks/ui/toast-host';
import { appImages } from '#/resources/icons/app-images';
import { square, widthPercent } from '#/utils/viewport';
import { ToastBanner } from './ToastBanner';

interface RendererInput {
  isVisible: boolean;
  props: ToastInput;
}

export type ToastRenderer = (input: RendererInput) => ReactNode;

interface Preset extends ToastBannerProps {
  // Names of the default texts, used unless the toast is shown with its own.
  titleName?: keyof ToastInput['translate'];
  messageName?: keyof ToastInput['translate'];
}

/** Returns a renderer for a preset. The toast's own parameters take precedence over the preset. */
function banner(preset: Preset | ((props: ToastInput) => Preset)): ToastRenderer {
  return ({ isVisible, props }) => {
    const { titleName, messageName, ...bannerProps } =
      typeof preset === 'function' ? preset(props) : preset;
    const { translate, ...custom } = props;
    return (
      <ToastBanner
        isVisible={isVisible}
        title={titleName && translate[titleName]}
        message={messageName && translate[messageName]}
        {...bannerProps}
        {...custom}
      />
    );
  };
}

/** Colours of a toast: its fill, the lower edge with the progress bar, and the bar's track. */
function palette(
  backgroundColor: string,
  borderBottomColor?: string,
  borderBackgroundColor?: string,
) {
  return { backgroundColor, borderBottomColor, borderBackgroundColor };
}

const green = palette(color._DEFFEB, color._007B2F);
const greenWithLightTrack = palette(color._DEFFEB, color._007B2F, color._7CFFAE);
const greenWithLightEdge = palette(color._DEFFEB, color._7CFFAE);
const amber = palette(color._FFF2D9, color._FFAD0F);
const red = palette(color._FCEBEA, color._B22217, color._F4AFAA);
const blue = palette(color._f2f8fd, color._Tints_Blue1, color._cce3f8);

const tick = { leftIcon: 'checkmark-circle-outline' };
const warning = { leftIcon: 'warning-outline' };

const styles = StyleSheet.create({
  largeSlot: square(widthPercent(10)),
  largeIcon: { fontSize: widthPercent(6) },
  /** Icon colours for toasts whose border or background colour is too light for an icon. */
  darkIcon: { color: color._007B2F },
  darkerAmber: { color: color._Tangerine_Orange },
  errorLeftIconStyle: { ...square(24), fontSize: 24 },
  creditonHoldIconStyle: {
    width: widthPercent(6),
    height: widthPercent(7),
    marginStart: widthPercent(1),
  },
  strongMessage: { fontFamily: SourceSansProSemiBold, color: color._171717 },
  plainCross: { width: widthPercent(9), height: widthPercent(12), padding: 0 },
  raisedCross: { top: -widthPercent(2), end: -widthPercent(2) },
});

const largeTick = {
  ...tick,
  iconContainerStyle: styles.largeSlot,
  leftIconStyle: [styles.largeIcon, styles.darkIcon],
};
const failure = {
  leftIcon: 'close-circle-outline',
  leftIconStyle: styles.errorLeftIconStyle,
  ...red,
};
const amberWarning = { ...warning, leftIconStyle: styles.darkerAmber };

/** The new design shows only titles, so there the message of these two toasts becomes the title. */
function onlyMessage(message: string | undefined, preset: Preset): Preset {
  const isNew = getRemoteFlags().isNewDesignEnabled;
  return { ...preset, message, ...(isNew && { title: message, type: TOAST_TYPE.SUCCESS }) };
}

/** The three messages about something turned off are the same text, which names no channel. */
const notificationSettings = {
  [ToastType.SMS_NOTIFICATIONS_ON]: banner({
    titleName: 'smsNotificationOn',
    type: TOAST_TYPE.INFO,
    ...tick,
    ...green,
  }),
  [ToastType.SMS_NOTIFICATIONS_OFF]: banner({
    titleName: 'smsNotificationOff',
    messageName: 'smsNotificationOffMessage',
    ...tick,
    ...green,
  }),
  [ToastType.PUSH_NOTIFICATIONS_ON]: banner({
    titleName: 'pushNotificationOn',
    type: TOAST_TYPE.INFO,
    ...tick,
    ...green,
  }),
  [ToastType.PUSH_NOTIFICATIONS_OFF]: banner({
    titleName: 'pushNotificationOff',
    messageName: 'smsNotificationOffMessage',
    ...tick,
    ...green,
  }),
  [ToastType.EMAIL_NOTIFICATIONS_ON]: banner({
    titleName: 'emailNotificationOn',
    type: TOAST_TYPE.INFO,
    ...tick,
    ...green,
  }),
  [ToastType.EMAIL_NOTIFICATIONS_OFF]: banner({
    titleName: 'emailNotificationOff',
    messageName: 'smsNotificationOffMessage',
    ...tick,
    ...green,
  }),
};

/** The default look and texts of each type of toast. */
export const toastConfig: Record<ToastName, ToastRenderer> = {
  ...notificationSettings,
  [ToastType.BASKETEXPIRE]: banner({
    titleName: 'basketExpireToastTitle',
    messageName: 'basketExpireToastMessage',
    ...amberWarning,
    ...amber,
  }),
  // Always shown with a title of its own, which says what the store gets.
  [ToastType.PROMOTIONTOAST]: banner({
    titleName: 'promotionToastMessage',
    messageName: 'promotionToastMessage',
    ...tick,
    ...green,
  }),
  [ToastType.LAYEREDPROMOTION]: banner({ titleName: 'promotionToastMessage', ...tick, ...green }),
  [ToastType.ALL_PRODUCTS_PROMOTION_BANNER]: banner({
    titleName: 'promotionToastMessage',
    type: TOAST_TYPE.SUCCESS,
    ...tick,
    ...green,
  }),
  [ToastType.REDEEMED_TREVALO_PRODUCT_REMOVED]: banner({
    titleName: 'removeReedemedTrevaloProductTitle',
    messageName: 'removeReedemedTrevaloProductDescription',
    type: ToastType.REDEEMED_TREVALO_PRODUCT_REMOVED,
    ...amberWarning,
    ...palette(color._FFEBC6, color._FFAD0F),
  }),
  [ToastType.GAME_ZERO_FAIL]: banner({
    titleName: 'activity_games_Sorry_bad_luck',
    messageName: 'activity_games_You_can_play_again',
    ...amberWarning,
    ...amber,
  }),
  [ToastType.GAME_QUIZ_FAIL]: banner({
    titleName: 'activity_games_Wrong_answer',
    messageName: 'activity_games_So_Close_sorry',
    leftIcon: 'close-circle-outline',
    ...palette(color._FCEBEA, color._B22217),
  }),
  [ToastType.PRODUCT_ALREADY_PRESENT]: banner({
    titleName: 'productAlreadyPresentTitle',
    messageName: 'productAlreadyPresentMessage',
    leftIconResource: appImages.circleInfoIcon,
    ...blue,
  }),
  [ToastType.NEWDELIVERYDATE]: banner({
    titleName: 'OrderHistory_delivery_date_update_tag',
    leftIconResource: appImages.circleInfoIcon,
    ...blue,
  }),
  [ToastType.TERMSANDCONDITION]: banner({
    titleName: 'termsAndCondition',
    messageName: 'termsAndConditionToastMessage',
    ...largeTick,
    ...greenWithLightEdge,
  }),
  [ToastType.DATAPRIVACYPOLICY]: banner({
    titleName: 'dataPrivacyPolicy',
    messageName: 'termsAndConditionToastMessage',
    ...largeTick,
    ...greenWithLightEdge,
  }),
  [ToastType.TERMSANDPRIVACYPOLICYBOTH]: banner({
    titleName: 'termsAndDataPrivcacyBoth',
    messageName: 'termsAndConditionToastMessage',
    ...largeTick,
    ...greenWithLightEdge,
  }),
  [ToastType.BENEFICIARYPHONENUMBERREMOVED]: banner(({ beneficiaryMessage, onUndoBtnPress }) =>
    onlyMessage(beneficiaryMessage, {
      checkIcon: <appImages.CheckCircleOutLine width={24} height={24} />,
      crossIcon: <appImages.CancelIconBlack width={18} height={18} />,
      undoBtn: true,
      undoBtnOnPress: onUndoBtnPress,
      textMessageStyle: styles.strongMessage,
      ...palette(color._backgroundSuccess, color._007B2F, color._7CFFAE),
    }),
  ),
  [ToastType.CREDIT_BLOCK_ERROR]: banner(({ translate, onReviewCreditPress }) => ({
    titleName: 'Credit_Block_Toast_Message',
    showButton: true,
    buttonTitle: translate.Credit_Block_Toast_Button_Title,
    showButtonOnPress: onReviewCreditPress,
    ...warning,
    ...red,
  })),
  [ToastType.CREDIT_ONHOLD_ERROR]: banner({
    titleName: 'Credit_Block_Toast_Message',
    type: TOAST_TYPE.ERROR,
    iconContainerStyle: styles.creditonHoldIconStyle,
    ...warning,
    ...red,
  }),
  [ToastType.ERROR]: banner(failure),
  [ToastType.API_401_ERROR]: banner(({ errorMsg }) => ({
    title: errorMsg,
    type: TOAST_TYPE.ERROR,
    // The toast stays until it is closed: there is no time to show.
    hideProgressbar: true,
    ...failure,
  })),
  [ToastType.OFFER_ERROR]: banner({
    titleName: 'offers_error_toast_title',
    messageName: 'offers_error_toast_message',
    type: ToastType.ERROR,
    ...failure,
  }),
  [ToastType.SALES_BLOCK_ERROR]: banner(({ toastType }) => ({
    type: toastType,
    ...warning,
    leftIconStyle: styles.errorLeftIconStyle,
    ...red,
  })),
  [ToastType.ORDER_PROGRESS_ERROR]: banner(failure),
  [ToastType.ORDER_INVOICE_BLOCK]: banner({
    titleName: 'Credit_Overdue_Message',
    type: TOAST_TYPE.ERROR,
    ...warning,
    ...red,
  }),
  [ToastType.CREDIT_USAGE_ALERT]: banner(
    ({ toastType, notifyIcon = 'warning-outline', bgColor, fillColor, fillBg }) => ({
      type: toastType,
      leftIcon: notifyIcon,
      leftIconStyle: styles.errorLeftIconStyle,
      toastCrossButtonStyle: styles.raisedCross,
      ...palette(bgColor ?? color._FCEBEA, fillColor ?? color._B22217, fillBg ?? color._F4AFAA),
    }),
  ),
  [ToastType.CREDIT_OVERDUE]: banner(({ toastType }) => ({
    titleName: 'Credit_Overdue_Message',
    type: toastType,
    ...amberWarning,
    ...palette(color._FFF2D9, color._ED8B00),
  })),
  [ToastType.ADD_STORE_SUCCESS]: banner(({ translate }) =>
    onlyMessage(translate.addStore_success, {
      textMessageStyle: styles.strongMessage,
      ...largeTick,
      ...greenWithLightEdge,
    }),
  ),
  [ToastType.PROMOTIONPOINTSTOAST]: banner({
    titleName: 'pointsPromotionToastTitle',
    ...largeTick,
    ...greenWithLightTrack,
  }),
  [ToastType.SUGGESTED_PRODUCTS_ADDED]: banner({
    type: TOAST_TYPE.SUCCESS,
    ...tick,
    ...green,
  }),
  [ToastType.NBA_TASKS_COMPLETETION]: banner({
    leftIcon: 'checkmark-circle',
    iconContainerStyle: styles.largeSlot,
    leftIconStyle: [styles.largeIcon, { color: color._WHITE }],
    textTitleStyle: { fontFamily: NotoSans, fontSize: 14, color: color._WHITE },
    isRightIcon: false,
    hideProgressbar: true,
    ...palette(color._009639),
  }),
  [ToastType.CHANGE_PASSWORD_SUCCESS]: banner({
    titleName: 'change_password_success',
    type: TOAST_TYPE.SUCCESS,
    ...tick,
    ...green,
  }),
  [ToastType.ACCOUNT_CHANGES_SUCCESS]: banner({
    titleName: 'change_account_success',
    type: TOAST_TYPE.SUCCESS,
    crossIconCheckMark: styles.plainCross,
    toastCrossButtonStyle: styles.raisedCross,
  }),
  [ToastType.STORE_PICTURE_CHANGES_SUCCESS]: banner({
    titleName: 'Store_store_picture_updated_message',
    type: TOAST_TYPE.SUCCESS,
    crossIconCheckMark: styles.plainCross,
  }),
};

/** Toasts of the sheet in which the notification settings are changed. */
export const ToastModalConfig = notificationSettings;
