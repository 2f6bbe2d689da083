import type { CountryName } from '../../src/constants';
import type { BackendContext } from '../context';
import { toLocalMoney } from '../market';
import { routeState } from '../state';
import { type Campaign, campaigns } from './campaigns';
import { goods } from './goods';
import { getBook } from './order-records';
import { getGiftIds, isInForce } from './priced-products';
import type { Shelf } from './products';
import { getSize } from './size';
import { getDiscounts } from './terms';

/** Promotions with a sold-out gift are no fun to try. */
const promised = new Set(
  campaigns.flatMap((campaign) => [
    ...getGiftIds(campaign),
    ...campaign.conditions.flatMap(({ productsCombinationData = [] }) =>
      productsCombinationData.map(({ id }) => id),
    ),
  ]),
);

/** Cases left of what is short. Of everything else there is plenty. */
export const getStock = routeState(() => {
  const stock = new Map<number, number>();
  for (const { id } of goods) {
    if (promised.has(id)) continue;
    if (id % 31 === 0) stock.set(id, 0);
    else if (id % 37 === 5) stock.set(id, 6);
  }
  return stock;
});

/** Ids of promotions that were ended before their time. */
export const getEndedCampaigns = routeState(() => new Set<number>());

const hasOrdered = (context: BackendContext, storeId: string) =>
  Boolean(getBook(context).get(storeId)?.length);

export function getShelf(context: BackendContext, storeId: string): Shelf {
  const { country, url } = context;
  return {
    country,
    url,
    storeId,
    stock: getStock(context),
    size: getSize(context).products,
    isWelcomed: hasOrdered(context, storeId),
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

/** What the store is offered now. */
export function getCampaigns(context: BackendContext, storeId: string): Campaign[] {
  const isNewStore = getDiscounts(storeId).welcomeDiscount > 0 && !hasOrdered(context, storeId);
  const stock = getStock(context);
  const ended = getEndedCampaigns(context);
  return campaigns
    .filter(
      (campaign) =>
        !ended.has(campaign.id) &&
        (isNewStore || !campaign.isWelcome) &&
        isInForce(campaign, { stock }),
    )
    .map((campaign) => inLocalMoney(context.country, campaign));
}
