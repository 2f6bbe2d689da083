import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ProductDisplayCountCard as CountCard } from '#/components/lists/ProductDisplayCountCard';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';

interface ProductDisplayCountCardProps {
  /** The plural; one product has a word of its own. */
  productCountText?: string;
  countTextStyle?: StyleProp<TextStyle>;
  resultTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** How many products the basket holds. Racks count only where there is nothing else. */
export function useBasketCount(): number {
  const { showDepositFeeAndReturn } = useLocalFeatureFlag();
  return useAppSelector(({ productCart: { productsCount, depositCount } }) => {
    const goodsCount = productsCount - depositCount;
    return goodsCount <= 0 && showDepositFeeAndReturn ? depositCount : goodsCount;
  });
}

/** Shows how many products the basket holds. */
export function ProductDisplayCountCard({
  productCountText,
  ...look
}: ProductDisplayCountCardProps) {
  const { Translate } = useTranslate();
  const count = useBasketCount();
  const plural = productCountText || Translate.OrderView_product_catalogue_products;
  const isOne = count === 1 && productCountText;
  return (
    <CountCard
      {...look}
      productsCount={count}
      resultText={isOne ? Translate.Basket_product_label : plural}
    />
  );
}
