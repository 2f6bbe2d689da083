import { ToastHost } from './ToastHost';
import { ToastModalConfig } from './toast-config';

/** Renders toasts inside a sheet, which covers the app's own ones. */
export function SheetToasts() {
  return <ToastHost renderers={ToastModalConfig} />;
}
