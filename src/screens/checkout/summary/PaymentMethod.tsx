import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { PassiveRadioMark } from '#/components/filters/RadioMark';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { PaymentMode } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, widthPercent } from '#/utils/viewport';

export type PaymentModeValue = (typeof PaymentMode)[keyof typeof PaymentMode];

interface PaymentMethodProps {
  /** Name of the store's usual payment method, if it has one. */
  usualPayment?: string | null;
  selectedPaymentMode: PaymentModeValue;
  setSelectedPaymentMode: (mode: PaymentModeValue) => void;
}

/**
 * The choice between paying by card now and the usual payment method. The whole row of an option
 * can be pressed.
 */
export function PaymentMethod({
  usualPayment,
  selectedPaymentMode,
  setSelectedPaymentMode,
}: PaymentMethodProps) {
  const { PaymentMethodTranslations, Translate } = useTranslate();
  const options = [
    {
      // The confirmation names this way to pay with the same words, there as a sentence.
      title: (usualPayment || Translate.ConfirmOrderModal_payment_description_text).replace(
        /\.$/,
        '',
      ),
      mode: PaymentMode.OFFLINE,
    },
    {
      title: PaymentMethodTranslations.payment_method_add,
      mode: PaymentMode.ONLINE,
    },
  ];
  return (
    <View style={styles.section} testID="digital_payment_method">
      <Text style={styles.title}>{Translate.PaymentMethod_header}</Text>
      <View role="radiogroup">
        {options.map(({ mode, title }) => (
          <TouchableWrapper
            key={mode}
            role="radio"
            aria-checked={mode === selectedPaymentMode}
            onPress={() => setSelectedPaymentMode(mode)}
            style={styles.option}
            testID={`payment_mode_${mode}`}
          >
            <Text style={styles.optionTitle}>{title}</Text>
            <PassiveRadioMark value={mode === selectedPaymentMode} />
          </TouchableWrapper>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: widthPercent(3), backgroundColor: color._F3F5F6 },
  title: {
    // Same indentation as the options.
    marginHorizontal: widthPercent(6),
    ...typography('SourceSansProSemiBold', [4.4, 6]),
  },
  option: {
    ...centeredRow,
    gap: widthPercent(3),
    paddingVertical: widthPercent(1.5),
    paddingStart: widthPercent(6),
    paddingEnd: widthPercent(4.5),
    borderBottomWidth: 2,
    borderBottomColor: theme.LANGUAGE_SELECTOR_SEPARATOR_COLOR,
  },
  optionTitle: { flex: 1, ...typography('SourceSansProRegular', 4.5) },
});
