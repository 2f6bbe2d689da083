import { type EventArg, type NavigationAction, NavigationContext } from '@react-navigation/native';
import { createContext, use, useEffect, useEffectEvent, useRef, useState } from 'react';

/** Tells the page around a form whether it contains unsaved input. */
export const UnsavedContext = createContext<(hasChanges: boolean) => void>(() => {});

export function useUnsavedMark(hasChanges: boolean): void {
  const mark = use(UnsavedContext);
  useEffect(() => {
    mark(hasChanges);
    return () => mark(false);
  }, [mark, hasChanges]);
}

/**
 * Navigation actions with which the user goes back. Links and the end of a session are never
 * blocked.
 */
export const goBackActions: readonly string[] = ['GO_BACK', 'POP'];

type LeaveEvent = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/**
 * Asks for confirmation when the user goes back from a page with unsaved input, in the page itself
 * or in a form on it.
 */
export function useLeaveGuard(hasOwnChanges = false) {
  const navigation = use(NavigationContext);
  const isOpen = useRef(false);
  const [isMarked, mark] = useState(false);
  const hasChanges = hasOwnChanges || isMarked;
  const [blockedAction, setBlockedAction] = useState<NavigationAction>();

  const confirmLeaving = useEffectEvent((event: LeaveEvent) => {
    const { action } = event.data;
    if (!hasChanges || isOpen.current || !goBackActions.includes(action.type)) return;
    event.preventDefault();
    setBlockedAction(action);
  });
  useEffect(
    () => navigation?.addListener('beforeRemove', (event) => confirmLeaving(event)),
    [navigation],
  );

  return {
    mark,
    isConfirming: blockedAction !== undefined,
    stay: () => setBlockedAction(undefined),
    leave() {
      isOpen.current = true;
      setBlockedAction(undefined);
      if (blockedAction) navigation?.dispatch(blockedAction);
    },
    /**
     * Lets the user leave after everything is saved. The form's own state only changes with the
     * next render.
     */
    open() {
      isOpen.current = true;
    },
  };
}
