import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type CustomAlertHandle, CustomAlertModal } from '#/components/popups/CustomAlertModal';
import { AppImagesId } from '#/constants';
import type { BasketAlertTexts } from '#/hooks/basket/minimum-order/alert-texts';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { views } from '#/hooks/navigation/routes';
import type { TranslationResult } from '#/i18n/translation';

export interface BasketAlertHandle {
  show: (texts: BasketAlertTexts) => void;
}

interface BasketMinimumQuantityModalProps {
  ref?: Ref<BasketAlertHandle>;
  config: ProductSettings;
  translate: TranslationResult['Translate'];
}

/** Explains why the checkout doesn't open, and links to the products. */
export function BasketMinimumQuantityModal({
  ref,
  config: { methods },
  translate,
}: BasketMinimumQuantityModalProps) {
  const alert = useRef<CustomAlertHandle>(null);
  const [texts, setTexts] = useState<BasketAlertTexts>({ title: '' });
  useImperativeHandle(ref, () => ({
    show: (next) => {
      setTexts(next);
      alert.current?.open();
    },
  }));
  const close = () => alert.current?.close();
  return (
    <CustomAlertModal
      ref={alert}
      subTitle={texts.title}
      subText={texts.text}
      icon={false}
      imagePath={methods.getAppImagesById(AppImagesId.WarningAmber)}
      isSourceVisible={false}
      showHelpline={false}
      primaryButton={{
        enabled: true,
        title: translate.OrderView_headerTitle,
        onPress: () => {
          close();
          methods.RedirectToView(views.order);
        },
      }}
      onCloseModal={close}
    />
  );
}
