import { toastConfig } from '#/components/popups/toast';
import { ToastMessage } from '#/components/popups/toast/ToastMessage';
import { AddAllToBasketModalWrapper } from '#/components/products/suggestions/AddAllToBasketModal';
import { SupportRating } from '#/screens/support/rating/SupportRating';
import { ConfirmationPopup, type ConfirmationPopupProps } from './ConfirmationPopup';
import { NotificationModal } from './NotificationModal';
import type { useRoot } from './use-root';

export interface AppOverlaysProps {
  frame: ReturnType<typeof useRoot>;
  exitQuestion: ConfirmationPopupProps;
  isFeedbackWelcome: boolean;
}

/** Pop-ups that can be shown over any screen, after the first one is rendered. */
export function AppOverlays({ frame, exitQuestion, isFeedbackWelcome }: AppOverlaysProps) {
  return (
    <>
      <NotificationModal {...frame} />
      <ConfirmationPopup {...exitQuestion} />
      <AddAllToBasketModalWrapper />
      <SupportRating isWelcome={isFeedbackWelcome} />
      <ToastMessage toastConfig={toastConfig} />
    </>
  );
}
