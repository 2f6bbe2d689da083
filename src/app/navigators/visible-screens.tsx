import {
  NavigationRouteContext,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { createContext, type PropsWithChildren, use } from 'react';
import { useNeverFrozen } from '#/state/frozen-while-hidden';

interface NavigatorLayout extends PropsWithChildren {
  state: NavigationState<ParamListBase>;
  descriptors: Record<string, { options: object }>;
}

/**
 * The keys of the screens that somebody sees in the navigator around, as one text: with a list every
 * change of the navigator would look like news to all its screens.
 */
const SeenScreensContext = createContext<string | undefined>(undefined);

/** Whether somebody sees the screen around: it is the open one, or only pop-ups lie over it. */
export function useIsScreenVisible(): boolean {
  const seen = use(SeenScreensContext);
  const route = use(NavigationRouteContext);
  return seen === undefined || !route || seen.split(' ').includes(route.key);
}

function listSeen({ state: { routes, index }, descriptors }: NavigatorLayout): string {
  const keys = routes.slice(0, index + 1).map(({ key }) => key);
  const isPage = (key: string) => {
    const options: { presentation?: string } = descriptors[key]?.options ?? {};
    return options.presentation !== 'transparentModal';
  };
  return keys.slice(keys.findLastIndex(isPage)).join(' ');
}

function SeenScreens(layout: NavigatorLayout) {
  const isSeen = useIsScreenVisible();
  // Which screens there are decides where a link leads, so the navigator itself always goes on.
  useNeverFrozen();
  return (
    <SeenScreensContext value={isSeen ? listSeen(layout) : ''}>
      {layout.children}
    </SeenScreensContext>
  );
}

/** The `layout` of every navigator: tells its screens whether somebody sees them. */
export const provideVisibleScreens = (layout: NavigatorLayout) => <SeenScreens {...layout} />;
