import { useRecentSearch } from '#/hooks/catalogue/use-recent-search';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';

export interface SearchParams {
  /** React key of the page: a new one for each visit, so that it opens empty. */
  visit?: number;
}

/** Opens an empty product search: the last results would otherwise be visible for a moment. */
export function useOpenSearch(): () => void {
  const { RedirectToView } = useNavigate();
  const { setClearSearchedProductList } = useRecentSearch();
  return () => {
    setClearSearchedProductList();
    const params: SearchParams = { visit: Date.now() };
    RedirectToView(views.searchProduct, params);
  };
}
