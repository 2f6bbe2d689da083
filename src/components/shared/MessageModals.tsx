import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SortingWrapper } from '#/components/filters/SortSheet';
import { Button } from '#/components/kit/Button';
import { OverlayModal } from '#/components/kit/OverlayModal';
import { Text } from '#/components/kit/Text';
import { H6 } from '#/components/kit/Titles';
import { color, theme } from '#/components/kit/theme/colors';
import {
  DomineBold,
  SourceSansProBold,
  SourceSansProRegular,
  SourceSansProSemiBold,
} from '#/components/kit/theme/fonts';
import { ICON } from '#/components/kit/theme/ui-constants';
import { useSpokenWord } from '#/components/kit/use-spoken-word';
import { ButtonIcon } from '#/components/new-design/ButtonIcon';
import { Button as NewButton } from '#/design-system/components/Button';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import type { Picture } from '#/resources/icons/picture';
import { widthPercent } from '#/utils/frame';

export const MessageModalIconKind = { SUCCESS: 'success', WARNING: 'warning' } as const;

const pictures: Partial<Record<string, Picture>> = {
  [MessageModalIconKind.SUCCESS]: appImages.CheckCircleOutLine,
  [MessageModalIconKind.WARNING]: appImages.WarningIcon2,
};

interface MessageProps {
  visible?: boolean;
  title?: string;
  message?: string;
  buttonTitle?: string;
  /** The cross, the back key, and the app going to the background. */
  onCloseModal?: () => void;
}

interface IconMessageProps extends MessageProps {
  icon?: Picture;
  iconColor?: string;
  onButtonPress?: () => void;
  ids: { body: string; icon: string; title: string; message: string; button: string };
}

/** An icon, a title, a message and a button, which closes nothing by itself. */
function IconMessage({
  visible,
  icon: Drawing,
  iconColor = color._DA291C,
  title,
  message,
  buttonTitle,
  onButtonPress,
  onCloseModal,
  ids,
}: IconMessageProps) {
  return (
    <OverlayModal
      visible={visible}
      onCloseModal={onCloseModal}
      closeIconStyle={{ color: color._Neutral_Black }}
      renderBody={() => (
        <View style={styles.body} testID={ids.body}>
          <View style={styles.iconBox} testID={ids.icon}>
            {Drawing && (
              <Drawing width={widthPercent(7.5)} height={widthPercent(7.5)} color={iconColor} />
            )}
          </View>
          <H6 style={styles.title} testID={ids.title}>
            {title}
          </H6>
          <Text style={styles.message} testID={ids.message}>
            {message}
          </Text>
          {buttonTitle && (
            <Button
              title={buttonTitle}
              onPress={() => onButtonPress?.()}
              style={styles.button}
              textStyle={styles.buttonText}
              testID={ids.button}
            />
          )}
        </View>
      )}
    />
  );
}

interface MessageModalProps extends MessageProps {
  /** One of `MessageModalIconKind`; anything else draws no icon. */
  iconKind?: string;
  onButtonPress?: () => void;
}

export function MessageModal({
  iconKind = MessageModalIconKind.SUCCESS,
  buttonTitle = 'OK',
  ...rest
}: MessageModalProps) {
  return (
    <IconMessage
      {...rest}
      icon={pictures[iconKind]}
      iconColor={iconKind === MessageModalIconKind.SUCCESS ? color._success : undefined}
      buttonTitle={buttonTitle}
      ids={{
        body: 'vw_messagemodal_container',
        icon: 'vw_messagemodal_icon',
        title: 'tx_messagemodal_title',
        message: 'tx_messagemodal_message',
        button: 'btn_messagemodal_button',
      }}
    />
  );
}

/** Limits of an order. */
export function MinimumQuantityModal({
  onBrowseProduct,
  ...rest
}: MessageProps & { onBrowseProduct?: () => void }) {
  return (
    <IconMessage
      {...rest}
      icon={appImages.WarningIcon2}
      onButtonPress={onBrowseProduct}
      ids={{
        body: 'minimum_order_overLay',
        icon: 'vw_minimum_quantity_icon',
        title: 'tx_title_Minimum_Oder',
        message: 'tx_info_Minimum_Oder_Text',
        button: 'btn_AddProductBtn',
      }}
    />
  );
}

/** An order stands for the next delivery already. */
export function ToastMessageModal({
  isRouteTypeVanSales = false,
  ...rest
}: Omit<MessageProps, 'buttonTitle'> & { isRouteTypeVanSales?: boolean }) {
  return (
    <IconMessage
      {...rest}
      icon={isRouteTypeVanSales ? appImages.WarningIcon : appImages.circleInfoIcon}
      ids={{
        body: 'minimum_order_overLay',
        icon: 'vw_icon',
        title: 'tx_title_toast_message',
        message: 'tx_info_toast_message',
        button: '',
      }}
    />
  );
}

interface DrawerPopUpProps {
  visible?: boolean;
  title?: string;
  onClose?: () => void;
  children?: ReactNode;
}

/** A drawer at the bottom edge. Everything that leads out of it calls `onClose`. */
export function DrawerPopUp({ visible, title, onClose, children }: DrawerPopUpProps) {
  const { Translate } = useTranslate();
  const closeLabel = useSpokenWord('close');
  const close = () => onClose?.();
  return (
    <SortingWrapper visible={visible} onCloseSortingContainer={close}>
      <View style={styles.drawer} testID="sorting_wrapper_btn_container">
        <View style={styles.grabBar} />
        <View style={styles.drawerHeader}>
          <Text role="heading" style={styles.drawerTitle} testID="sorting_container_title">
            {title}
          </Text>
          <ButtonIcon
            icon={ICON.NAME.CLOSE}
            type={ICON.TYPE.NAKED}
            size={ICON.SIZE.LARGE}
            color={color._0073DA}
            onPress={close}
            accessibilityLabel={closeLabel}
            testID="drawer_popup_close_button"
          />
        </View>
        {children}
        <NewButton
          text={Translate.Ocelis_rewards_targets_continue}
          onPress={close}
          showLeading={false}
          showTrailing={false}
          style={styles.drawerButton}
        />
      </View>
    </SortingWrapper>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: widthPercent(3) },
  iconBox: {
    alignItems: 'center',
    justifyContent: 'center',
    width: widthPercent(16),
    height: widthPercent(16),
    borderRadius: widthPercent(8),
    backgroundColor: color._F2F8FD,
  },
  title: {
    textAlign: 'center',
    fontFamily: DomineBold,
    fontSize: widthPercent(5),
    lineHeight: widthPercent(8),
    letterSpacing: -0.25,
    color: color._0073DA,
  },
  message: {
    textAlign: 'center',
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4.5),
    lineHeight: widthPercent(6.5),
    color: color._Neutral_Black,
  },
  button: {
    marginTop: widthPercent(3),
    borderRadius: widthPercent(10),
    borderWidth: 1,
    borderColor: color._0073DA,
    backgroundColor: theme.SECONDARY_BUTTON_COLOR,
  },
  buttonText: { fontFamily: SourceSansProSemiBold, fontSize: widthPercent(4), color: color._WHITE },
  drawer: {
    gap: widthPercent(2),
    padding: widthPercent(5),
    borderTopLeftRadius: widthPercent(6),
    borderTopRightRadius: widthPercent(6),
    backgroundColor: color._WHITE,
  },
  grabBar: {
    alignSelf: 'center',
    width: widthPercent(12),
    height: 4,
    borderRadius: 2,
    backgroundColor: color._E4E4E4,
  },
  drawerHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: widthPercent(14),
  },
  drawerTitle: {
    flex: 1,
    fontFamily: SourceSansProBold,
    fontSize: widthPercent(4),
    color: color._161819,
  },
  drawerButton: { width: '100%', marginTop: widthPercent(2) },
});
