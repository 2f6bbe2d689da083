import { getRemoteFlags } from '#/api/remote-flags';
import { RewardsType } from '#/constants';
import { isSameId } from '#/domain/pricing/look-ups';
import type { CatalogueProductRecord, PricedLineRecord, RecordId } from '#/domain/pricing/types';
import type { CartState } from '#/state/product-cart/types';
import type { RootState } from '#/state/root-state';
import { toPositiveNumber } from '#/utils/decimals';
import { getShownCategory } from './basket-lines';

type Reward = Pick<CatalogueProductRecord, 'outStock' | 'rewardType' | 'routeTypeId'>;
type Line = Pick<PricedLineRecord, 'item' | 'product'>;

const isOfKind = ({ rewardType }: Reward, kind: string) => rewardType?.toLowerCase() === kind;

/** An empty basket has no route, and nor have the rewards that go with it. */
function isOnRoute({ routeTypeId }: Reward, route: RecordId | null): boolean {
  return route === null ? routeTypeId === null : isSameId(routeTypeId, route);
}

/** Whether the store has vouchers for this basket and has used none of their kind. */
export function hasUnusedVouchers({
  cartProducts,
  extraData,
  freeProductsCount,
}: Pick<CartState, 'extraData' | 'freeProductsCount'> & {
  cartProducts: { cartproducts: readonly Line[] };
}): boolean {
  const lines = cartProducts.cartproducts;
  const route = lines[0]?.item?.routeTypeId ?? null;
  // A discount is offered on top of free goods, a free product in their place.
  const kind = freeProductsCount > 0 ? RewardsType.Discount : RewardsType.Product;
  const isMeant = (reward: Reward) => isOfKind(reward, kind) && isOnRoute(reward, route);
  const isUsed = lines.some(
    ({ item, product }) => product.isRewardProduct && item && isMeant(item),
  );
  const rewards = extraData.rewardCartProducts ?? [];
  return !isUsed && rewards.some((reward) => !reward.outStock && isMeant(reward));
}

/** Why a voucher can't go into the basket as it is. */
export type VoucherObstacle = 'otherOrder' | 'sameGift' | 'limit' | 'notAllowed';

export function findVoucherObstacle(
  state: Pick<RootState, 'productCart'>,
  voucher: CatalogueProductRecord,
): VoucherObstacle | undefined {
  const { cartProducts, summaryDataValues } = state.productCart;
  const { blockSameTrevaloVoucherFreeGood, maxTrevaloVoucherUsageLimit } = getRemoteFlags();
  const { routeTypeId } = getShownCategory(state);
  // Vouchers go with goods only.
  if (routeTypeId === undefined || !isSameId(routeTypeId, voucher.routeTypeId)) return 'otherOrder';

  const { cartproducts: lines, freeProducts } = cartProducts;
  const gifts = [...freeProducts, ...lines.flatMap(({ freeProduct }) => freeProduct ?? [])];
  const isGift = gifts.some(({ product }) => isSameId(product.externalId, voucher.externalId));
  if (blockSameTrevaloVoucherFreeGood && voucher.externalId && isGift) return 'sameGift';

  const used = lines.filter(({ product }) => product.isRewardProduct);
  const limit = toPositiveNumber(maxTrevaloVoucherUsageLimit);
  if (limit > 0 && used.length >= limit) return 'limit';

  if (!isOfKind(voucher, RewardsType.Discount)) return undefined;
  // An order takes one discount, and what exceeds its total would be lost.
  const isDiscounted = used.some(({ product }) => isOfKind(product, RewardsType.Discount));
  const total = toPositiveNumber(summaryDataValues?.basketSummary.finalAmount);
  const isTooMuch = total < toPositiveNumber(voucher.rewardDiscountAmount);
  return isDiscounted || isTooMuch ? 'notAllowed' : undefined;
}
