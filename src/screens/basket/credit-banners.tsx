import { StyleSheet } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { CreditBlockErrorCard } from '#/components/help/CreditBlockErrorCard';
import { useHelpline } from '#/components/help/use-helpline';
import { color } from '#/components/theme/colors';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCurrentStore } from '#/state/selectors';
import { isCreditBlocked } from '#/utils/credit/credit';

function useHelpButton() {
  const { Translate } = useTranslate();
  const helpline = useHelpline();
  return {
    Translate,
    buttonTitle: Translate.Credit_Balance_Contact_Helpline,
    onPress: helpline.call,
  };
}

export function CreditOverdueBannerContainer() {
  const { checkAFHStore } = useLocalFeatureFlag();
  const isAfhStore = useAppSelector((state) => Boolean(selectCurrentStore(state)?.afhStore));
  const isOverdue = useAppSelector((state) => Number(state.order.orderCredit?.overdue) > 0);
  const { Translate, ...help } = useHelpButton();
  if (!isOverdue || (checkAFHStore && !isAfhStore)) return null;
  return (
    <CreditBlockErrorCard
      {...help}
      iconType={Icon.Types.MaterialCommunityIcons}
      iconName="alert-outline"
      iconStyle={styles.overdueIcon}
      title={Translate.Credit_Overdue_Message}
      style={[styles.banner, styles.overdue]}
      testID="basket_credit_overdue"
    />
  );
}

/**
 * Returns true if a banner above the basket says that this store can't order on credit, or at all.
 */
export function useIsBlockShown(): boolean {
  const { hideCreditBlockWarning, showCreditCheck } = useLocalFeatureFlag();
  return useAppSelector((state) => {
    const { salesBlockStatus, showCredit } = selectCurrentStore(state) ?? {};
    const isCreditShown = !showCreditCheck || showCredit === true;
    const showsError =
      isCreditBlocked(state.order.orderCredit) && !hideCreditBlockWarning && isCreditShown;
    return salesBlockStatus === true || showsError;
  });
}

export function SalesCreditBlockBannerContainer() {
  const isShown = useIsBlockShown();
  const { Translate, ...help } = useHelpButton();
  if (!isShown) return null;
  return (
    <CreditBlockErrorCard
      {...help}
      iconType={Icon.Types.MaterialCommunityIcons}
      iconName="alert-octagon-outline"
      iconStyle={styles.blockIcon}
      title={Translate.MyProfileView_credit_block}
      style={[styles.banner, styles.block]}
      testID="basket_credit_block"
    />
  );
}

const styles = StyleSheet.create({
  banner: { marginVertical: 0, borderRadius: 0 },
  overdue: { backgroundColor: color._FFF2D9 },
  overdueIcon: { color: '#B25E00' },
  block: { backgroundColor: color._FCEBEA },
  blockIcon: { color: color._DA291C },
});
