import { useState } from 'react';
import { useHelpline } from '#/components/help/use-helpline';
import { AlertPopup } from '#/components/sign-in/AlertPopup';
import { MyStoreView } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCategories } from '#/state/selectors';
import type { OrderCreditRecord } from '#/types/orders';
import { getCreditInfoForCategories } from '../category-credit';
import { CategoryCreditBalanceCard } from './CategoryCreditBalanceCard';
import { CreditBalanceCard } from './CreditBalanceCard';
import { StoreCreditView } from './StoreCreditView';

interface StoreCreditProps {
  orderCredit: OrderCreditRecord;
  isStatusBlocked: boolean;
}

/** The store's credit, which looks different in each design. */
export function StoreCredit({ orderCredit, isStatusBlocked }: StoreCreditProps) {
  const { translateTo } = useTranslate();
  const helpline = useHelpline();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const [isHelpOpen, setHelpOpen] = useState(false);
  if (isNewDesignEnabled) {
    return <StoreCreditView orderCredit={orderCredit} isStatusBlocked={isStatusBlocked} />;
  }
  return (
    <>
      <CreditBalanceCard orderCredit={orderCredit} showHelplineModal={() => setHelpOpen(true)} />
      <AlertPopup
        visible={isHelpOpen}
        iconName="call-outline"
        title={translateTo(MyStoreView.store_credit_block_contact_helpline_popup_title)}
        text={translateTo(MyStoreView.store_credit_block_contact_helpline_popup_message)}
        buttonTitle={translateTo(MyStoreView.store_credit_block_call_helpline_button_title)}
        onPress={helpline.call}
        onClose={() => setHelpOpen(false)}
        testID="credit_help"
      />
    </>
  );
}

/** The credit of each category, where limits are set by category. */
export function useStoreInfoCard() {
  const { currentLanguageCode } = useLanguage();
  const { CreditManagementCreditLimit } = useGBFeatureFlagHook();
  const credits = useAppSelector((state) => state.credit.userCreditInfo);
  const categories = useAppSelector(selectCategories);
  return {
    creditInfoForCategories: CreditManagementCreditLimit
      ? getCreditInfoForCategories(credits, categories, currentLanguageCode)
      : [],
  };
}

export function CategoryCredits() {
  return useStoreInfoCard().creditInfoForCategories.map(({ id, ...credit }) => (
    <CategoryCreditBalanceCard key={id} {...credit} />
  ));
}
