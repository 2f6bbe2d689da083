import { use } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { AppPiecesContext } from './app-pieces';

export interface PopupWindowProps extends Omit<ModalProps, 'visible'> {
  /** Without it the back key does nothing. */
  onRequestClose?: ModalProps['onRequestClose'];
}

/**
 * A window over everything that is open so far. Draw it only while it shows: the window that was
 * made last is the topmost, and the back key (Escape in the browser) is its own. Toasts that are
 * raised meanwhile show in it, or they would lie underneath.
 */
export function PopupWindow({ statusBarTranslucent = true, children, ...rest }: PopupWindowProps) {
  const { SheetToasts } = use(AppPiecesContext);
  return (
    <Modal
      transparent
      animationType="fade"
      navigationBarTranslucent={statusBarTranslucent}
      {...rest}
      statusBarTranslucent={statusBarTranslucent}
      visible
    >
      {children}
      {SheetToasts && <SheetToasts />}
    </Modal>
  );
}
