import { fireEvent, screen } from '@testing-library/react-native';
import { useRef, useState } from 'react';
import { Button } from 'react-native';
import { MultiFilterBottomSheet } from '#/components/filters/MultiFilterBottomSheet';
import {
  SortProductFilter,
  type SortProductFilterHandle,
} from '#/components/filters/SortProductFilter';
import { type FilterElement, permissions, SortingScreenType } from '#/constants';
import {
  clearSelectedFilters,
  filterAllProducts,
  getAppliedFiltersCount,
  getChangedProductFilters,
  getSubCategoryAllFilterData,
} from '#/state/product/filters';
import { renderInApp } from '#/testing/render';
import type { AppliedSort } from '#/utils/sorting';
import { ProductFilter } from './ProductFilter';
import { SortOptionAttributes } from './sort-option-attributes';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

describe('the sort orders of a product list', () => {
  const { getSortOptionAttributes } = SortOptionAttributes({ Sort_relevance_desc: 'usual' });

  test.each([
    [undefined, [1, 2, 3, 4, 5]],
    [permissions.CEDO, [1, 2, 3, 4, 5]],
    [permissions.DO, [1, 2, 3, 4, 5]],
    [permissions.CE, [1, 4, 5]],
  ])('with the permission %s: %j', (permission, sequences) => {
    const options = getSortOptionAttributes(permission);
    expect(options.map(({ sequence }) => sequence)).toEqual(sequences);
  });

  test('favourites have their own sort order by relevance', () => {
    expect(getSortOptionAttributes()[0]?.desc).toBe('usual');
    expect(getSortOptionAttributes(null, SortingScreenType.YOURFAVOURITES)[0]?.desc).toBe('');
  });
});

const texts = {
  ProductFilter_filterbtn: 'Filter',
  ProductFilter_showBtnText: 'Show',
  ProductFilter_productBtnText: 'product',
  ProductFilter_productsBtnText: 'products',
  ProductFilter_clearAll: 'Clear all',
  Sorted_by: 'Sorted by',
  Sort_by: 'Order',
  Sort_opt_relevance: 'best',
  Sort_relevance_title: 'Best first',
  Sorted_alphabets: 'A-Z',
  Sort_alpha_title: 'By name',
};
const products = [
  { id: 1, brandId: 1, brand: 'still water' },
  { id: 2, brandId: 1, brand: 'still water' },
  { id: 3, brandId: 2, brand: 'crisps' },
];

function Catalogue({ onShow }: { onShow: (sortType?: string) => void }) {
  const [groups, setGroups] = useState(() => getSubCategoryAllFilterData(products));
  const [isOpen, setOpen] = useState(false);
  const change = (filterArray: typeof groups) => {
    setGroups(filterArray);
    return { filterArray, products: filterAllProducts(filterArray, products) };
  };
  return (
    <ProductFilter
      translate={texts}
      filterTypIdTitleMap={[{ filterTypeTitle: 'Brand' }]}
      showFilter={isOpen}
      onFilterButtonClick={() => setOpen(true)}
      onFilterPopupClose={() => setOpen(false)}
      selectedProductFilters={groups}
      sortOptionValue="Relevance"
      defaultSortOptionValue="Relevance"
      getAppliedFiltersCount={getAppliedFiltersCount}
      getFilteredProductsCount={(wanted) => filterAllProducts(wanted, products).length}
      checkFilterChanges={(wanted) => getAppliedFiltersCount(wanted) > 0}
      handleProductFilterCheckbox={(parentId, item) =>
        change(getChangedProductFilters(parentId, item, groups))
      }
      handleClearAllOnSelectedFilter={() => ({
        ...change(clearSelectedFilters(groups)),
        sortOptionValue: 'Relevance',
      })}
      handleShowProducts={onShow}
    />
  );
}

describe('the product filter', () => {
  const button = (name: string) => screen.getByRole('button', { name });
  const press = (name: string) => fireEvent.press(button(name));
  const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));

  test('counts the products that match a choice, and removes the choice by its tag', () => {
    const onShow = jest.fn();
    renderInApp(<Catalogue onShow={onShow} />);
    press('Filter');
    expect(button('Show 3 products')).toBeDisabled();
    expect(button('Clear all')).toBeDisabled();

    tick('Crisps');
    expect(button('Show 1 product')).toBeEnabled();
    tick('Still water');
    expect(button('Show 3 products')).toBeEnabled();
    press('Crisps');
    expect(screen.getByRole('checkbox', { name: 'Crisps' })).not.toBeChecked();
    press('Show 2 products');
    expect(onShow).toHaveBeenCalledWith('Relevance');

    press('Clear all');
    expect(button('Show 3 products')).toBeDisabled();
  });

  test("a changed sort order can be applied by itself; the same order can't", () => {
    const onShow = jest.fn();
    renderInApp(<Catalogue onShow={onShow} />);
    press('Filter');
    press('Order');
    fireEvent.press(screen.getByRole('radio', { name: 'Best first' }));
    expect(button('Show 3 products')).toBeDisabled();
    fireEvent.press(screen.getByRole('radio', { name: 'By name' }));
    expect(screen.getByText('A-Z')).toBeOnTheScreen();
    press('Show 3 products');
    expect(onShow).toHaveBeenCalledWith('A-Z');
  });
});

function Basket({ apply }: { apply: (applied: { sortBy: AppliedSort }) => void }) {
  const sheet = useRef<SortProductFilterHandle>(null);
  return (
    <>
      <Button title="Open" onPress={() => sheet.current?.handleShowSortModal()} />
      <Button title="Leave" onPress={() => sheet.current?.resetSortFilterArray()} />
      <SortProductFilter ref={sheet} setAppliedFilters={apply} />
    </>
  );
}

test('the sort sheet reports an order only when it is applied, and keeps the selection', () => {
  const apply = jest.fn();
  renderInApp(<Basket apply={apply} />);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  press('Open');
  fireEvent.press(screen.getByRole('radio', { name: 'Price: high to low' }));
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  expect(apply).not.toHaveBeenCalled();

  press('Open');
  press('Apply');
  expect(apply).toHaveBeenLastCalledWith({
    sortBy: { selected: 2, sort: 'price', sortType: 'desc' },
  });
  press('Leave');
  press('Open');
  press('Apply');
  expect(apply).toHaveBeenLastCalledWith({
    sortBy: { selected: 0, sort: 'relevance', sortType: 'asc' },
  });
});

describe('the sheet of sections', () => {
  const boxes: FilterElement = {
    type: 'checkbox',
    enabled: true,
    expanded: false,
    title: 'Kind',
    list: [{ id: 7, title: 'Cash' }],
  };
  const renderScreen = (filterArray: FilterElement[]) => {
    const update = jest.fn();
    renderInApp(
      <MultiFilterBottomSheet
        visible
        filterArray={filterArray}
        updateFilterArray={update}
        onShowResult={() => {}}
        onCloseFilterModal={() => {}}
      />,
    );
    return update;
  };

  test('a disabled section keeps its index', () => {
    const update = renderScreen([
      { ...boxes, enabled: false },
      { ...boxes, expanded: true },
    ]);
    fireEvent.press(screen.getByRole('checkbox', { name: 'Cash' }));
    expect(update).toHaveBeenCalledWith({ index: 1, type: 'checkbox', item: boxes.list[0] });
    expect(screen.getByRole('button', { name: 'Kind' })).toBeOnTheScreen();
  });

  test('the only section is open and has no title', () => {
    renderScreen([boxes]);
    expect(screen.getByRole('checkbox', { name: 'Cash' })).toBeOnTheScreen();
    expect(screen.queryByText('Kind')).toBeNull();
  });
});
