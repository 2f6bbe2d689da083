import { environment } from '#/api/environment';
import { getCountryFlags } from '#/constants';
import type { RootState } from '#/state/root-state';
import { toNumber } from '#/utils/decimals';

/** Selects the points for the order itself, from whichever warehouse it comes. */
export const selectOrderPoints = ({ order }: RootState): number =>
  Math.floor(toNumber(order.estimatedPoints) + toNumber(order.externalEstimatedPoints));

/** Selects the points for the order's promotions; 0 in countries that don't show them. */
export const selectPromotionPoints = ({ productCart }: RootState): number =>
  getCountryFlags(environment.API_SITE_ID).showPromoPointsDeliveryMsg
    ? toNumber(productCart.promoRewardPoints)
    : 0;
