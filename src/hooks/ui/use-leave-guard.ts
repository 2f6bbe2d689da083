import { type EventArg, type NavigationAction, NavigationContext } from '@react-navigation/native';
import { createContext, use, useEffect, useEffectEvent, useRef, useState } from 'react';

/** Tells the page around a form whether something was entered and not sent yet. */
export const UnsavedContext = createContext<(hasChanges: boolean) => void>(() => {});

export function useUnsavedMark(hasChanges: boolean): void {
  const mark = use(UnsavedContext);
  useEffect(() => {
    mark(hasChanges);
    return () => mark(false);
  }, [mark, hasChanges]);
}

/** The user's own ways out. Nothing holds up a link, or the end of a session. */
export const waysBack: readonly string[] = ['GO_BACK', 'POP'];

type LeaveEvent = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** Asks whoever goes back from a page on which something would be lost, there or in a form on it. */
export function useLeaveGuard(hasOwnChanges = false) {
  const navigation = use(NavigationContext);
  const isOpen = useRef(false);
  const [isMarked, mark] = useState(false);
  const hasChanges = hasOwnChanges || isMarked;
  const [heldAction, hold] = useState<NavigationAction>();

  const ask = useEffectEvent((event: LeaveEvent) => {
    const { action } = event.data;
    if (!hasChanges || isOpen.current || !waysBack.includes(action.type)) return;
    event.preventDefault();
    hold(action);
  });
  useEffect(() => navigation?.addListener('beforeRemove', (event) => ask(event)), [navigation]);

  return {
    mark,
    isAsking: heldAction !== undefined,
    stay: () => hold(undefined),
    leave() {
      isOpen.current = true;
      hold(undefined);
      if (heldAction) navigation?.dispatch(heldAction);
    },
    /**
     * Lets the user go once everything is saved, which the form itself shows only after the next
     * redraw.
     */
    open() {
      isOpen.current = true;
    },
  };
}
