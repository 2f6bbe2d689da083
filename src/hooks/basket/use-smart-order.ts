import { useRef, useState } from 'react';
import { environment } from '#/api/environment';
import type { RecordId, SuggestedOrderLine } from '#/domain/pricing/types';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import type { LocalFile } from '#/platform/upload/types';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { getSmartOrderAction, sendSmartOrderBudgetAction } from '#/state/product-cart/smart-order';
import { selectSuggestedOrder } from '#/state/selectors';
import { getSmartOrderStatusAction, sendSmartOrderImageAction } from '#/state/store/loading';
import { getCountryIdentifier } from '#/utils/sites';

/** The service takes a price as its digits alone: "$ 9,50" is 950. */
const readDigits = (price: string | null | undefined) => Number(price?.replace(/\D/g, '') ?? '');

/** The service that works out an order from photos of the store's racks, and makes it fit a budget. */
export function useGSCAF() {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const brainStatus = useAppSelector(
    (state) => state.store.smartOrderStatus?.data?.smartOrderStatus,
  );
  const brainProducts = useAppSelector(selectSuggestedOrder);
  const [isBudgetLoading, setBudgetLoading] = useState(false);
  // Prices by the products' external ids. What is written here is sent in the same press, before
  // anything is rendered.
  const shownPrices = useRef(new Map<string, { price: number; units: number }>());

  const describeStore = () => ({
    storeId: String(store.getState().store.currentStore?.storeId ?? ''),
    countryName: getCountryIdentifier(environment.API_SITE_ID, true),
  });

  /** The smart order as it is shown: only its lines that are, in their present quantities. */
  const getShownOrder = (lines: readonly Pick<SuggestedOrderLine, 'product'>[]) => {
    const shown = new Set(lines.map(({ product }) => String(product.externalId)));
    const { smartOrder } = store.getState().productCart.extraData;
    return smartOrder?.cafOrder?.products
      ?.filter(({ ProductID }) => shown.has(String(ProductID)))
      .map((recommendation) => {
        const { price = 0, units = 0 } =
          shownPrices.current.get(String(recommendation.ProductID)) ?? {};
        return { ...recommendation, SuggestedUnits: units, Price: price };
      });
  };

  return {
    brainStatus,
    brainProducts,

    getSmartOrderStatus: async (): Promise<void> => {
      await dispatchApi(getSmartOrderStatusAction, describeStore());
    },
    getSmartOrder: async (): Promise<void> => {
      await dispatchApi(getSmartOrderAction, describeStore());
    },

    /**
     * Sends the photos. False when the service lacks one of them; all have to be sent again then.
     */
    handleSubmitSmartOrderImages: (photos: readonly LocalFile[], message = ''): Promise<boolean> =>
      dispatchApi(sendSmartOrderImageAction, {
        ...describeStore(),
        siteId: environment.API_SITE_ID,
        photos,
        message,
      }),

    /** Tells what a shown line costs, and how many units it has. */
    handlePriceCalculated: (
      externalId: RecordId,
      price: string | null | undefined,
      units: number,
    ): void => {
      shownPrices.current.set(String(externalId), { price: readDigits(price), units });
    },

    /**
     * Whether a new budget is being worked on. Stays true after the service has accepted it, until
     * `endBudgetRevision`.
     */
    isBudgetLoading,
    endBudgetRevision: () => setBudgetLoading(false),
    handleSendSmartOrderBudget: async (
      budget: string,
      cartPrice: number,
      lines: readonly Pick<SuggestedOrderLine, 'product'>[],
    ): Promise<boolean> => {
      setBudgetLoading(true);
      const answer = await dispatchApi(sendSmartOrderBudgetAction, {
        ...describeStore(),
        siteId: environment.API_SITE_ID,
        budget,
        cartPrice,
        products: getShownOrder(lines),
      });
      const isAccepted = answer !== false && answer.data.status === 200;
      if (!isAccepted) setBudgetLoading(false);
      return isAccepted;
    },
  };
}
