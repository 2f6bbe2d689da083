import { useIsFocused, useRoute } from '@react-navigation/native';
import { useUnsavedChangesAction } from '#/hooks/catalogue/use-unsaved-changes';
import { type LeaveEvent, useNavigate } from '#/hooks/navigation/use-navigate';

/** Keeps the user on a screen whose changed quantities haven't been applied to the basket. */
export function useUnsavedChangesListener() {
  'use no memo';
  const { handleValidateUnsavedChanges } = useUnsavedChangesAction();
  const { useGoBackHandler } = useNavigate();
  const isFocused = useIsFocused();
  const { name } = useRoute();

  const leave = (event?: LeaveEvent) => {
    // Only the screen on top handles Android's back button; that may be the confirmation about the
    // changes.
    if (!event && !isFocused) return false;
    return handleValidateUnsavedChanges(event);
  };
  useGoBackHandler(leave, [isFocused, name]);
  return {};
}
