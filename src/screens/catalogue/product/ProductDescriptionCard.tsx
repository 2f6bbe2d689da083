import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { ProductDiscountLabels } from '#/components/products/cards/ProductDiscountLabels';
import {
  ProductPriceContainer,
  type ProductPriceContainerProps,
} from '#/components/products/cards/ProductPriceContainer';
import {
  getLayeredPromo,
  hasProductDiscount,
  hasUnconditionalGift,
} from '#/components/products/cards/promotion-facts';
import { UnitPerCaseContainer } from '#/components/products/cards/UnitPerCaseContainer';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLayeredPercent } from '#/hooks/catalogue/use-product-card-price';
import { toPositiveNumber } from '#/utils/decimals';
import { onlyCollects } from '#/utils/stores';
import { widthPercent } from '#/utils/viewport';

type ProductDescriptionCardProps = Pick<
  ProductPriceContainerProps,
  'data' | 'translate' | 'config'
>;

/** All texts on a product's page: name, price, discounts and description. */
export function ProductDescriptionCard(props: ProductDescriptionCardProps) {
  const { data, config } = props;
  const { getLocaleValue } = config.methods;
  const size = getLocaleValue(data.displaySize);
  const description = getLocaleValue(data.longDescription);
  const isCollectingOnly = onlyCollects(config.selectors.permission);
  return (
    <View style={styles.card} testID="vw_product_description_card">
      <Text role="heading" style={styles.name}>
        {getLocaleValue(data.displayName)}
      </Text>
      {size !== '' && <Text style={styles.text}>{size}</Text>}
      {isCollectingOnly ? (
        <UnitPerCaseContainer {...props} />
      ) : (
        <>
          <ProductPriceContainer {...props} />
          <Discounts {...props} />
        </>
      )}
      {description !== '' && <Text style={[styles.text, styles.description]}>{description}</Text>}
    </View>
  );
}

/**
 * Badges if the store has its own discount, tags if there are only promotions. Promotions that
 * apply to every order have none.
 */
function Discounts({ data, translate, config }: ProductDescriptionCardProps) {
  const { discount } = data;
  const layeredPercentage = useLayeredPercent(data);
  const hasBadges = toPositiveNumber(discount?.contractualDiscount?.value) > 0;
  const isOnline = discount?.promotion?.fixedDiscount?.fixedPricing?.isOnlineFixedPromo;
  if (!hasBadges && (hasUnconditionalGift(data) || isOnline)) return null;
  return (
    <ProductDiscountLabels
      discount={discount}
      translate={translate}
      config={config}
      isProductProof
      isLayeredPromo={getLayeredPromo(data) !== undefined}
      layeredPercentage={layeredPercentage}
      hasSplitRule={Boolean(config.selectors.splitRule)}
      applicableFixedDiscount={
        config.featureFlags.applicableFixedDiscount && hasProductDiscount(data)
      }
      contractualDiscountValue={discount?.contractualDiscount?.value}
      rewardPointStyle={hasBadges && styles.badge}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: widthPercent(1), padding: widthPercent(4), backgroundColor: color._WHITE },
  name: typography('NotoSansSemiBold', 'h5', color._171717),
  text: typography('NotoSansRegular', [4, 6], color._565E66),
  description: { marginTop: widthPercent(3), color: color._171717 },
  badge: { borderRadius: widthPercent(100), paddingHorizontal: widthPercent(3) },
});
