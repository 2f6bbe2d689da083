import { IconMessage, type MessageProps } from '#/components/display/IconMessage';
import { appImages } from '#/resources/icons/app-images';

/** Says that the store already has an order for the next delivery. */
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
