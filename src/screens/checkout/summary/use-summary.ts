import { environment } from '#/api/environment';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCurrentStore } from '#/state/selectors';
import { GetTotal } from '#/utils/decimals';
import { isRewardsProductAdded } from '#/utils/rewards';
import { showPricesWithOutTaxDetails } from '#/utils/sites';
import { onlyOrders } from '#/utils/stores';
import { listGifts } from '../order-lines';
import { selectOrderPoints } from '../points';
import { createSummaryItems } from './summary-rows';

export function useSummary({ methods }: ProductSettings) {
  const { Translate: translate } = useTranslate();
  const { Basket_Deposits: hasDeposits } = useFeatureFlagHook();
  const { freeGoodRewardFlag, isNewDesignEnabled } = useGBFeatureFlagHook();
  const flags = useLocalFeatureFlag();
  const { isMexico, isSugarTaxApplicable, showTaxesWithZeroValue } = flags;
  const summary = useAppSelector(
    ({ productCart }) => productCart.foodSummaryDataValue?.checkoutSummary,
  );
  const hasFreeGoods = useAppSelector(
    ({ productCart }) =>
      flags.calculateFreeTrevaloProducts &&
      isRewardsProductAdded(freeGoodRewardFlag, productCart.foodsProducts?.cartproducts),
  );
  const freeProductQuantity = useAppSelector(({ productCart }) =>
    GetTotal(listGifts(productCart.cartProducts), 'freeProductQty'),
  );
  const ownPoints = useAppSelector(selectOrderPoints);
  const earnsPoints = useAppSelector(
    (state) => !onlyOrders(selectCurrentStore(state)?.permissions),
  );
  const points = earnsPoints ? ownPoints : 0;
  const isTotalOnly = showPricesWithOutTaxDetails(environment.API_SITE_ID);
  return {
    summary,
    isTotalOnly,
    /** Points for a message of their own; 0 in the new design, which has rows for them. */
    points: isNewDesignEnabled ? 0 : points,
    items: createSummaryItems(summary ?? {}, {
      translate,
      currencyFormat: methods.currencyFormat,
      isTotalOnly,
      isContractualInSubTotal: flags.includeContractualDiscountInSubTotal,
      hasFreeGoods,
      hasDeposits: Boolean(hasDeposits),
      isSugarTaxApplicable,
      showTaxesWithZeroValue,
      isMexico,
      isNewDesignEnabled,
      freeProductQuantity,
      points: flags.showPromoPointsDeliveryMsg ? 0 : points,
    }),
  };
}
