import { ScreenHeader } from '#/components/header/ScreenHeader';
import type { ScreenParams } from '#/hooks/navigation/screen-params';
import type { ScreenProps } from '#/hooks/navigation/types';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { showHelpBottomSheetAction } from '#/state/help-bottom-sheet/reducer';
import { useAppDispatch } from '#/state/hooks';
import { CustomerSupportTopNavigator } from './CustomerSupportTopTabs';
import { ScreenStack } from './ScreenStack';

function SupportHeader({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { CustomerSupportTab } = useTranslate();
  const { GoBack } = useNavigate();
  const { isFromHelpBottomSheet }: ScreenParams['CustomerSupport'] = route.params ?? {};
  const goBack = () => {
    GoBack();
    // Reopens the help sheet from which the user came.
    if (isFromHelpBottomSheet) dispatch(showHelpBottomSheetAction);
  };
  return (
    <ScreenHeader
      headerText={CustomerSupportTab.customerSupportTabTitle}
      hideHeaderShadow
      showStoreSelector
      showPoints
      showStorePickerAndPointsButton={false}
      onBackClick={goBack}
      testID="header_customer_support"
    />
  );
}

export function CustomerSupportStackNavigator({ route }: ScreenProps) {
  const support = {
    name: 'CustomerSupportStackNavigator',
    source: CustomerSupportTopNavigator,
    header: SupportHeader,
    initialParams: route.params,
  };
  return <ScreenStack screens={[support]} />;
}
