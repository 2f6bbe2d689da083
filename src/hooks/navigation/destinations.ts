import { stackViews, views } from './routes';

export interface Destination {
  name: string;
  params?: object;
}

/** What the tabs of the signed-in user offer. */
export interface Surroundings {
  /** Names of the bottom tabs; empty as long as they were never shown. */
  tabs: readonly string[];
  /**
   * Names of the tabs at the top of the order screen; empty as long as it was never shown, or has
   * none.
   */
  orderTabs: readonly string[];
  isNewDesign: boolean;
  /**
   * Whether the country has the tab of easy orders only for users who come to order what is
   * suggested.
   */
  hidesEasyOrders: boolean;
}

interface NestedParams {
  screen?: unknown;
  params?: object;
}

/** Parameters that only lead further in. */
const leadingKeys = ['screen', 'params', 'initial', 'pop'];

/**
 * Whether parameters only lead further in. A screen may have one of its own that is called
 * "screen".
 */
const isLeading = (params: object) =>
  'screen' in params && Object.keys(params).every((key) => leadingKeys.includes(key));

/** The screens from the outermost one to the one that is meant, and what that one gets. */
interface Route {
  path: readonly string[];
  params?: object;
}

export function readRoute({ name, params }: Destination): Route {
  const nested: NestedParams = params ?? {};
  if (!isLeading(nested) || typeof nested.screen !== 'string') return { path: [name], params };
  const inner = readRoute({ name: nested.screen, params: nested.params });
  return { ...inner, path: [name, ...inner.path] };
}

export function createDestination({ path, params }: Route): Destination {
  const [name = '', ...inner] = path;
  if (inner.length === 0) return { name, params };
  const { name: screen, params: innerParams } = createDestination({ path: inner, params });
  // The first screen of a stack stays below the one that is opened, and screens above that one go.
  return { name, params: { screen, params: innerParams, initial: false, pop: true } };
}

const opportunities = [views.MainTab, stackViews.opportunitiesTab, views.OpportunitiesView];

/**
 * Only some stores have a tab for activities, the others find them beside their targets. The new
 * design has one page for all of them.
 */
function relocateActivity(
  path: readonly string[],
  { tabs, isNewDesign }: Surroundings,
): readonly string[] | undefined {
  const place = path.indexOf(views.activity);
  const hasTab = tabs.includes(stackViews.activityTab);
  const isTabMissing = tabs.length > 0 && !hasTab;
  const page = isNewDesign ? views.activityView : views.activity;
  if (hasTab && path.includes(views.ActivitiesView)) {
    return [views.MainTab, stackViews.activityTab, page];
  }
  if (place < 0 && !path.includes(stackViews.activityTab)) return undefined;
  // Only the classic tab has what a store can do to sell more. Elsewhere it stands among the targets.
  if (path.includes(views.sellMore) && (isTabMissing || (hasTab && isNewDesign))) {
    return [...opportunities, views.TargetView];
  }
  if (isTabMissing) return [...opportunities, views.ActivitiesView];
  return isNewDesign && place >= 0 ? [...path.slice(0, place), page] : undefined;
}

const allProducts: readonly string[] = [views.browseBrands, views.productCatalogue];

/** The tab of all products is one of brands or the catalogue itself, as the store's range is divided. */
function relocateProducts(
  path: readonly string[],
  { orderTabs }: Surroundings,
): readonly string[] | undefined {
  const inner = path.indexOf(views.order) + 1;
  const tab = allProducts.find((name) => orderTabs.includes(name));
  const isAsked = inner > 0 && allProducts.includes(path[inner] ?? '');
  return isAsked && tab ? [...path.slice(0, inner), tab] : undefined;
}

/** Easy orders that the first row of order tabs leaves out stand in the catalogue's. */
function relocateEasyOrders(
  { path, params }: Route,
  { hidesEasyOrders }: Surroundings,
): Route | undefined {
  const place = path.indexOf(views.order);
  const screen = views.easyOrderSOContainer;
  if (!hidesEasyOrders || place < 0 || path[place + 1] !== screen) return undefined;
  return {
    path: [...path.slice(0, place), views.productCatalogueView],
    params: { screen, params, hasSuggestedOrder: true },
  };
}

/** Where a screen really stands that links and other screens still look for in its former place. */
export function relocate(destination: Destination, surroundings: Surroundings): Destination {
  const route = readRoute(destination);
  const easyOrders = relocateEasyOrders(route, surroundings);
  if (easyOrders) return createDestination(easyOrders);
  const { path, params } = route;
  const moved =
    relocateActivity(path, surroundings) ?? relocateProducts(path, surroundings) ?? path;
  return createDestination({ path: moved, params });
}
