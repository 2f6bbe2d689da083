import { useIsFocused, useRoute } from '@react-navigation/native';
import { useUnsavedChangesAction } from '#/hooks/catalogue/use-unsaved-changes';
import { type LeaveEvent, useNavigate } from '#/hooks/navigation/use-navigate';

/** Holds the user on a screen whose changed quantities have not reached the basket. */
export function useUnsavedChangesListener() {
  'use no memo';
  const { handleValidateUnsavedChanges } = useUnsavedChangesAction();
  const { useGoBackHandler } = useNavigate();
  const isFocused = useIsFocused();
  const { name } = useRoute();

  const leave = (event?: LeaveEvent) => {
    // The back key belongs to the screen on top, which may be the question about the changes.
    if (!event && !isFocused) return false;
    return handleValidateUnsavedChanges(event);
  };
  useGoBackHandler(leave, [isFocused, name]);
  return {};
}
