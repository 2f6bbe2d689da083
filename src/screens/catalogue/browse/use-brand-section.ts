import { useEffect, useEffectEvent, useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { getRefreshedCategoryAndBrandAction } from '#/state/digital-order/loading';
import type { CategoryBrands } from '#/state/digital-order/types';
import { useAppSelector } from '#/state/hooks';
import { selectCatalogue } from '#/state/selectors';
import type { RecordId } from '#/types/common';
import type { ProductCategoryRecord, ProductText } from '#/types/products';

/** Id of the chip for all categories. */
const all = 'all';

const isSameCategory = (first: RecordId, second: RecordId) =>
  String(first).toLowerCase() === String(second).toLowerCase();

/** The number in an id such as "B9", so that "B10" comes after it. Ids without one come last. */
function extractBrandNumber(id: RecordId): number {
  const digits = String(id).replace(/\D/g, '');
  return digits ? Number(digits) : Number.POSITIVE_INFINITY;
}

/** A brand of two categories has a row in each. */
interface BrandRow {
  categoryID: RecordId;
  id: RecordId;
  name?: ProductText | null;
  imageUrl?: string;
}

function compareBrands(first: BrandRow, second: BrandRow): number {
  const [a, b] = [extractBrandNumber(first.id), extractBrandNumber(second.id)];
  return a === b ? 0 : a - b;
}

export function getFilteredBrands(
  categories: readonly CategoryBrands[],
  category: RecordId,
): BrandRow[] {
  const isAll = category === all;
  const rows = categories
    .filter(({ categoryID }) => isAll || isSameCategory(categoryID, category))
    .flatMap(({ categoryID, brands }) =>
      brands.map(({ brandID: id, brandName: name, brandImageUrl: imageUrl }) => ({
        categoryID,
        id,
        name,
        imageUrl,
      })),
    );
  return isAll ? rows.sort(compareBrands) : rows;
}

/** Returns the sub-categories, which replace brands in Mexico. */
function listSubCategories(
  categories: readonly ProductCategoryRecord[],
  category: RecordId,
): BrandRow[] {
  return categories
    .filter(({ categoryID }) => category === all || isSameCategory(categoryID, category))
    .flatMap(({ categoryID, subCategories }) =>
      (subCategories ?? []).flatMap(
        ({ subCategoryId: id, subCategoryName: name, subCategoryImageUrl: imageUrl }) =>
          id ? { categoryID, id, name, imageUrl } : [],
      ),
    );
}

/** Works out the brands of the categories, once for each catalogue and list of categories. */
function useBrandRefresh(): void {
  const { dispatch } = useReduxApi();
  const products = useAppSelector(selectCatalogue);
  const categories = useAppSelector((state) => state.digitalOrder.categories);
  const refresh = useEffectEvent(() => {
    if (products && categories.length > 0) dispatch(getRefreshedCategoryAndBrandAction());
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when the catalogue changes
  useEffect(() => refresh(), [products, categories]);
}

/** The brands that the store can order, all of them or those of one category. */
export function useBrandSection() {
  const { Translate } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  const { categories, filteredCatagoriesList } = useAppSelector((state) => state.digitalOrder);
  const [currentCategory, setCurrentCategory] = useState<RecordId>(all);
  useBrandRefresh();
  return {
    categorylist: [
      { id: all, categoryName: Translate.ProductFilter_All_Title },
      ...categories.map(({ categoryID: id, categoryName }) => ({
        id,
        categoryName: getLocaleValue(categoryName),
      })),
    ],
    isCurrent: (category: RecordId) => isSameCategory(category, currentCategory),
    setCurrentCategory,
    showAll: () => setCurrentCategory(all),
    brandList: isNewDesignEnabledMexico
      ? listSubCategories(categories, currentCategory)
      : getFilteredBrands(filteredCatagoriesList, currentCategory),
  };
}

export type BrandSection = ReturnType<typeof useBrandSection>;
