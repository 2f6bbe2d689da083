import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { stopNavigationTimer } from '#/hooks/app/monitoring';
import { views } from '#/hooks/navigation/routes';
import type { CatalogueTab, ScreenParams } from '#/hooks/navigation/screen-params';
import type { ScreenProps } from '#/hooks/navigation/types';
import type { RecordId } from '#/types/common';
import { DefaultCategorySelectionView } from './DefaultCategorySelectionView';
import { MexicoCategorySelectionView } from './MexicoCategorySelectionView';

export interface CategorySelectionParams {
  /** Route type of a category that is to be opened at once. */
  routeTypeId?: RecordId;
  routeTypeName?: string;
  /** Tab of the catalogue to open. */
  screen?: CatalogueTab;
  /**
   * True after a press on a banner of the home screen. The category's suggested order is then
   * opened instead of being added to the basket.
   */
  isComingFromHomePageBannerMexico?: boolean;
  /** The promotion to show first in the catalogue. */
  associatedPromotionId?: RecordId;
}

/** Start page of an order: the user chooses the category of products that it is for. */
export function CategorySelectionView({ route }: ScreenProps) {
  const { ProductCatalog_UseCategoriesAPI } = useFeatureFlagHook();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) stopNavigationTimer(views.order);
  }, [isFocused]);

  if (!ProductCatalog_UseCategoriesAPI) return <DefaultCategorySelectionView />;
  const params: ScreenParams['Order'] = route.params ?? {};
  return <MexicoCategorySelectionView {...params} {...params.params} />;
}
