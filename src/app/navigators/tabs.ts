import { type Permission, permissions } from '#/constants';
import { iconFonts } from '#/design-system/icon-fonts';
import { stackViews } from '#/hooks/navigation/routes';
import type { TranslationResult } from '#/i18n/translation';
import type { StoreAccessMap } from '#/state/store/types';
import { mayUse } from './access';
import { HomeStackNavigator } from './HomeStack';
import { LazyScreen, type ScreenSource } from './screen';

export interface TabInputs {
  /** The role of the user's default store; empty as long as none is known. */
  storeType?: string;
  accessList?: StoreAccessMap;
  /** Some kind of activity is offered in this country. */
  hasActivities: boolean;
  /** The store's content says nothing against activities. */
  enableActivities: boolean;
}

type Labels = TranslationResult['TabTranslation'];

interface TabRule {
  route: string;
  source: ScreenSource;
  /** The roles that have the tab. */
  types: readonly StoreType[];
  isOffered: (inputs: TabInputs) => boolean;
  label: (labels: Labels, type: StoreType) => string;
  /** Shows how many products are in it. */
  isShakable?: boolean;
}

type StoreType = Permission | '';

const { CE, DO, CEDO } = permissions;
const allTypes: readonly StoreType[] = [CE, DO, CEDO, ''];

const opportunityLabels = {
  [CE]: 'Opportunities_CE_label',
  [CEDO]: 'Opportunities_CEDO_label',
  [DO]: 'Opportunities_label',
  '': 'Opportunities_label',
} as const;

const mayOrder = ({ accessList }: TabInputs) => mayUse(accessList)('all_products');

/** The tabs in their order. Only the first one is needed from the beginning. */
const rules: readonly TabRule[] = [
  {
    route: stackViews.homeTab,
    source: HomeStackNavigator,
    types: allTypes,
    isOffered: () => true,
    label: (labels) => labels.Home_label,
  },
  {
    route: stackViews.orderTab,
    source: new LazyScreen(async () => (await import('./ProductsStack')).NewOrderStackNavigator),
    types: allTypes,
    isOffered: mayOrder,
    label: (labels) => labels.Products_label,
  },
  {
    route: stackViews.opportunitiesTab,
    source: new LazyScreen(
      async () => (await import('./OpportunitiesStack')).OpportunitiesStackNavigator,
    ),
    types: [CE, CEDO, ''],
    isOffered({ accessList, hasActivities }) {
      const names = ['targets', 'games', 'sell_more', 'surveys', 'videos'] as const;
      return hasActivities && names.some(mayUse(accessList));
    },
    label: (labels, type) => labels[opportunityLabels[type]],
  },
  {
    route: stackViews.activityTab,
    source: new LazyScreen(async () => (await import('./ActivityStack')).ActivityStackNavigator),
    types: [CE],
    isOffered: ({ hasActivities, enableActivities }) => hasActivities && enableActivities,
    label: (labels) => labels.Activity_label,
  },
  {
    route: stackViews.rewardsTab,
    source: new LazyScreen(
      async () => (await import('./RewardsStack')).RewardsStackNavigatorCorvane,
    ),
    types: [CE, CEDO, ''],
    isOffered: ({ accessList }) =>
      (['rewards_catalogue', 'offers'] as const).some(mayUse(accessList)),
    label: (labels) => labels.Rewards_label,
  },
  {
    route: stackViews.basketTab,
    source: new LazyScreen(async () => (await import('./BasketStack')).BasketStackNavigator),
    types: [DO, CEDO, ''],
    isOffered: mayOrder,
    label: (labels) => labels.Basket_label,
    isShakable: true,
  },
];

export interface TabRecord {
  route: string;
  label: string;
  source: ScreenSource;
  isShakable: boolean;
}

/** The tabs that a user sees. A role that the app doesn't know counts as none. */
export function listTabs(inputs: TabInputs, labels: Labels): TabRecord[] {
  const type = allTypes.find((known) => known === inputs.storeType) ?? '';
  return rules
    .filter(({ types, isOffered }) => types.includes(type) && isOffered(inputs))
    .map(({ route, source, label, isShakable = false }) => ({
      route,
      source,
      label: label(labels, type) ?? '',
      isShakable,
    }));
}

/** Has the code of all tabs ready before one of them is pressed. */
export function preloadTabs(): void {
  for (const { source } of rules) {
    if (source instanceof LazyScreen) void source.preload();
  }
  void iconFonts.MaterialIcons.load();
  // The rules of prices run when they are loaded, which the first press in a basket shouldn't wait for.
  void import('#/state/product-cart/evaluation');
}
