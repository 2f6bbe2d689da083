import { NavigationContext } from '@react-navigation/native';
import { type DependencyList, use, useContext, useEffect } from 'react';
import { backHandler } from '#/platform/back-handler';
import { containerHost, createNavigation } from './navigation';
import { resetTabStacksOnPress } from './tab-press';

/** What a way out of a screen tells its handler; the back key has nothing to tell. */
export interface LeaveEvent {
  preventDefault?: () => void;
  /** For a removal: the action that removes the screen. */
  data?: { action?: { type: string } };
}

type LeaveHandler = (event?: LeaveEvent) => boolean | undefined;

/** Calls the handler on every way out of the screen: back key, swipe, removal, another tab. */
export function useGoBackHandler(handler: LeaveHandler, dependencies: DependencyList = []): void {
  const navigation = use(NavigationContext);
  useEffect(() => {
    const listen = (source: typeof navigation, event: string) =>
      source?.addListener(event as 'beforeRemove', (details) => {
        handler(details);
      });
    const ends = [
      backHandler.onPress(() => handler() === true),
      listen(navigation, 'gestureEnd'),
      listen(navigation, 'beforeRemove'),
      listen(navigation?.getParent(), 'tabPress'),
    ];
    return () => {
      for (const end of ends) end?.();
    };
  }, [navigation, handler, ...dependencies]);
}

/** A function of its own, so that the ways stay the same from one drawing to the next. */
function useWays() {
  // Pop-ups of the app's frame are on no screen; they navigate as the whole app.
  const host = useContext(NavigationContext) ?? containerHost;
  return createNavigation(host);
}

/** The ways from the screen that renders the calling component to others. */
export function useNavigate() {
  'use no memo';
  return { ...useWays(), resetTabStacksOnPress, useGoBackHandler };
}
