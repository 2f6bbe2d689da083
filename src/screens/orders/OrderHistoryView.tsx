import { StyleSheet, View } from 'react-native';
import { Loader } from '#/components/feedback/Loader';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { SafeView } from '#/components/layout/SafeView';
import { ORDER_MODE, ORDER_STATUS } from '#/constants';
import type { ScreenRoute } from '#/hooks/navigation/screen-params';
import { fill, widthPercent } from '#/utils/viewport';
import { OrderHistorySection } from './OrderHistorySection';
import { useOrderHistory } from './use-order-history';
import { YourOrdersTab } from './YourOrdersTab';

/** With fewer orders than this the end of the page is in sight. */
const shortList = 5;

export function OrderHistoryView({ route }: ScreenRoute<'OrderHistory'>) {
  const { permission } = route.params ?? {};
  const history = useOrderHistory(permission);
  const { isCEStoreType, isLoading, ordersData, settings, startTab } = history;
  const { Translate, isNewDesignEnabled } = settings;
  return (
    <SafeView>
      <ScreenHeader
        headerText={
          isCEStoreType ? Translate.AccountView_your_invoices : Translate.OrderHistory_header_text
        }
        headerTextStyle={isNewDesignEnabled && styles.newTitle}
      />
      {history.hasTabs && (
        <View testID="cmp_YourOrdersTab" style={styles.tabs}>
          <YourOrdersTab
            firstTabText={Translate.Order_history_online_orders}
            secondTabText={Translate.Order_history_delivered_orders}
            startTab={startTab === ORDER_STATUS.DELIVERED ? 'delivered' : 'online'}
            onOnlineOrders={() => history.onTabSelect(ORDER_MODE.ONLINE)}
            onDeliveredOrders={() => history.onTabSelect(ORDER_STATUS.DELIVERED)}
          />
        </View>
      )}
      <View style={fill}>
        <OrderHistorySection history={history} permission={permission} />
        <Loader loading={isLoading} withModal={false} />
      </View>
      {!isLoading && ordersData.length <= shortList && <PrivacyPolicyFooter />}
    </SafeView>
  );
}

const styles = StyleSheet.create({
  newTitle: { fontSize: 20 },
  tabs: { paddingTop: widthPercent(4), paddingHorizontal: widthPercent(4) },
});
