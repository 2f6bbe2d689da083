import { Icon } from '#/components/display/Icon';
import { COLOR } from '#/components/theme/colors';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import {
  CustomerSupportActiveRequestView,
  CustomerSupportCloseRequestView,
} from '#/screens/support/CustomerSupportRequestViews';
import { TabNavigator } from './TabNavigator';

function TabIcon({ name, testID }: { name: string; testID: string }) {
  return (
    <Icon
      type={Icon.Types.MaterialIcons}
      name={name}
      color={COLOR.BLUE_CLOSE_ICON}
      testID={testID}
    />
  );
}

export function CustomerSupportTopNavigator() {
  const { CustomerSupportTab } = useTranslate();
  return (
    <TabNavigator
      initialRouteName={views.activeRequestCustomerSupportTab}
      noResultTitle={CustomerSupportTab.customerSupportTabTitle}
      screens={[
        {
          name: views.activeRequestCustomerSupportTab,
          source: CustomerSupportActiveRequestView,
          tabBarLabel: CustomerSupportTab.customerSupportActiveRequestTabTitle,
          icon: <TabIcon name="access-time" testID="access_time_image" />,
        },
        {
          name: views.closedRequestCustomerSupportTab,
          source: CustomerSupportCloseRequestView,
          tabBarLabel: CustomerSupportTab.customerSupportCloseRequestTabTitle,
          icon: <TabIcon name="check" testID="check_image" />,
        },
      ]}
    />
  );
}
