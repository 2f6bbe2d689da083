import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { getRemoteFlags } from '#/api/remote-flags';
import { Loader } from '#/components/feedback/Loader';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScrollView } from '#/components/layout/ScrollView';
import { useEvaluateCart } from '#/hooks/basket/use-evaluate-cart';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { selectPersistedCarts } from '#/state/selectors';
import { widthPercent } from '#/utils/viewport';
import { CategorySection } from './CategorySection';

/**
 * Returns a function that evaluates a category's cart on the server and puts its lines into the
 * basket.
 */
function useReview(onOpen: () => void) {
  const store = useAppStore();
  const { evaluateCart } = useEvaluateCart();
  const { addPreviousOrderToCart } = useProductCounter();
  return useSubmission(async (routeTypeId: string) => {
    if (!getRemoteFlags().disablePersistCartAPI) await evaluateCart(routeTypeId);
    const cart = selectPersistedCarts(store.getState())[routeTypeId];
    // The user may have switched stores meanwhile.
    if (!cart) return;
    await addPreviousOrderToCart({
      products: cart.productsData,
      newOrder: true,
      enableSort: true,
      selectedRouteTypeId: cart.category.routeTypeId,
    });
    onOpen();
  });
}

/** The baskets of all categories, to choose the one to order. */
export function CategorySplitBasketStep({ onOpen }: { onOpen: () => void }) {
  const { Translate } = useTranslate();
  const tabBarSpace = useTabBarSpace();
  const carts = useAppSelector(selectPersistedCarts);
  const { isBusy, submit } = useReview(onOpen);

  const followLink = useEffectEvent(() => {
    const routeTypeId = CacheService.getCache<string>(CONSTANTS.deeplinkRouteTypeId);
    if (!routeTypeId) return;
    CacheService.deleteCache(CONSTANTS.deeplinkRouteTypeId);
    void submit(String(routeTypeId));
  });
  const route = use(NavigationRouteContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a link can change the route while the screen is open
  useEffect(() => followLink(), [route]);

  return (
    <>
      <ScreenHeader
        headerText={Translate.BasketView_Header_Basket_View}
        storeProps={{ isDisabled: true }}
      />
      <ScrollView
        style={{ marginBottom: tabBarSpace }}
        contentContainerStyle={styles.content}
        testID="basket_categories"
      >
        {Object.keys(carts).map((routeTypeId) => (
          <CategorySection
            key={routeTypeId}
            routeTypeId={routeTypeId}
            reviewOnPress={() => {
              void submit(routeTypeId);
            }}
            testID={`multipleCartBasket_CategorySection_${routeTypeId}`}
          />
        ))}
      </ScrollView>
      <Loader loading={isBusy} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: widthPercent(4), padding: widthPercent(4) },
});
