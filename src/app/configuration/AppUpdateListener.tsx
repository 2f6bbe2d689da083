import type { PropsWithChildren } from 'react';
import { lazyComponent } from '#/components/layout/lazy-component';
import { useAppUpdate } from './use-app-update';

const UpdateDemand = lazyComponent(async () => (await import('./UpdateDemand')).UpdateDemand);

/** Takes the place of the whole app when a newer one is demanded. */
export function AppUpdateListener({ children }: PropsWithChildren) {
  const { showUpdatePopUp, handleConfirmUpdatePopup } = useAppUpdate();
  if (!showUpdatePopUp) return children;
  return <UpdateDemand onConfirm={handleConfirmUpdatePopup} />;
}
