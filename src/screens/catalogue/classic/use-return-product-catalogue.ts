import { useState } from 'react';
import { GetAllProducts, SortSubCategoryForReturn } from '#/domain/pricing/category-order';
import { GetSortedProducts } from '#/domain/pricing/product-sorting';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector, useAppStore } from '#/state/hooks';
import {
  getBFFProductReturnsAction,
  getProductReturnsAction,
} from '#/state/product/favourites-and-returns';
import { getProductsBySubCategoryId } from '#/state/product/filters';
import { API } from '#/state/product/types';
import { selectCatalogue, selectStoreId } from '#/state/selectors';
import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord, SubCategoryRecord } from '#/types/products';
import { useProductListFilter } from '../use-product-list-filter';

interface Returns {
  storeId?: string;
  products: readonly CatalogueProductRecord[];
  subCategories: readonly SubCategoryRecord[];
}

/** The products that the store may return, by sub-category. */
export function useReturnProductCatalogue() {
  const store = useAppStore();
  const { Translate } = useTranslate();
  const { dispatchApi } = useReduxApi();
  const { isBffProductsEnabled } = useGBFeatureFlagHook();
  const storeId = useAppSelector(selectStoreId);
  const productState = useAppSelector((state) => state.product);
  const [returns, setReturns] = useState<Returns>({ products: [], subCategories: [] });
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const [selectedSubCategoryId, setSelected] = useState<RecordId>(0);
  const currentReturns =
    returns.storeId === storeId ? returns : { products: [], subCategories: [] };

  const getProductReturns = () => {
    const productsData = (selectCatalogue(store.getState()) ?? []).flatMap(
      ({ returnProduct }) => returnProduct ?? [],
    );
    const action = isBffProductsEnabled ? getBFFProductReturnsAction : getProductReturnsAction;
    return dispatchApi(action, { productsData, type: API.WithAPI });
  };

  const fetchData = async () => {
    setLoading(true);
    const result = await getProductReturns();
    if (store.getState().store.currentStore?.storeId !== storeId) return;
    setLoading(false);
    setFailed(!result);
    if (!result) return;
    const subCategories = [...result.subCategoryData];
    SortSubCategoryForReturn(store.getState().product, subCategories);
    setReturns({ storeId, products: result.products, subCategories });
    setSelected(0);
  };

  return {
    isLoading,
    hasFailed: hasFailed && returns.storeId !== storeId,
    fetchData,
    allSubCategories:
      currentReturns.subCategories.length > 0
        ? [GetAllProducts(Translate, productState), ...currentReturns.subCategories]
        : [],
    selectedSubCategoryId,
    onSubCategoryChange: setSelected,
    ...useProductListFilter(
      getProductsBySubCategoryId(currentReturns.products, selectedSubCategoryId),
      selectedSubCategoryId,
      GetSortedProducts,
    ),
  };
}
