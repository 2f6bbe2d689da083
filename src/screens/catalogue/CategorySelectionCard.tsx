import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import {
  DefaultCategorySelectionCard,
  type DefaultCategorySelectionCardProps,
} from './DefaultCategorySelectionCard';
import {
  MexicoCategorySelectionCard,
  type MexicoCategorySelectionCardProps,
} from './MexicoCategorySelectionCard';

type CategorySelectionCardProps = DefaultCategorySelectionCardProps &
  MexicoCategorySelectionCardProps;

/**
 * Card that opens one category: a kind of products, or a delivery route if the service has these.
 */
export function CategorySelectionCard(props: CategorySelectionCardProps) {
  const { ProductCatalog_UseCategoriesAPI: hasRoutes } = useFeatureFlagHook();
  const Card = hasRoutes ? MexicoCategorySelectionCard : DefaultCategorySelectionCard;
  return <Card {...props} />;
}
