import type { PropsWithChildren } from 'react';
import { lazyComponent } from '#/components/layout/lazy-component';
import { useAppUpdate } from './use-app-update';

const UpdateDemand = lazyComponent(async () => (await import('./UpdateDemand')).UpdateDemand);

/** Replaces the whole app when an update is required. */
export function AppUpdateListener({ children }: PropsWithChildren) {
  const { showUpdatePopUp, handleConfirmUpdatePopup } = useAppUpdate();
  if (!showUpdatePopUp) return children;
  return <UpdateDemand onConfirm={handleConfirmUpdatePopup} />;
}
