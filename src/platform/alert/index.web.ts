import { openDialog } from './dialog';
import type { ShowAlert } from './types';

export const showAlert: ShowAlert = (title, message, buttons = [{ text: 'OK' }]) => {
  openDialog({ title, message, buttons }).setAttribute('role', 'alertdialog');
};
