import { useAppSelector } from '#/state/hooks';
import { selectAccessList } from '#/state/selectors';
import { NewBrandSection } from './NewBrandSection';
import { NewCategorySection } from './NewCategorySection';

/** The ways into the catalogue, for stores that may see all of it. */
export function BrandAndCategoriesSection() {
  const isAllowed = useAppSelector((state) => selectAccessList(state)?.all_products !== false);
  return (
    isAllowed && (
      <>
        <NewBrandSection />
        <NewCategorySection />
      </>
    )
  );
}
