import { stackViews, views } from './routes';

export interface Destination {
  name: string;
  params?: object;
}

/** The tabs that the signed-in user has. */
export interface AvailableTabs {
  /** Names of the bottom tabs; empty if they have never been mounted. */
  tabs: readonly string[];
  /** Names of the top tabs on the order screen; empty if it has none or has never been mounted. */
  orderTabs: readonly string[];
  isNewDesign: boolean;
  /**
   * True if the country shows the tab of easy orders only to users who come to order suggested
   * products.
   */
  hidesEasyOrders: boolean;
}

interface NestedParams {
  screen?: unknown;
  params?: object;
}

/** Parameters of React Navigation for nested screens. */
const nestingKeys = ['screen', 'params', 'initial', 'pop'];

/**
 * Returns true if the parameters only address a nested screen. A screen may have a parameter of its
 * own that is named "screen".
 */
const addressesNestedScreen = (params: object) =>
  'screen' in params && Object.keys(params).every((key) => nestingKeys.includes(key));

/** The path from the outermost screen to the target, and the target's parameters. */
interface Route {
  path: readonly string[];
  params?: object;
}

export function readRoute({ name, params }: Destination): Route {
  const nested: NestedParams = params ?? {};
  if (!addressesNestedScreen(nested) || typeof nested.screen !== 'string')
    return { path: [name], params };
  const inner = readRoute({ name: nested.screen, params: nested.params });
  return { ...inner, path: [name, ...inner.path] };
}

export function createDestination({ path, params }: Route): Destination {
  const [name = '', ...inner] = path;
  if (inner.length === 0) return { name, params };
  const { name: screen, params: innerParams } = createDestination({ path: inner, params });
  // Keeps the first screen of the stack below the opened one, and removes screens above it.
  return { name, params: { screen, params: innerParams, initial: false, pop: true } };
}

const opportunities = [views.MainTab, stackViews.opportunitiesTab, views.OpportunitiesView];

/**
 * Only some stores have a tab for activities, the others find them beside their targets. The new
 * design has one page for all of them.
 */
function relocateActivity(
  path: readonly string[],
  { tabs, isNewDesign }: AvailableTabs,
): readonly string[] | undefined {
  const screenIndex = path.indexOf(views.activity);
  const hasTab = tabs.includes(stackViews.activityTab);
  const isTabMissing = tabs.length > 0 && !hasTab;
  const page = isNewDesign ? views.activityView : views.activity;
  if (hasTab && path.includes(views.ActivitiesView)) {
    return [views.MainTab, stackViews.activityTab, page];
  }
  if (screenIndex < 0 && !path.includes(stackViews.activityTab)) return undefined;
  // Only the classic activities tab has the "sell more" section. Elsewhere it is part of the
  // targets.
  if (path.includes(views.sellMore) && (isTabMissing || (hasTab && isNewDesign))) {
    return [...opportunities, views.TargetView];
  }
  if (isTabMissing) return [...opportunities, views.ActivitiesView];
  return isNewDesign && screenIndex >= 0 ? [...path.slice(0, screenIndex), page] : undefined;
}

const allProducts: readonly string[] = [views.browseBrands, views.productCatalogue];

/** Depending on the store's range, the tab with all products shows brands or the catalogue. */
function relocateProducts(
  path: readonly string[],
  { orderTabs }: AvailableTabs,
): readonly string[] | undefined {
  const inner = path.indexOf(views.order) + 1;
  const tab = allProducts.find((name) => orderTabs.includes(name));
  const isRequested = inner > 0 && allProducts.includes(path[inner] ?? '');
  return isRequested && tab ? [...path.slice(0, inner), tab] : undefined;
}

/** If the order screen's tabs don't contain easy orders, they are in those of the catalogue. */
function relocateEasyOrders(
  { path, params }: Route,
  { hidesEasyOrders }: AvailableTabs,
): Route | undefined {
  const screenIndex = path.indexOf(views.order);
  const screen = views.easyOrderSOContainer;
  if (!hidesEasyOrders || screenIndex < 0 || path[screenIndex + 1] !== screen) return undefined;
  return {
    path: [...path.slice(0, screenIndex), views.productCatalogueView],
    params: { screen, params, hasSuggestedOrder: true },
  };
}

/**
 * Returns the current position of a screen that links and other screens address by a former one.
 */
export function resolveDestination(
  destination: Destination,
  surroundings: AvailableTabs,
): Destination {
  const route = readRoute(destination);
  const easyOrders = relocateEasyOrders(route, surroundings);
  if (easyOrders) return createDestination(easyOrders);
  const { path, params } = route;
  const moved =
    relocateActivity(path, surroundings) ?? relocateProducts(path, surroundings) ?? path;
  return createDestination({ path: moved, params });
}
