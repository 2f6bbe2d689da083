import { ToastHost } from './ToastHost';
import { ToastModalConfig } from './toast-config';

/** Toasts inside a sheet, which covers the app's own. */
export function SheetToasts() {
  return <ToastHost renderers={ToastModalConfig} />;
}
