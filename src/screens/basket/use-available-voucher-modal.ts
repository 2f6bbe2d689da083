import { useState } from 'react';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { hasUnusedVouchers } from '#/hooks/basket/vouchers';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { useAppStore } from '#/state/hooks';

/** The settings that components with a link to the vouchers need. */
export interface NavigationSettings {
  methods: Pick<ProductSettings['methods'], 'RedirectToView'>;
}

/** Reminds the user of unused vouchers, once each time the basket is opened. */
export function useAvailableVoucherModal({ config }: { config: NavigationSettings }) {
  const store = useAppStore();
  const { Translate: translate } = useTranslate();
  const { showVoucherModalInBasket } = useLocalFeatureFlag();
  const [isVoucherModalOpen, setOpen] = useState(false);
  const [wasVoucherModalDisplayed, setDisplayed] = useState(false);

  const closeVoucherModal = () => setOpen(false);
  return {
    translate,
    isVoucherModalOpen,
    closeVoucherModal,
    shouldOpenVoucherModal() {
      const isWanted = showVoucherModalInBasket && !wasVoucherModalDisplayed;
      if (!isWanted || !hasUnusedVouchers(store.getState().productCart)) return;
      setOpen(true);
      setDisplayed(true);
    },
    redirectToRewardProductsCatalogueView() {
      closeVoucherModal();
      const { rewardCartProducts: rewardProducts = [] } = store.getState().productCart.extraData;
      config.methods.RedirectToView(views.rewardProductsCatalogueView, { rewardProducts });
    },
  };
}
