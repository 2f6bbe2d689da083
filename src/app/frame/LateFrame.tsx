import { toastConfig } from '#/components/shared/toast';
import { ToastMessage } from '#/components/shared/toast/ToastMessage';
import { ShareFeedback } from '#/pending';
import { appLife } from '#/platform/app-life';
import { ConfirmationPopup } from './ConfirmationPopup';
import { NotificationModal } from './NotificationModal';
import type { useRoot } from './use-root';

export interface LateFrameProps {
  frame: ReturnType<typeof useRoot>;
  isExitAsked: boolean;
  closeExitQuestion: () => void;
  isFeedbackWelcome: boolean;
}

/** What can come up over the screens, but not before the first one is there. */
export function LateFrame({
  frame,
  isExitAsked,
  closeExitQuestion,
  isFeedbackWelcome,
}: LateFrameProps) {
  return (
    <>
      <NotificationModal {...frame} />
      <ConfirmationPopup
        showConfirmationPopUp={isExitAsked}
        closeConfirmationModal={closeExitQuestion}
        handleExitApp={appLife.end}
      />
      {isFeedbackWelcome && frame.shouldShowShareFeedbackModal && (
        <ShareFeedback onClose={frame.onCloseShareFeedbackModal} />
      )}
      <ToastMessage toastConfig={toastConfig} />
    </>
  );
}
