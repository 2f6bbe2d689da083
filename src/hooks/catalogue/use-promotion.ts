import { useEffect, useEffectEvent, useState } from 'react';
import { ContentTag } from '#/constants';
import { GetPromotionalProducts } from '#/domain/pricing/promotion-rules';
import { setOnlineFixedDiscountConfig } from '#/domain/pricing/promotions/fixed-discounts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { afterInteractions } from '#/platform/interactions';
import { setAllPromotionsAction } from '#/state/global/actions';
import type { ContentItem } from '#/state/global/types';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { hasLoadFailed } from '#/state/loads/reducer';
import { markOnlineFixedPromotionsAction } from '#/state/product-cart/actions';
import {
  getAllProductPromotionsAction,
  updateAllPromotionalProductsAction,
} from '#/state/promotion/loading';
import type { PromotionContentEntry, PromotionResult } from '#/state/promotion/types';
import { selectStoreContent, selectStoreId, selectStoreType } from '#/state/selectors';
import { hasDateBetween } from '#/utils/dates/durations';
import { onlyCollects } from '#/utils/stores';

type Contents = readonly ContentItem[] | null | undefined;

const isPromotion = (item: ContentItem): item is PromotionContentEntry =>
  item.tags?.includes(ContentTag.PROMOTIONS) ?? false;

export function usePromotion() {
  const store = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const { isBffProductsEnabled, bffProducts, enablePromotions } = useGBFeatureFlagHook();
  const isCE = onlyCollects(useAppSelector(selectStoreType));
  const hasOwnContent = isBffProductsEnabled && bffProducts.isVersion_2;
  const isRulesRoad = !isCE && !isBffProductsEnabled;

  /** The content of these promotions that is to be shown today becomes the list of active ones. */
  const handleSetAllActivePromotions = (
    promoItems: readonly { id: unknown }[] | null | undefined,
    content: Contents,
    bffContent: readonly PromotionContentEntry[] | null | undefined,
  ) => {
    const ids = new Set(promoItems?.map(({ id }) => id));
    const entries = hasOwnContent ? bffContent : content?.filter(isPromotion);
    const data = (entries ?? []).filter(
      ({ promotionID, StartDate, EndDate }) =>
        ids.has(promotionID) && hasDateBetween(StartDate, EndDate),
    );
    dispatch(setAllPromotionsAction({ data }));
  };

  const updateAllPromotionalProducts = (data: PromotionResult) =>
    dispatchApi(updateAllPromotionalProductsAction, { data });

  return {
    /** The rules come from a service of their own, and the device finds the products for them. */
    isRulesRoad,
    hasRuleService: isRulesRoad && enablePromotions,
    getAllProductPromotions: (storeId: string) =>
      dispatchApi(getAllProductPromotionsAction, { storeId }),
    handleSetAllActivePromotions,
    updateAllPromotionalProducts,
    /** Finds the products that the rules held are for. */
    applyPromotionRules: () => {
      const { global, product, promotion } = store.getState();
      const content = global.contentDataWithToken;
      const rules = setOnlineFixedDiscountConfig(
        content.filter(isPromotion),
        promotion.promotionRules,
      );
      const record = GetPromotionalProducts(rules, product.products);
      const { bffPromotionContent } = promotion;
      handleSetAllActivePromotions(record.promotionalProducts, content, bffPromotionContent);
      updateAllPromotionalProducts(record);
    },
  };
}

/** Milliseconds to wait for content. After that, promotions have to do without it. */
const contentTimeoutMs = 10_000;

/** Whether the store's content is here, can't be had, or has been waited for long enough. */
function useContentWait(hasContent: boolean, storeId: string | undefined): boolean {
  const isOver = useAppSelector((state) => hasContent || hasLoadFailed(state, 'content'));
  const [overdueFor, setOverdueFor] = useState<string>();
  useEffect(() => {
    if (isOver || !storeId) return;
    const timer = setTimeout(() => setOverdueFor(storeId), contentTimeoutMs);
    return () => clearTimeout(timer);
  }, [isOver, storeId]);
  return isOver || overdueFor === storeId;
}

/** Keeps the promotions of the current store up to date. Mounted once. */
export function usePromotionApi(): { isLoading: boolean } {
  const { dispatch } = useReduxApi();
  const { applyPromotionRules, handleSetAllActivePromotions, hasRuleService, isRulesRoad } =
    usePromotion();
  const storeId = useAppSelector(selectStoreId);
  const isCE = onlyCollects(useAppSelector(selectStoreType));
  const content = useAppSelector(selectStoreContent);
  const isCatalogueLoaded = useAppSelector((state) => state.product.isCatalogueLoaded);
  const { promotionRules, areRulesLoaded, bffPromotionContent } = useAppSelector(
    (state) => state.promotion,
  );
  const { allPromotionalProductsLoaded = false } = useAppSelector(
    (state) => state.productCart.dataLoaded,
  );
  const promoList = useAppSelector((state) => state.productCart.extraData.promoList);

  const hasRules = Boolean(promotionRules.promotions?.length);
  const isContentDone = useContentWait(content.length > 0, storeId);

  /** A store without rules, or whose rules can't be had, has a catalogue too. */
  const areInputsReady =
    isRulesRoad &&
    isCatalogueLoaded &&
    (areRulesLoaded || !hasRuleService) &&
    (isContentDone || !hasRules);
  const findPromotionalProducts = useEffectEvent(applyPromotionRules);
  useEffect(() => {
    if (!areInputsReady || allPromotionalProductsLoaded) return;
    return afterInteractions(() => findPromotionalProducts());
  }, [areInputsReady, allPromotionalProductsLoaded]);

  const showPromotions = useEffectEvent(() => {
    dispatch(markOnlineFixedPromotionsAction(content.filter(isPromotion)));
    handleSetAllActivePromotions(promoList, content, bffPromotionContent);
  });
  const hasPromotions = !isCE && Boolean(promoList?.length);
  // biome-ignore lint/correctness/useExhaustiveDependencies: all of them change what is shown
  useEffect(() => {
    if (!hasPromotions || (content.length === 0 && !bffPromotionContent?.length)) return;
    return afterInteractions(() => showPromotions());
  }, [hasPromotions, promoList, content, bffPromotionContent]);

  return { isLoading: !allPromotionalProductsLoaded };
}
