import {
  NavigationRouteContext,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { createContext, type PropsWithChildren, use, useLayoutEffect, useState } from 'react';
import { useNeverFrozen } from '#/state/frozen-while-hidden';

interface NavigatorLayout extends PropsWithChildren {
  state: NavigationState<ParamListBase>;
  descriptors: Record<string, { options: object }>;
}

/**
 * Keys of the visible screens in the surrounding navigator, joined into one string: a new array
 * would re-render all screens with every change of the navigator.
 */
const VisibleScreensContext = createContext<string | undefined>(undefined);

/**
 * True when the surrounding screen is visible: it is the open one, or only pop-ups are above it.
 */
export function useIsScreenVisible(): boolean {
  const visibleKeys = use(VisibleScreensContext);
  const route = use(NavigationRouteContext);
  return visibleKeys === undefined || !route || visibleKeys.split(' ').includes(route.key);
}

function listVisibleKeys({ state: { routes, index }, descriptors }: NavigatorLayout): string {
  const keys = routes.slice(0, index + 1).map(({ key }) => key);
  const isPage = (key: string) => {
    const options: { presentation?: string } = descriptors[key]?.options ?? {};
    return options.presentation !== 'transparentModal';
  };
  return keys.slice(keys.findLastIndex(isPage)).join(' ');
}

function VisibleScreens(layout: NavigatorLayout) {
  const isVisible = useIsScreenVisible();
  // The navigator itself must never be frozen, because links are resolved with its list of screens.
  useNeverFrozen();
  // React Navigation forgets the open screen of a navigator that is mounted together with the one
  // around it, as they are when their code was still loading. So the inner one comes second.
  const [isMounted, setMounted] = useState(false);
  useLayoutEffect(() => setMounted(true), []);
  return (
    <VisibleScreensContext value={isVisible ? listVisibleKeys(layout) : ''}>
      {isMounted && layout.children}
    </VisibleScreensContext>
  );
}

/** The `layout` of every navigator: tells its screens whether they are visible. */
export const provideVisibleScreens = (layout: NavigatorLayout) => <VisibleScreens {...layout} />;
