import { ORDER_STATUS } from '#/constants';
import type { OrderHistoryRecord } from '#/state/order/types';
import { onlineOrderStatus } from '#/utils/orders/status-texts';
import type { CategoryDetails } from './entry-facts';
import { OrderProducts } from './OrderProducts';
import {
  checkShowOrderStatus,
  getDeliveryPrice,
  getOrderStatus,
  type HistoryTab,
  isAnnounced,
  isDatedByDelivery,
} from './order-rules';
import type { OrderSettings } from './use-order-settings';

interface OrderHistoryCardProps {
  item: OrderHistoryRecord;
  settings: OrderSettings;
  selectedTab: HistoryTab;
  isCEStoreType: boolean;
  onOpen: (order: OrderHistoryRecord) => void;
  /** Asks for the order's invoice or credit note of that date. */
  onDownload: (order: OrderHistoryRecord, date: string) => void;
}

/** "1 product", "3 products". Returns are counted below 0. */
export function getProductCount(
  { itemCount = 0 }: OrderHistoryRecord,
  { Translate }: Pick<OrderSettings, 'Translate'>,
): string {
  const count = Math.abs(itemCount);
  return `${count} ${count <= 1 ? Translate.product_label : Translate.Order_Content_Products}`;
}

/** An order holds products of one category. */
function getCategoryDetails({ categoryType, itemCount = 0 }: OrderHistoryRecord): CategoryDetails {
  const isSnacks = String(categoryType).toLowerCase().startsWith('snack');
  return { [isSnacks ? 'snacksCount' : 'bevCount']: Math.abs(itemCount) };
}

/** An order in the history. */
export function OrderHistoryCard({
  item,
  settings,
  selectedTab,
  isCEStoreType,
  onOpen,
  onDownload,
}: OrderHistoryCardProps) {
  const { Translate, switches, formatDate } = settings;
  const place = { ...settings, selectedTab };
  const orderStatus = getOrderStatus(item, place);
  const isReturn = item.orderStatus?.toLowerCase() === ORDER_STATUS.RETURN;
  const showsStatus =
    !switches.hideInvoiceOrderStatus &&
    checkShowOrderStatus(place) &&
    orderStatus !== '' &&
    !switches.isApexMarket;
  const isByDelivery = isDatedByDelivery(item, place, switches.showOfflineOrdersInVoice);
  const deliveryDate = formatDate(item.deliveryDate);
  const orderDate = formatDate(item.orderDate);
  return (
    <OrderProducts
      date={orderDate}
      deliveryDate={deliveryDate}
      estimatedDeliveryDate={formatDate(item.estimatedDeliveryDate)}
      price={getDeliveryPrice(item, settings.currencyFormat, switches.isShowNegativeOrderPrice)}
      totalProducts={getProductCount(item, settings)}
      onlineOrder={onlineOrderStatus(item.orderType, Translate)}
      onlineOrderStatus={item.orderType}
      title={Translate.View_order_button_label}
      onPress={() => onOpen(item)}
      orderStatus={orderStatus}
      orderDetailStatus={item.orderStatus}
      getStatusTranslate={settings.getStatusTranslate}
      isDeliveredOrdersTab={isByDelivery || (isCEStoreType && switches.isSalesHistory)}
      invoiceBtnVisible={item.invoiceDownload === true && switches.isAddInvoiceButtonFeature}
      invoiceBtnTitle={isReturn ? Translate.Credit_note_label : Translate.View_invoice_button_label}
      onGenerateInvoicePress={() => onDownload(item, isByDelivery ? deliveryDate : orderDate)}
      categoryDetails={getCategoryDetails(item)}
      hideOrderDeilveryDate={switches.hideDeliveryDate}
      displayOrderStatusBoolean={showsStatus || isReturn}
      routeTypeName={settings.getLocaleValue(item.routeTypeName)}
      routeTypeID={item.routeTypeId}
      isReturnOrder={item.isReturnOrder}
      isNewDesignEnabled={settings.isNewDesignEnabled}
      isNewDesignEnabledMexico={settings.isNewDesignEnabledMexico}
      isShowOutOfDeliveryStatus={isAnnounced(item)}
      // The date stands above already.
      showDeliveredDate={isByDelivery}
      isCEStoreType={isCEStoreType}
      isPoland={switches.isPoland}
      hideViewOrderButton={switches.hideViewOrderButton}
      showInvoiceOrderCategory={switches.showInvoiceOrderCategory}
      showRouteTypeName={switches.showRouteTypeName}
      showNewDetailsLayoutInOrderHistory={switches.showNewDetailsLayoutInOrderHistory}
      showUpdatedLayoutForOrderProductPrice={switches.showUpdatedLayoutForOrderProductPrice}
      omitDateForRejection={switches.omitDateForRejection}
    />
  );
}
