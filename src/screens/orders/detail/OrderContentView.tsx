import { StyleSheet, View } from 'react-native';
import { Loader } from '#/components/feedback/Loader';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { SafeView } from '#/components/layout/SafeView';
import { DomineBold, NotoSansBold } from '#/components/theme/fonts';
import { DESIGN_VERSIONS, ORDER_MODE } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import type { ScreenRoute } from '#/hooks/navigation/screen-params';
import { fill, widthPercent } from '#/utils/viewport';
import { InvoiceDownloadModals } from '../invoice/InvoiceDownloadModals';
import { useOrderHistoryDownload } from '../invoice/use-order-history-download';
import { isCEStore, isDatedByDelivery } from '../order-rules';
import { useOrderSettings } from '../use-order-settings';
import { OrderContentDetails } from './OrderContentDetails';
import { useOrderContent } from './use-order-content';

export function OrderContentView({ route }: ScreenRoute<'OrderContent'>) {
  const { params = {} } = route;
  const { selectedTab = ORDER_MODE.ONLINE, user_permissions } = params;
  const settings = useOrderSettings();
  const { Translate, isNewDesignEnabled, flags } = settings;
  const { getVersionedValue } = useGBFeatureFlagHook();
  const { orderDetail: order, isLoading, handleDeliveredOrderDetails } = useOrderContent(params);
  const invoice = useOrderHistoryDownload();
  const download = () => {
    if (!order) return;
    const { orderNumber = '', orderStatus = '', deliveryDate, orderDate } = order;
    const listSettings = { ...settings, selectedTab };
    const isByDelivery = isDatedByDelivery(order, listSettings, flags.showOfflineOrdersInVoice);
    const date = settings.formatDate(isByDelivery ? deliveryDate : orderDate);
    void invoice.handleGenerateInvoiceLink(orderNumber, date, orderStatus);
  };
  return (
    <SafeView testID="vw_order_content_container">
      <ScreenHeader
        headerText={
          isCEStore(user_permissions)
            ? Translate.AccountView_invoice_details
            : Translate.Order_Content_Header
        }
        headerTextStyle={getVersionedValue(titleStyles)}
        isShowDownloadIcon={
          isNewDesignEnabled && order?.invoiceDownload === true && flags.isAddInvoiceButtonFeature
        }
        handleDownloadClick={download}
      />
      <View style={fill} testID="vw_order_content_inner_container">
        {order && (
          <OrderContentDetails
            order={order}
            settings={settings}
            selectedTab={selectedTab}
            user_permissions={user_permissions}
          />
        )}
        {!order && !isLoading && <LoadFailure onRetry={() => void handleDeliveredOrderDetails()} />}
        <Loader loading={isLoading} withModal={false} />
      </View>
      <PrivacyPolicyFooter footerContainerStyle={styles.footer} />
      <InvoiceDownloadModals {...invoice} translate={Translate} />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  footer: { marginBottom: widthPercent(2) },
  serif: { fontFamily: DomineBold, fontSize: 20 },
  sans: { fontFamily: NotoSansBold, fontSize: 18 },
});

const titleStyles = {
  [DESIGN_VERSIONS.VERSION_1]: styles.serif,
  [DESIGN_VERSIONS.VERSION_3]: styles.sans,
  [DESIGN_VERSIONS.VERSION_3_1]: styles.sans,
};
