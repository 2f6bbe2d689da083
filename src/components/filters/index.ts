export { FilterFooter } from './FilterFooter';
export { FilterSelector } from './FilterSelector';
export { FilterSortingItem } from './FilterSortingItem';
export { FilterTitle } from './FilterTitle';
export { NoFilterResult } from './NoFilterResult';
export { SortingItem } from './SortingItem';
export { SortingSelector, SortingTitle, SortingWrapper } from './SortSheet';
