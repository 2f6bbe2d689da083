import { View } from 'react-native';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import type { TranslationResult } from '#/i18n/translation';
import { widthPercent } from '#/utils/viewport';
import { BasketProductSummary } from './BasketProductSummary';
import { BasketRewardSection } from './BasketRewardSection';
import { DepositSection, ReturnSection } from './basket-sections';
import { FreeProductSection } from './FreeProductSection';
import { FreuqentlyBaughtSection } from './FreuqentlyBaughtSection';
import { SuggestedSKUs } from './SuggestedSKUs';

interface CartProductFooterProps {
  /** True if the basket has lines. */
  showFooter: boolean;
  /** True if the basket only has containers to return, in a country where that is an order. */
  showDepositsOnly: boolean;
  config: ProductSettings;
  translate: TranslationResult['Translate'];
}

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
