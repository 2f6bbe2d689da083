import { Icon } from '#/components/display/Icon';
import { ClearAllConfirmation } from '#/components/popups/ClearAllConfirmation';
import { useTranslate } from '#/i18n/use-translate';

interface RouteTypeErrorModalProps {
  visible: boolean;
  onCloseModal: () => void;
}

/** Says that the order can't be placed, because the store has no route type yet. */
export function RouteTypeErrorModal({ visible, onCloseModal }: RouteTypeErrorModalProps) {
  const { Translate } = useTranslate();
  return (
    <ClearAllConfirmation
      show={visible}
      onClose={onCloseModal}
      iconType={Icon.Types.MaterialCommunityIcons}
      iconName="close-circle-outline"
      titleWithHeading
      title={Translate.VanSalesOrder_routeType_error_title}
      description={Translate.VanSalesOrder_routeType_error_desc}
      showHelpLineBanner
      // The helpline's card then speaks of the missing route type.
      helplineRouteTypeErrorText
      testID="route_type_not_defined_alert_modal"
    />
  );
}
