import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ProductDisplayCountCard as CountCard } from '#/components/lists/ProductDisplayCountCard';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';

interface ProductDisplayCountCardProps {
  /** The text for any number but 1. */
  productCountText?: string;
  countTextStyle?: StyleProp<TextStyle>;
  resultTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Returns how many cases are in the basket. Returned containers only count if there is nothing else.
 */
export function useBasketCount(): number {
  const { showDepositFeeAndReturn } = useLocalFeatureFlag();
  return useAppSelector(({ productCart: { depositCount, productsCount } }) => {
    const goodsCount = Math.max(productsCount - depositCount, 0);
    return goodsCount === 0 && showDepositFeeAndReturn ? depositCount : goodsCount;
  });
}

/** Shows the number of products in the basket. */
export function ProductDisplayCountCard({
  productCountText,
  ...styles
}: ProductDisplayCountCardProps) {
  const { Translate } = useTranslate();
  const count = useBasketCount();
  const label = count === 1 ? Translate.Basket_product_label : productCountText;
  return <CountCard {...styles} productsCount={count} resultText={label} />;
}
