import { StyleSheet, View } from 'react-native';
import { SortingItem } from '#/components/filters/SortingItem';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProSemiBold } from '#/components/kit/theme/fonts';
import { PaymentMode } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';

export type PaymentModeValue = (typeof PaymentMode)[keyof typeof PaymentMode];

interface PaymentMethodProps {
  /** How the store pays as usual, where that is settled. */
  usualPayment?: string | null;
  selectedPaymentMode: PaymentModeValue;
  setSelectedPaymentMode: (mode: PaymentModeValue) => void;
}

/** Whether a card pays now, or the store pays as usual. */
export function PaymentMethod({
  usualPayment,
  selectedPaymentMode,
  setSelectedPaymentMode,
}: PaymentMethodProps) {
  const { PaymentMethodTranslations, Translate } = useTranslate();
  const options = [
    {
      sequence: 0,
      // The same words as in the confirmation.
      title: usualPayment || Translate.ConfirmOrderModal_payment_description_text,
      sortType: PaymentMode.OFFLINE,
    },
    {
      sequence: 1,
      title: PaymentMethodTranslations.payment_method_add,
      sortType: PaymentMode.ONLINE,
    },
  ];
  return (
    <View style={styles.section} testID="digital_payment_method">
      <Text style={styles.title}>{Translate.PaymentMethod_header}</Text>
      <SortingItem
        optionArr={options}
        sortOptionValue={selectedPaymentMode}
        handleSortOption={({ sortType }) => setSelectedPaymentMode(sortType)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The line below the last option ends it.
  section: { paddingTop: widthPercent(3), backgroundColor: color._F3F5F6 },
  title: {
    // As far in as the options.
    marginHorizontal: widthPercent(6),
    fontFamily: SourceSansProSemiBold,
    fontSize: widthPercent(4.4),
    lineHeight: widthPercent(6),
  },
});
