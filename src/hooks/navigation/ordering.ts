import type { NavigationState, PartialState } from '@react-navigation/native';
import { navigationRef, whenNavigated } from './container';
import { views } from './routes';

/** The screens where users order and pay. */
const orderingViews: readonly string[] = [
  views.checkout,
  views.checkoutParent,
  views.placeRewardOrder,
];

type State = NavigationState | PartialState<NavigationState>;

function hasOrderingView({ routes, type, index = routes.length - 1 }: State): boolean {
  // A stack also keeps the screens below the current one, which the user comes back to.
  return routes
    .slice(type === 'tab' ? index : 0, index + 1)
    .some(({ name, state }) => orderingViews.includes(name) || (state && hasOrderingView(state)));
}

/** Returns true while a checkout is open, also below another screen, such as a form for it. */
export function isOrdering(): boolean {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return state !== undefined && hasOrderingView(state);
}

/**
 * Runs a step that would cover the screen, as soon as the user isn't ordering or paying. Returns the
 * function that cancels it.
 */
export const whenNotOrdering = (step: () => void) => whenNavigated(() => !isOrdering(), step);
