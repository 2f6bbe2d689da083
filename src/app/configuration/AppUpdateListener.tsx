import { lazy, type PropsWithChildren, Suspense } from 'react';
import { useAppUpdate } from './use-app-update';

const UpdateDemand = lazy(async () => ({
  default: (await import('./UpdateDemand')).UpdateDemand,
}));

/** Takes the place of the whole app when a newer one is demanded. */
export function AppUpdateListener({ children }: PropsWithChildren) {
  const { showUpdatePopUp, handleConfirmUpdatePopup } = useAppUpdate();
  if (!showUpdatePopUp) return children;
  return (
    <Suspense>
      <UpdateDemand onConfirm={handleConfirmUpdatePopup} />
    </Suspense>
  );
}
