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

/** The way into one category: a kind of products, or a delivery route where the service has them. */
export function CategorySelectionCard(props: CategorySelectionCardProps) {
  const { ProductCatalog_UseCategoriesAPI: hasRoutes } = useFeatureFlagHook();
  const Card = hasRoutes ? MexicoCategorySelectionCard : DefaultCategorySelectionCard;
  return <Card {...props} />;
}
