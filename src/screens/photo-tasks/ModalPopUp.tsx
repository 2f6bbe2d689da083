import { CustomAlertModalPopup } from '#/components/common/CustomAlertModal';
import { Icon } from '#/components/kit/Icon';
import { OverlayModal } from '#/components/kit/OverlayModal';
import { COLOR } from '#/components/kit/theme/colors';

interface ModalPopUpProps {
  visible?: boolean;
  iconName?: string;
  /** All but "info" warns. */
  iconStyle?: string;
  /** The cross and the back key. */
  onClose: () => void;
  title: string;
  description: string;
  primaryBtnTitle: string;
  primaryBtnPress: () => void;
  secondaryBtnTitle: string;
  secondaryBtnPress: () => void;
}

const info = { iconColor: COLOR.PRIMARY_BLUE, ground: COLOR.PATTENS_BLUE };
const warning = { iconColor: COLOR.ORANGE, ground: COLOR.PALEYELLOW };

/** A question about the photos of a task, with the way to get help. */
export function ModalPopUp({
  visible = false,
  iconName = 'info-outline',
  iconStyle = 'info',
  onClose,
  title,
  description,
  ...buttons
}: ModalPopUpProps) {
  const { iconColor, ground } = iconStyle === 'info' ? info : warning;
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={onClose}
      renderBody={() => (
        <CustomAlertModalPopup
          icon={{
            iconType: Icon.Types.MaterialIcons,
            iconName,
            iconColor,
            iconContainerStyle: { backgroundColor: ground },
          }}
          subTitle={title}
          subText={description}
          primaryButton={{
            enabled: true,
            title: buttons.primaryBtnTitle,
            onPress: buttons.primaryBtnPress,
          }}
          secondaryButton={{
            enabled: true,
            title: buttons.secondaryBtnTitle,
            onPress: buttons.secondaryBtnPress,
          }}
        />
      )}
    />
  );
}
