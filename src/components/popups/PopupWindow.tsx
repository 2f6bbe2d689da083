import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { backHandler } from '#/platform/back-handler';
import { PopupContent } from './PopupContent';
import { useEarlyEscape } from './use-early-escape';
import { useLatePress } from './use-late-press';
import { useWindowName } from './use-window-name';

export interface PopupWindowProps extends Omit<ModalProps, 'visible'> {
  /** Called by the back key; without it the key does nothing. */
  onRequestClose?: () => void;
}

/**
 * A window over everything that is open so far. Draw it only while it shows: the window that was
 * made last is the topmost, and the back key (Escape in the browser) is its own. Toasts that are
 * raised meanwhile show in it, or they would lie underneath.
 */
export function PopupWindow({
  statusBarTranslucent = true,
  children,
  onShow,
  ...rest
}: PopupWindowProps) {
  useLatePress();
  const named = useWindowName(rest.accessibilityLabel);
  const press = useEffectEvent(() => rest.onRequestClose?.());
  const canClose = rest.onRequestClose !== undefined;
  useEffect(() => (canClose ? backHandler.openWindow(() => press()) : undefined), [canClose]);
  const endEarlyEscape = useEarlyEscape(rest.onRequestClose);
  return (
    <Modal
      transparent
      animationType="fade"
      navigationBarTranslucent={statusBarTranslucent}
      {...rest}
      {...named}
      onShow={(event) => {
        endEarlyEscape();
        onShow?.(event);
      }}
      statusBarTranslucent={statusBarTranslucent}
      visible
    >
      <PopupContent>{children}</PopupContent>
    </Modal>
  );
}
