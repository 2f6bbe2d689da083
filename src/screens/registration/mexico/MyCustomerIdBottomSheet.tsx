import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { TitledSheet } from '#/components/popups/TitledSheet';
import { color, theme } from '#/components/theme/colors';
import { SourceSansProBold, typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { surface, widthPercent } from '#/utils/viewport';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** Shows where the customer number is on the receipt that drivers hand out. */
export function MyCustomerIdBottomSheet({ isVisible, onClose }: Props) {
  const { Translate } = useTranslate();
  return (
    <TitledSheet
      visible={isVisible}
      title={Translate.MexicoRegistrationView_my_customer_id_modal_title}
      onClose={onClose}
      canBePulled
      closeTestID="my_customer_id_close_button"
    >
      <Text style={styles.subTitle}>
        {Translate.MexicoRegistrationView_my_customer_id_modal_subtitle}
      </Text>
      <Receipt />
    </TitledSheet>
  );
}

const supplier = [
  'BEBIDAS Y BOTANAS DEL VALLE',
  'S. DE R.L. DE C.V.',
  'SUCURSAL CENTRO 001',
  'AV. DE LOS FRESNOS 120',
  'TEL. 55 0000 0101',
  'TEL. 55 0000 0102',
  'RFC: BBV010101AB1',
];

/** A sample receipt. It is always in Spanish, as real receipts are. */
function Receipt() {
  return (
    <View style={styles.receipt} testID="vw_receipt">
      {supplier.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
      <Text style={[styles.line, styles.end]}>2023-08-03 14:33:13</Text>
      <Text style={styles.line}>
        {'SUCURSAL:  '}
        <Text style={styles.strong}># 001</Text>
      </Text>
      <Text style={styles.line}>
        VENDEDOR:
        <Text style={styles.strong}>{' # 001001'}</Text>
      </Text>
      <Text style={[styles.line, styles.strong, styles.end]}>LUCÍA ROBLES PRADO</Text>
      <Text style={styles.line}>RUTA: R10203</Text>
      <View style={styles.frame}>
        <Text style={[styles.line, styles.strong]}>ID CLIENTE: 0409372815</Text>
      </View>
      <Text style={styles.line}>NOMBRE: ABARROTES LA ESQUINA</Text>
      <Text style={styles.line}>TIPO PAGO CLIENTE: CREDITO DTS</Text>
      <Text style={styles.line}>REMISION: 50000078902</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  subTitle: {
    marginVertical: widthPercent(3),
    ...typography('SourceSansProRegular', [4, 5.8], theme.LABLE_COLOR),
  },
  receipt: { padding: widthPercent(4), ...surface(color._FFFCED, 2, color._D9DCDE) },
  line: { ...typography('SourceSansProRegular', [3.5, 5.4], color._171717), textAlign: 'left' },
  strong: { fontFamily: SourceSansProBold },
  end: { textAlign: 'right' },
  frame: {
    marginVertical: widthPercent(2),
    paddingVertical: widthPercent(1.5),
    paddingHorizontal: widthPercent(2),
    borderWidth: 2,
    borderColor: theme.PRIMARY_COLOR,
    ...surface(color._WHITE, 1.5),
  },
});
