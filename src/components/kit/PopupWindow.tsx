import { Modal, type ModalProps } from 'react-native';

export interface PopupWindowProps extends Omit<ModalProps, 'visible'> {
  /** Without it the back key does nothing. */
  onRequestClose?: ModalProps['onRequestClose'];
}

/**
 * A window over everything that is open so far. Draw it only while it shows: the window that was
 * made last is the topmost, and the back key (Escape in the browser) is its own.
 */
export function PopupWindow({ statusBarTranslucent = true, ...rest }: PopupWindowProps) {
  return (
    <Modal
      transparent
      animationType="fade"
      navigationBarTranslucent={statusBarTranslucent}
      {...rest}
      statusBarTranslucent={statusBarTranslucent}
      visible
    />
  );
}
