export { ApiErrorToast } from './ApiErrorToast';
export { ToastBanner } from './ToastBanner';
export { ToastModalConfig, toastConfig } from './toast-config';
