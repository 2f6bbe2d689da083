import { createAction } from '@reduxjs/toolkit';
import type {
  PricingSnapshot,
  PromotionRuleRecord,
  PromotionRulesRecord,
} from '#/domain/pricing/types';
import type { PromotionContentEntry, PromotionResult } from './types';

// Answered by several slices; this file imports no reducer.

interface Failure {
  payload?: string;
  extraData?: PricingSnapshot;
}

export const promotionCallApi = createAction<{ extraData?: PricingSnapshot }>(
  'promotion/promotionCallApi',
);
export const promotionProductSuccess = createAction<{
  payload: PromotionRulesRecord;
  extraData?: PricingSnapshot;
}>('promotion/promotionProductSuccess');
export const promotionProductError = createAction<Failure>('promotion/promotionProductError');

/** What the promotions make of the catalogue; the cart prices its lines anew. */
export const allPromotionalProductSuccess = createAction<{
  payload: PromotionResult & {
    isBffMultipleCartPersist?: boolean;
    /** All promotions go; this says nothing about what is loaded. */
    cleanup?: boolean;
  };
  promoList?: PromotionRuleRecord[];
  IsPromotionPurchaseAmountWithVAT?: boolean;
  /** The catalogue is still on its way. */
  productLoading?: boolean;
  extraData?: PricingSnapshot;
}>('promotion/allPromotionalProductSuccess');
export const bffPromotionContent = createAction<PromotionContentEntry[]>(
  'promotion/bffPromotionContent',
);
export const clearPromotionState = createAction('promotion/clearPromotionState');
