import { act } from '@testing-library/react-native';
import { growthBook } from '#/api/remote-flags';
import { productsFormattedSuccess } from '#/state/product-cart/actions';
import { renderHookInApp } from '#/testing/render';
import { useSearchProduct } from './use-search-product';

test('text that was typed before the catalogue was loaded is searched for afterwards', () => {
  growthBook.setFeatures({ 'products-b2b-bff': { defaultValue: true } });
  const { result, dispatch } = renderHookInApp(useSearchProduct);
  act(() => result.current.getSearchedProductsList('cola', 'en'));
  expect(result.current).toMatchObject({ isCatalogueLoading: true, searchedProducts: [] });
  const products = [
    { id: 1, displayName: 'Brelta Cola' },
    { id: 2, displayName: 'Solara Orange' },
  ];
  act(() => {
    dispatch(productsFormattedSuccess({ payload: { products, isProductBff: true } }));
  });
  expect(result.current.isCatalogueLoading).toBe(false);
  expect(result.current.searchedProducts.map(({ id }) => id)).toEqual([1]);
});
