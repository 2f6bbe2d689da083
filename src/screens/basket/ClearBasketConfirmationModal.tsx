import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { OverlayModal } from '#/components/popups/OverlayModal';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/viewport';
import type { ClearBasketHandle } from './use-basket';

interface ClearBasketConfirmationModalProps {
  ref?: Ref<ClearBasketHandle>;
  translate: TranslationResult['Translate'];
  onConfirm: () => void;
}

/** Asks before the basket is emptied. Only its buttons close it. */
export function ClearBasketConfirmationModal({
  ref,
  translate,
  onConfirm,
}: ClearBasketConfirmationModalProps) {
  const [isShown, setShown] = useState(false);
  const close = () => setShown(false);
  useImperativeHandle(ref, () => ({
    openClearBasket: () => setShown(true),
    closeClearBasket: close,
  }));
  return (
    <OverlayModal
      visible={isShown}
      renderBody={() => (
        <View style={styles.body} testID="clear_basket_confirmation">
          <appImages.WarningIcon width={widthPercent(12)} height={widthPercent(12)} />
          <Text role="heading" style={styles.title}>
            {translate.Basket_clear_basket_confirmation_title}
          </Text>
          <Button
            title={translate.Basket_clear_basket_confirmation_yes_label}
            onPress={() => {
              onConfirm();
              close();
            }}
            testID="btn_clear_basket_yes"
          />
          <Button
            variant="secondary"
            title={translate.Basket_clear_basket_confirmation_no_label}
            onPress={close}
            style={{ backgroundColor: theme.PRIMARY_BG_COLOR }}
            textStyle={{ color: theme.PRIMARY_COLOR }}
            testID="btn_clear_basket_no"
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: widthPercent(4) },
  title: { textAlign: 'center', ...typography('NotoSansBold', 'h5', color._171717) },
});
