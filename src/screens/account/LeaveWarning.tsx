import { CustomAlertModalPopup } from '#/components/common/CustomAlertModal';
import { OverlayModal } from '#/components/kit/OverlayModal';
import type { useLeaveGuard } from '#/hooks/ui/use-leave-guard';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/frame';

interface Props {
  guard: Pick<ReturnType<typeof useLeaveGuard>, 'isAsking' | 'stay' | 'leave'>;
  /** Saves what was changed, where one press can do that. */
  onSave?: () => void;
}

/** Warns who would lose what they have entered. */
export function LeaveWarning({ guard, onSave }: Props) {
  const { Translate, translateTo } = useTranslate();
  const save = () => {
    guard.stay();
    onSave?.();
  };
  return (
    <OverlayModal
      visible={guard.isAsking}
      onCloseModal={guard.stay}
      onRequestClose={guard.stay}
      renderBody={() => (
        <CustomAlertModalPopup
          svgIcon={<appImages.WarningIcon width={widthPercent(12)} height={widthPercent(12)} />}
          icon={{ iconContainerStyle: { backgroundColor: 'transparent' } }}
          subTitle={translateTo('account.unsaved_title')}
          subText={translateTo('account.unsaved_text')}
          primaryButton={{
            enabled: true,
            title: onSave ? Translate.Profile_save_changes : translateTo('account.unsaved_stay'),
            onPress: save,
          }}
          secondaryButton={{
            enabled: true,
            title: translateTo('account.unsaved_leave'),
            onPress: guard.leave,
          }}
          showHelpline={false}
        />
      )}
    />
  );
}
