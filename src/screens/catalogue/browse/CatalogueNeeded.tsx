import type { ReactNode } from 'react';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { ListNotice } from './ListNotice';

/** What an empty list says is true only with a catalogue; without one it can be asked for again. */
export function CatalogueNeeded({ children }: { children: ReactNode }) {
  const { Translate, ErrorTranslation } = useTranslate();
  const { loadCatalogue } = useProduct();
  const hasCatalogue = useAppSelector(
    (state) => !!state.productCart.extraData.formattedProducts?.length,
  );
  if (hasCatalogue) return children;
  return (
    <ListNotice
      title={ErrorTranslation.something_went_wrong}
      buttonTitle={Translate.No_Internet_Try_Again}
      onPress={() => void loadCatalogue()}
    />
  );
}
