import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { handleValidateUnsavedChanges } from '#/hooks/navigation/tab-press';

/** Keeps the user on a list of products whose changed quantities have not reached the basket. */
export function useUnsavedChangesAction() {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return {
    /** Returns true if the user first has to decide about the changes. */
    handleValidateUnsavedChanges: (event?: { preventDefault?: () => void }): boolean =>
      isNewDesignEnabled && handleValidateUnsavedChanges(event),
  };
}
