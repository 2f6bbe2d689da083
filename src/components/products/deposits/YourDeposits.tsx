import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import type { CartLineRecord } from '#/types/carts';
import type { CatalogueProductRecord } from '#/types/products';
import { centeredRow, fill, widthPercent } from '#/utils/viewport';
import { BasketDepositCard, BasketReturnCard } from './basket-cards';
import { CheckoutDepositCard, CheckoutReturnCard } from './checkout-cards';

/** Products have calculated prices and a `product` field; containers are the record itself. */
type LineGoingBack = CartLineRecord & { product?: CatalogueProductRecord };

interface YourDepositsProps {
  deposits: readonly LineGoingBack[];
  /** True for products, false for containers. */
  isProductReturn?: boolean;
  config: ProductSettings;
  /** Makes the entries read-only. */
  isCheckout?: boolean;
  /** True if the order contains nothing else. */
  showDepositsOnly?: boolean;
  /** Opens the screen where the user adds more containers or products. */
  onAddRackToDeposit?: () => void;
  /** Removes all returned containers, or all returned products. */
  emptyAll?: () => void;
  testID?: string;
}

/** The containers or products that the store returns with the delivery. */
export function YourDeposits({
  deposits,
  isProductReturn = false,
  config,
  isCheckout = false,
  showDepositsOnly = false,
  onAddRackToDeposit,
  emptyAll = () => {},
  testID = 'your_deposits',
}: YourDepositsProps) {
  // Without products too, since it has the only link to the list of what can be returned.
  const isShown = deposits.length > 0 || (isProductReturn && onAddRackToDeposit);
  if (!isShown) return null;
  const CheckoutCard = isProductReturn ? CheckoutReturnCard : CheckoutDepositCard;
  const BasketCard = isProductReturn ? BasketReturnCard : BasketDepositCard;
  return (
    <View style={[styles.section, showDepositsOnly && styles.alone]} testID={testID}>
      <SectionTitle onPress={onAddRackToDeposit} />
      {deposits.map(({ id, item, product = item ?? { id }, quantity }) =>
        isCheckout ? (
          <CheckoutCard key={id} product={product} quantity={quantity} config={config} />
        ) : (
          <BasketCard
            key={id}
            product={product}
            config={config}
            isLastProduct={deposits.length === 1}
            emptyAll={emptyAll}
          />
        ),
      )}
    </View>
  );
}

function SectionTitle({ onPress }: { onPress?: () => void }) {
  const { Translate } = useTranslate();
  return (
    <TouchableWrapper
      onPress={onPress}
      disabled={!onPress}
      style={styles.header}
      testID="btn_your_deposits_add"
    >
      <Icon
        type={Icon.Types.MaterialIcons}
        name="add-box"
        size={widthPercent(7)}
        color={theme.PRIMARY_COLOR}
      />
      <View style={fill}>
        <Text style={styles.title}>{Translate.basket_your_deposits}</Text>
        <Text style={styles.description}>{Translate.basket_return_racks}</Text>
      </View>
      <Icon
        type={Icon.Types.Feather}
        name="chevron-right"
        size={widthPercent(6)}
        color={theme.PRIMARY_COLOR}
      />
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  section: { marginVertical: widthPercent(2), backgroundColor: color._WHITE },
  alone: { marginTop: widthPercent(-2), marginBottom: 0, backgroundColor: color._transparent },
  header: { ...centeredRow, gap: widthPercent(3), padding: widthPercent(4) },
  title: typography('SourceSansProSemiBold', [4.5, 6.2], color._171717),
  description: typography('SourceSansProRegular', [3.6, 5], color._565E66),
});
