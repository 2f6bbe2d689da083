import {
  RenderNewDiscountInfo,
  RenderOldDiscountInfo,
} from '#/components/products/cards/LineDiscountInfo';
import {
  getLayeredPromo,
  hasProductDiscount,
  isWithoutCondition,
} from '#/components/products/cards/promotion-facts';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useLayeredPercent } from '#/hooks/catalogue/use-product-card-price';
import { readPositive } from '#/utils/decimals';
import type { LineTextProps } from './line-texts';

/** From how many units on the product has its fixed discount; 0 where nothing is said. */
function getBuyQuantity({ discount }: CatalogueProductRecord): number {
  const fields = discount?.promotion?.fixedDiscount?.promo?.fields;
  return readPositive(fields?.find(({ buy_qty }) => buy_qty !== undefined)?.buy_qty);
}

/** What the discounts of an ordered product say. */
export function LineLabels({
  product,
  quantity,
  translate,
  config,
}: Omit<LineTextProps, 'testID'> & { quantity: number }) {
  const layeredPercentage = useLayeredPercent(product);
  const { applicableFixedDiscount, isNewDesignEnabled } = config.featureFlags;
  const buyQuantity = getBuyQuantity(product);
  const Labels = isNewDesignEnabled ? RenderNewDiscountInfo : RenderOldDiscountInfo;
  return (
    <Labels
      discount={product.discount}
      contractualDiscountValue={product.contractualDiscount?.value}
      isOnlineFixedDiscount={
        product.discount?.promotion?.fixedDiscount?.fixedPricing?.isOnlineFixedPromo
      }
      isLayeredPromo={getLayeredPromo(product) !== undefined}
      layeredPercentage={layeredPercentage}
      applicableFixedDiscount={applicableFixedDiscount && hasProductDiscount(product)}
      isFixedPromoApplied={buyQuantity > 0 && quantity >= buyQuantity}
      withoutConditionPromo={isWithoutCondition(product)}
      outStock={product.outStock}
      isRewardProduct={product.isRewardProduct}
      translate={translate}
      config={config}
    />
  );
}
