import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { typography } from '#/components/theme/fonts';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';

interface FloatingPayButtonProps {
  /** Ref of the box around the button, whose place on the screen is measured. */
  compRef?: Ref<View>;
  /** Called when the layout has changed the button's position. */
  onLayout?: () => void;
  amount: number;
  style?: StyleProp<ViewStyle>;
  buttonStyles?: StyleProp<ViewStyle>;
  disabled?: boolean;
  handleSubmit: () => void;
}

export function FloatingPayButton({
  compRef,
  onLayout,
  amount,
  style,
  buttonStyles,
  disabled,
  handleSubmit,
}: FloatingPayButtonProps) {
  const { PaymentMethodTranslations } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  return (
    <View
      ref={compRef}
      onLayout={onLayout}
      collapsable={false}
      style={style}
      testID="btn_placeOrder"
    >
      <ButtonRightArrow
        title={PaymentMethodTranslations.stripe_cta_label}
        subTitle={currencyFormat(amount)}
        titleContainerStyle={styles.texts}
        subTitleStyle={styles.amount}
        showIcon={false}
        disabled={disabled}
        onPress={handleSubmit}
        style={buttonStyles}
        touchableOpacityTestID="place_order_button"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { justifyContent: 'space-between' },
  amount: typography('SourceSansProSemiBold', 5),
});
