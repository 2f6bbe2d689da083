import { divide, sumOf, tidy, toPositiveNumber } from '#/utils/decimals';
import { indexBy } from '../look-ups';
import { getLineAmounts, readPlaces } from '../money';
import { GetFreeProductsByCart, GetFreeProductsByProduct } from '../promotions/gifts';
import { getProductMinimumQuantity } from '../quantities';
import type {
  CartExtraData,
  CartLineRecord,
  CatalogueProductRecord,
  LineAmountsRecord,
  PricedLineRecord,
  SplitOrderDetailsRecord,
} from '../types';
import { isBeverage, splitOrder } from '../warehouse-split';
import { getCartItem, getPricingTerms, priceOneLine } from './cart-products';
import { getTaxPlaces, noDiscounts } from './priced-lines';

/** The price of a product as cards show it, with taxes on the sites that show them. */
export interface CardPriceRecord {
  /** Price of one order unit, after all that is taken off at this quantity. */
  price: number;
  /** Price of one order unit without promotions: crossed out where it is higher than `price`. */
  regularPrice: number;
  /** Price of one base unit. */
  unitPrice: number;
  /** Price of the whole quantity. */
  total: number;
  quantity: number;
}

/** The cart that the product is in, or would come into. */
export interface SurroundingCart {
  productsData: readonly CartLineRecord[];
  /** How the cart is split between the warehouses, if that is known. */
  splitOrderDetails?: SplitOrderDetailsRecord | null;
  /** The cart's lines with their amounts, if these are known. */
  pricedLines?: readonly PricedLineRecord[];
  extraData: CartExtraData;
}

interface CardPriceRequest {
  product: CatalogueProductRecord;
  /** The quantity to price; without it that in the cart, or else the least that can be ordered. */
  quantity?: number | null;
  /** Whether the store hands the goods back. */
  isReturn?: boolean;
  cart: SurroundingCart;
}

const isSameSplit = (one: SplitOrderDetailsRecord, other: SplitOrderDetailsRecord) =>
  one.isSplit === other.isSplit &&
  one.isExternal === other.isExternal &&
  one.hasMoreThanBeverage === other.hasMoreThanBeverage;

/** How the lines would be split: what the external warehouse serves has prices of its own. */
function splitLines(
  cartLines: readonly CartLineRecord[],
  extraData: CartExtraData,
): SplitOrderDetailsRecord {
  const { splitRule } = extraData;
  const lines = [...cartLines];
  if (!splitRule) return splitOrder(lines, null, 0);
  // Gifts can only lift the beverages over the rule's threshold. In a full cart they are there
  // already, and to work out all its gifts for one more product would take longer than all the rest.
  const withoutGifts = splitOrder(lines, splitRule, 0);
  const withAnyGifts = splitOrder(lines, splitRule, Number.POSITIVE_INFINITY);
  if (isSameSplit(withoutGifts, withAnyGifts)) return withoutGifts;
  const { products, promos } = getPricingTerms(extraData);
  const gifts = [
    ...GetFreeProductsByCart(lines, promos, products),
    ...lines.flatMap(
      ({ item, quantity }) => GetFreeProductsByProduct(quantity, item?.discount?.promotion) ?? [],
    ),
  ].filter(({ product }) => isBeverage(product.categoryType));
  return splitOrder(
    lines,
    splitRule,
    sumOf(gifts, ({ freeProductQty }) => freeProductQty),
  );
}

function getShownPrice(
  { derivedNetPrice, derivedNetPriceExternal }: LineAmountsRecord,
  isExternal: boolean,
): number {
  return isExternal ? derivedNetPriceExternal : derivedNetPrice;
}

/** What the line would cost if the cart took nothing off it. */
function getRegularPrice(
  { cashDiscount, derivedPromoDiscount, isExternal, product, quantity, ...line }: PricedLineRecord,
  { siteId, totalPriceDecimalPlaces }: ReturnType<typeof getPricingTerms>,
): number {
  const { fixedDiscount, layered, layeredCombination, onlineFixedDiscount } = derivedPromoDiscount;
  const welcome = isExternal ? line.welcomeDiscountAmountExternal : line.welcomeDiscountAmount;
  const reductions = [fixedDiscount, layered, layeredCombination, onlineFixedDiscount, welcome];
  const isReduced = cashDiscount > 0 || reductions.some((reduction) => reduction > 0);
  if (!isReduced) return getShownPrice(line, isExternal);
  const taxPlaces = getTaxPlaces(siteId, readPlaces(totalPriceDecimalPlaces));
  const settings = { siteId, welcomeDiscount: 0, taxPlaces };
  const regular = getLineAmounts(product, quantity, { discounts: noDiscounts }, settings);
  return getShownPrice(regular, isExternal);
}

/** The product's line in this quantity, with the amounts that it has in the cart. */
function priceInCart(
  { product, isReturn = false, cart }: CardPriceRequest,
  held: CartLineRecord | undefined,
  quantity: number,
): PricedLineRecord {
  const { extraData, productsData, splitOrderDetails } = cart;
  const isAsHeld = held?.quantity === quantity;
  const known = isAsHeld ? indexBy(cart.pricedLines, 'id').get(product.id) : undefined;
  if (known?.quantity === quantity) return known;
  const line = isAsHeld
    ? held
    : { ...(held ?? getCartItem(product.id, product, quantity)), quantity };
  const lines = held
    ? productsData.map((entry) => (entry === held ? line : entry))
    : [...productsData, line];
  const isUnchanged = isAsHeld || isReturn;
  return priceOneLine(line, {
    ...getPricingTerms(extraData),
    // What is worked out from a list of lines is kept with that list.
    cartProducts: isAsHeld ? productsData : lines,
    orders:
      (isUnchanged && splitOrderDetails) || splitLines(isReturn ? productsData : lines, extraData),
    isReturnable: isReturn,
  });
}

/**
 * What the basket charges for a product in this quantity, beside the other lines of the cart. All
 * that shows the price of a product asks here, so that no card promises what no order keeps.
 */
export function getProductCardPrice(request: CardPriceRequest): CardPriceRecord {
  const { product, quantity, isReturn = false, cart } = request;
  const held = isReturn ? undefined : indexBy(cart.productsData, 'id').get(product.id);
  const minimum = getProductMinimumQuantity(product.unitMultiplier, product.minimumOrderQuantity);
  const count = toPositiveNumber(quantity) || toPositiveNumber(held?.quantity) || minimum;
  const priced = priceInCart(request, held, count);
  const total = getShownPrice(priced, priced.isExternal);
  const price = tidy(divide(total, count));
  return {
    price,
    regularPrice: tidy(divide(getRegularPrice(priced, getPricingTerms(cart.extraData)), count)),
    unitPrice: divide(price, toPositiveNumber(product.conversionMultiplierToBase) || 1),
    total,
    quantity: count,
  };
}
