import { QuestionModal } from '#/components/popups/QuestionModal';
import type { useLeaveGuard } from '#/hooks/ui/use-leave-guard';
import { useTranslate } from '#/i18n/use-translate';

interface Props {
  guard: Pick<ReturnType<typeof useLeaveGuard>, 'isConfirming' | 'stay' | 'leave'>;
  /** Saves the changes, if one press is enough for that. */
  onSave?: () => void;
}

export function LeaveWarning({ guard, onSave }: Props) {
  const { Translate, translateTo } = useTranslate();
  const save = () => {
    guard.stay();
    onSave?.();
  };
  return (
    <QuestionModal
      visible={guard.isConfirming}
      onCloseModal={guard.stay}
      title={translateTo('account.unsaved_title')}
      text={translateTo('account.unsaved_text')}
      answers={[
        {
          title: onSave ? Translate.Profile_save_changes : translateTo('account.unsaved_stay'),
          onPress: save,
        },
        { title: translateTo('account.unsaved_leave'), onPress: guard.leave },
      ]}
    />
  );
}
