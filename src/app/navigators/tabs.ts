import { type Permission, permissions } from '#/constants';
import { iconFonts } from '#/design-system/icon-fonts';
import { stackViews } from '#/hooks/navigation/routes';
import type { TabName } from '#/hooks/navigation/screen-params';
import type { TranslationResult } from '#/i18n/translation';
import { appImages } from '#/resources/icons/app-images';
import type { StoreAccessMap } from '#/types/stores';
import { mayUse } from './access';
import { HomeStackNavigator } from './HomeStack';
import { LazyScreen, type ScreenSource } from './screen';

export interface TabInputs {
  /** Permissions of the current store. */
  storeType?: string;
  accessList?: StoreAccessMap;
  /** True when the country has at least one type of activity. */
  hasActivities: boolean;
  /** False when the store's content disables activities. */
  enableActivities: boolean;
}

type Labels = TranslationResult['TabTranslation'];

type Icon = (typeof appImages)['HomeIcon'];

interface TabRule {
  /** The tab's icon, and its icon while it is open. */
  icons: readonly [Icon, Icon];
  source: ScreenSource;
  /** The permissions with which a store has the tab. */
  types: readonly StoreType[];
  isOffered: (inputs: TabInputs) => boolean;
  label: (labels: Labels, type: StoreType) => string;
  /** True when the tab shows the number of products in the basket. */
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

/** The tabs in their order. Only the first one is loaded at the start. */
const rules: Readonly<Record<TabName, TabRule>> = {
  [stackViews.homeTab]: {
    icons: [appImages.HomeIcon, appImages.HomeIconFocused],
    source: HomeStackNavigator,
    types: allTypes,
    isOffered: () => true,
    label: (labels) => labels.Home_label,
  },
  [stackViews.orderTab]: {
    icons: [appImages.ProductsIcon, appImages.ProductsIconFocused],
    source: new LazyScreen(async () => (await import('./ProductsStack')).NewOrderStackNavigator),
    types: allTypes,
    isOffered: mayOrder,
    label: (labels) => labels.Products_label,
  },
  [stackViews.opportunitiesTab]: {
    icons: [appImages.CrownMenuIcon, appImages.CrownFocused],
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
  [stackViews.activityTab]: {
    icons: [appImages.ActivitiesTabIcon, appImages.ActivitiesTabIconFocused],
    source: new LazyScreen(async () => (await import('./ActivityStack')).ActivityStackNavigator),
    types: [CE],
    isOffered: ({ hasActivities, enableActivities }) => hasActivities && enableActivities,
    label: (labels) => labels.Activity_label,
  },
  [stackViews.rewardsTab]: {
    icons: [appImages.RewardsIcon, appImages.RewardIconFocused],
    source: new LazyScreen(
      async () => (await import('./RewardsStack')).RewardsStackNavigatorCorvane,
    ),
    types: [CE, CEDO, ''],
    isOffered: ({ accessList }) =>
      (['rewards_catalogue', 'offers'] as const).some(mayUse(accessList)),
    label: (labels) => labels.Rewards_label,
  },
  [stackViews.basketTab]: {
    icons: [appImages.BasketIcon, appImages.BasketIconFocused],
    source: new LazyScreen(async () => (await import('./BasketStack')).BasketStackNavigator),
    types: [DO, CEDO, ''],
    isOffered: mayOrder,
    label: (labels) => labels.Basket_label,
    isShakable: true,
  },
};

export interface TabRecord extends Pick<TabRule, 'icons' | 'source'> {
  route: string;
  label: string;
  isShakable: boolean;
}

/** Returns the tabs for a store. Unknown permissions are treated as none. */
export function listTabs(inputs: TabInputs, labels: Labels): TabRecord[] {
  const type = allTypes.find((known) => known === inputs.storeType) ?? '';
  return Object.entries(rules)
    .filter(([, { types, isOffered }]) => types.includes(type) && isOffered(inputs))
    .map(([route, { icons, source, label, isShakable = false }]) => ({
      route,
      icons,
      source,
      label: label(labels, type) ?? '',
      isShakable,
    }));
}

/**
 * Loads the code of all tabs before one of them is pressed. One after the other: on a slow line they
 * would otherwise hold up what the first tab still needs.
 */
export async function preloadTabs(): Promise<void> {
  for (const { source } of Object.values(rules)) {
    if (source instanceof LazyScreen) await source.preload();
  }
  await iconFonts.MaterialIcons.load();
  // Importing the pricing modules takes time, which would delay the first press in a basket.
  await import('#/state/product-cart/evaluation');
}
