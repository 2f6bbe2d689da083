import { type CountryName, CountrySiteId, getCountryFlags } from '../../src/constants';
import type { BackendContext } from '../context';
import { toLocalMoney } from '../market';
import { routeState } from '../state';
import { type Campaign, campaigns, getRouteTypeId } from './campaigns';
import { getOrdersByStore } from './order-records';
import { getGiftIds, isActive } from './priced-products';
import type { CatalogueContext } from './products';
import { rangeProducts } from './range';
import { getSize } from './size';
import { getDiscounts } from './terms';

/**
 * Products that promotions give away or combine are never sold out, because users couldn't try
 * these promotions.
 */
const neverSoldOut = new Set(
  campaigns.flatMap((campaign) => [
    ...getGiftIds(campaign),
    ...campaign.conditions.flatMap(({ productsCombinationData = [] }) =>
      productsCombinationData.map(({ id }) => id),
    ),
  ]),
);

/** Cases in stock, by product. A product that isn't in it never sells out. */
export const getStock = routeState(() => {
  const stock = new Map<number, number>();
  for (const { id } of rangeProducts) {
    if (neverSoldOut.has(id)) continue;
    if (id % 31 === 0) stock.set(id, 0);
    else if (id % 37 === 5) stock.set(id, 6);
  }
  return stock;
});

/** Ids of promotions that were ended early. */
export const getEndedCampaigns = routeState(() => new Set<number>());

const hasOrdered = (context: BackendContext, storeId: string) =>
  Boolean(getOrdersByStore(context).get(storeId)?.length);

export function getCatalogueContext(context: BackendContext, storeId: string): CatalogueContext {
  const { country, url } = context;
  return {
    country,
    url,
    storeId,
    stock: getStock(context),
    size: getSize(context).products,
    hasUsedWelcomeDiscount: hasOrdered(context, storeId),
  };
}

const amountKeys = ['purchaseAmount', 'cash_discount'] as const;

function inLocalMoney(country: CountryName, campaign: Campaign): Campaign {
  const fields = campaign.fields.map((field) => {
    const key = amountKeys.find((name) => name in field);
    return key ? { ...field, [key]: toLocalMoney(country, Number(field[key])) } : field;
  });
  return { ...campaign, fields };
}

/**
 * Returns true if a campaign asks for snacks and beverages together in a country where an order has
 * only one of them.
 */
function isOutOfReach(country: CountryName, campaign: Campaign): boolean {
  const { categorySwitchOnAddCart } = getCountryFlags(CountrySiteId[country]);
  const isPair = campaign.banner.layout === 'pair';
  return categorySwitchOnAddCart && isPair && getRouteTypeId(campaign) === undefined;
}

/** Returns the campaigns that the store currently gets. */
export function getCampaigns(context: BackendContext, storeId: string): Campaign[] {
  const isNewStore = getDiscounts(storeId).welcomeDiscount > 0 && !hasOrdered(context, storeId);
  const stock = getStock(context);
  const ended = getEndedCampaigns(context);
  return campaigns
    .filter(
      (campaign) =>
        !ended.has(campaign.id) &&
        !isOutOfReach(context.country, campaign) &&
        (isNewStore || !campaign.isWelcome) &&
        isActive(campaign, { stock }),
    )
    .map((campaign) => inLocalMoney(context.country, campaign));
}
