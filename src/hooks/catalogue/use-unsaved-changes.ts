import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { handleValidateUnsavedChanges } from '#/hooks/navigation/tab-press';

/** Keeps the user on a list of products whose changed quantities have not reached the basket. */
export function useUnsavedChangesAction() {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return {
    /** Whether the user has to decide about the changes first. */
    handleValidateUnsavedChanges: (event?: { preventDefault?: () => void }): boolean =>
      isNewDesignEnabled && handleValidateUnsavedChanges(event),
  };
}
