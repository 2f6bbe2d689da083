import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { ScaleProgressBarWithLabel } from '#/components/feedback/ScaleProgressBarWithLabel';
import { CreditBlockErrorCard } from '#/components/help/CreditBlockErrorCard';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { OrderCreditRecord } from '#/types/orders';
import { centeredRow, fill, widthPercent } from '#/utils/viewport';
import { useStoreCredit } from '../use-store-credit';

interface StoreCreditViewProps {
  orderCredit: OrderCreditRecord;
  /** True if a credit block also puts rewards on hold. */
  isStatusBlocked: boolean;
}

export function StoreCreditView({ orderCredit, isStatusBlocked }: StoreCreditViewProps) {
  const credit = useStoreCredit(orderCredit);
  const { Translate, creditUsed: threshold, currencyFormat } = credit;
  return (
    <View style={styles.section} testID="store_credit_view">
      <View>
        <Text role="heading" style={styles.title}>
          {Translate.MyProfileView_credit_balance_title}
        </Text>
        <Text style={styles.text}>
          {`${Translate.MyProfileView_credit_balance} : ${currencyFormat(orderCredit.limit)}`}
        </Text>
      </View>
      <ScaleProgressBarWithLabel
        status={credit.progressStatus}
        percentageValue={credit.progressPercentage}
        labels={credit.progressBarLabels}
        showBottomLabel
        isCreditManagement
      />
      <View style={styles.info}>
        <Icon type={Icon.Types.Feather} name="info" size={16} color={COLOR.SECONDARY_TEXT} />
        <Text style={[styles.text, fill]}>{Translate.MyProfileView_credit_banner_footer}</Text>
      </View>
      {Boolean(threshold) && (
        <CreditBlockErrorCard
          iconType={Icon.Types.Feather}
          iconName={credit.alertIcon}
          iconStyle={{ color: credit.fillColor }}
          title={credit.creditUsageTitle}
          style={[styles.notice, { backgroundColor: credit.bgColor }]}
          buttonTitle={Translate.Credit_Balance_Contact_Helpline}
          onPress={credit.handleRedirect}
          testID="credit_usage_notice"
        />
      )}
      {isStatusBlocked && (
        <CreditBlockErrorCard
          iconType={Icon.Types.Feather}
          iconName="alert-octagon"
          iconStyle={styles.red}
          title={Translate.Credit_block_message}
          style={[styles.notice, styles.redBackground]}
          testID="credit_block_notice"
        />
      )}
      {credit.isCreditOverdue && (
        <CreditBlockErrorCard
          iconType={Icon.Types.MaterialCommunityIcons}
          iconName="alert-outline"
          iconStyle={styles.red}
          title={Translate.Credit_Overdue_Message}
          style={[styles.notice, styles.redBackground]}
          buttonTitle={Translate.Credit_Balance_Contact_Helpline}
          onPress={credit.handleRedirect}
          testID="credit_overdue_notice"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(3) },
  title: typography('NotoSansSemiBold', 4.2, COLOR.PRIMARY_TEXT),
  text: typography('NotoSansRegular', [3.2, 5], COLOR.SECONDARY_TEXT),
  info: { ...centeredRow, gap: widthPercent(2) },
  notice: { marginVertical: 0, borderRadius: widthPercent(3) },
  red: { color: color._DA291C },
  redBackground: { backgroundColor: color._FCEBEA },
});
