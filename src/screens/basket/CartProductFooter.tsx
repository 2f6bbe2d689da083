import { View } from 'react-native';
import { DepositSection, ReturnSection } from '#/components/deposits/basket-sections';
import { FreeProductSection } from '#/components/gifts/FreeProductSection';
import { BasketRewardSection } from '#/components/loyalty/BasketRewardSection';
import { BasketProductSummary } from '#/components/products/BasketProductSummary';
import { PrivacyPolicyFooter } from '#/components/shared/PrivacyPolicyFooter';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import type { TranslationResult } from '#/i18n/translation';
import { widthPercent } from '#/utils/frame';
import { FreuqentlyBaughtSection } from './FreuqentlyBaughtSection';
import { SuggestedSKUs } from './SuggestedSKUs';

interface CartProductFooterProps {
  /** The basket has lines. */
  showFooter: boolean;
  /** It has racks and nothing else, where those make an order. */
  showDepositsOnly: boolean;
  config: ProductSettings;
  translate: TranslationResult['Translate'];
}

/** All that stands below the lines of the basket. */
export function CartProductFooter({
  showFooter,
  showDepositsOnly,
  config,
  translate,
}: CartProductFooterProps) {
  if (!showFooter && !showDepositsOnly) return null;
  return (
    <View style={{ marginTop: widthPercent(2) }} testID="basket_footer">
      <DepositSection config={config} />
      {!showDepositsOnly && (
        <>
          <ReturnSection config={config} />
          <FreuqentlyBaughtSection translate={translate} config={config} />
          <FreeProductSection config={config} />
          <BasketRewardSection config={config} />
          <SuggestedSKUs translate={translate} config={config} />
        </>
      )}
      <BasketProductSummary />
      {!showDepositsOnly && <PrivacyPolicyFooter />}
    </View>
  );
}
