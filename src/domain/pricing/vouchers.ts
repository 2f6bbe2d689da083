import { RewardStatus } from '#/constants';
import type { CatalogueProductRecord } from '#/types/products';
import { isSameId } from './memoize';

type Product = Pick<CatalogueProductRecord, 'isRewardProduct' | 'outStock' | 'routeTypeId'>;

/** Whether a product makes an order: vouchers and what is sold out can't. */
export function isOrderable(product: Product | null | undefined): boolean {
  return !product?.isRewardProduct && !product?.outStock;
}

/** Whether a voucher has goods of its category to go out with, wherever in the basket they stand. */
export function hasGoodsFor(
  voucher: Product | null | undefined,
  products: readonly (Product | null | undefined)[],
): boolean {
  return products.some(
    (product) => isOrderable(product) && isSameId(product?.routeTypeId, voucher?.routeTypeId),
  );
}

export const isExpired = ({ rewardStatus }: Pick<CatalogueProductRecord, 'rewardStatus'>) =>
  rewardStatus?.toLowerCase() === RewardStatus.Expired.toLowerCase();
