import { createProduct } from '#/state/product-cart/testing/store';
import { renderHookInApp } from '#/testing/render';
import type { RecordId } from '#/types/common';
import { useRouteProducts } from './RouteProducts';

const suggest = (productId: string, NRouteType: number, displayRank: number) => ({
  productId,
  NRouteType,
  displayRank,
  suggestedUnits: 4,
});

test.each<[string, RecordId[], RecordId | undefined, number[]]>([
  ['the only route', [7], undefined, [3, 1]],
  ['the chosen one of several', [7, 8], 8, [2]],
  ['all, where the range has no routes', [], undefined, [2, 3, 1]],
])('the suggested products are those of %s, the best first', (_name, routes, chosen, ids) => {
  const { result } = renderHookInApp(useRouteProducts, {
    product: {
      allSuggestedRecommendations: [suggest('x1', 7, 3), suggest('x2', 8, 1), suggest('x3', 7, 2)],
      categoriesLoadedFromAPI: routes.map((routeTypeId) => ({ routeTypeId })),
      selectedRouteTypeId: chosen,
    },
    productCart: {
      extraData: {
        formattedProducts: [1, 2, 3].map((id) => createProduct(id, 1, { externalId: `x${id}` })),
      },
    },
  });
  expect(result.current.map(({ id }) => id)).toEqual(ids);
  expect(result.current[0]).toMatchObject({ suggestedUnits: 4 });
});
