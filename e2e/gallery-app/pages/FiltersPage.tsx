import { useRef, useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { ScaleProgressBar } from '#/components/feedback/ScaleProgressBar';
import { FilterItemRow } from '#/components/filters/FilterItemRow';
import { FilterTag } from '#/components/filters/FilterTag';
import { MultiFilterBottomSheet } from '#/components/filters/MultiFilterBottomSheet';
import {
  SortProductFilter,
  type SortProductFilterHandle,
} from '#/components/filters/SortProductFilter';
import { ProductSorting } from '#/components/unused/ProductSorting';
import { SortType, STATUS, targetTypes } from '#/constants';
import { useDayJS } from '#/hooks/ui/use-dayjs';
import { useMultiFilter } from '#/hooks/ui/use-multi-filter';
import { useTranslate } from '#/i18n/use-translate';
import { ProductFilterSample } from './ProductFilterSample';
import { Sample } from './Sample';

const brands = ['northern springs', 'Brisa', 'Kettle & Crumb', 'Sol', 'Tuk'];
const products = Array.from({ length: 40 }, (_, index) => ({
  id: index + 1,
  brandId: (index % brands.length) + 1,
  brand: brands[index % brands.length],
  subBrandId: (index % 3) + 1,
  subBrand: ['Classic', 'Zero', 'Family'][index % 3],
  details: { package: ['Can', 'Bottle'][index % 2], size: ['330 ml', '1 l', '2 l'][index % 3] },
}));

const value = { id: 1, parentId: 1, title: 'mineral water' };
const rows = [
  { ...value, isSelected: true },
  { ...value, id: 2, title: 'Snacks' },
  { ...value, id: 3, title: 'Sold out', isInteractionEnable: false },
];

const rewards = ['Cash', 'Products', 'Vouchers'].map((title, index) => ({
  id: index + 1,
  title,
  isSelected: index === 0,
}));
const flags = {
  enabled: true,
  title: 'More',
  list: [{ id: 1, title: 'In stock only', desc: 'Hides what is sold out', isSelected: true }],
};

function HistoryFilter() {
  const { CalendarTranslation } = useTranslate();
  const { dayjs } = useDayJS();
  const filter = useMultiFilter({
    translate: CalendarTranslation,
    checkBoxList: rewards,
    switchComp: flags,
  });
  const { filterArray, setFilterArray, handleShowFilterModal } = filter;
  const close = () => handleShowFilterModal(false);
  return (
    <>
      <Button title="Filter the history" onPress={() => handleShowFilterModal(true)} />
      <MultiFilterBottomSheet
        visible={filter.showFilterModal}
        title="Filter the history"
        showButtonTitle="Show results"
        clearButtonTitle="Clear all"
        filterArray={filterArray}
        onToggleExpand={filter.onToggleExpand}
        updateFilterArray={({ index, type, ...change }) =>
          setFilterArray(
            filterArray.map((section, position) => {
              if (position !== index) return section;
              return filter.handleUpdateItem({
                ...change,
                type,
                dayjs,
                updateItemFromArray: section,
              });
            }),
          )
        }
        onShowResult={close}
        onClearAll={filter.onClearAll}
        onCloseFilterModal={close}
        translate={CalendarTranslation}
      />
    </>
  );
}

function SortedBasket() {
  const sheet = useRef<SortProductFilterHandle>(null);
  const [sortedBy, setSortedBy] = useState('');
  return (
    <>
      <Button title="Sort the basket" onPress={() => sheet.current?.handleShowSortModal()} />
      <Text>{sortedBy}</Text>
      <SortProductFilter
        ref={sheet}
        setAppliedFilters={({ sortBy }) => setSortedBy(`${sortBy.sort} ${sortBy.sortType}`)}
      />
    </>
  );
}

function SortedList() {
  const { Translate } = useTranslate();
  const [isOpen, setOpen] = useState(false);
  const [marked, setMarked] = useState({
    selectedVal: 'Relevance',
    sortType: SortType.RELEVANCE as string,
  });
  const [applied, setApplied] = useState<string>();
  return (
    <>
      <ProductSorting
        translate={Translate}
        sortOptionForSelector={marked.selectedVal}
        sortOptionValue={marked.sortType}
        sortOptionValueForSortType={marked.sortType}
        showSorting={isOpen}
        onSortingButtonClick={() => setOpen(!isOpen)}
        handleSortOption={setMarked}
        onCloseSortingContainerWithSetValues={setOpen}
        handleProductsSorting={(sortType) => {
          setApplied(sortType);
          setOpen(false);
        }}
      />
      <Text>{applied}</Text>
    </>
  );
}

export function FiltersPage() {
  const [points, setPoints] = useState(50);
  return (
    <>
      <Sample name="ProductFilter">
        <ProductFilterSample products={products} />
      </Sample>
      <Sample name="ProductSorting">
        <SortedList />
      </Sample>
      <Sample name="SortProductFilter">
        <SortedBasket />
      </Sample>
      <Sample name="MultiFilterBottomSheet">
        <HistoryFilter />
      </Sample>
      <Sample name="FilterItemRow: boxes, radio marks; chosen, free, off">
        {rows.map((item) => (
          <FilterItemRow key={item.id} item={item} isCapitalize handleCheckBoxClick={() => {}} />
        ))}
        {rows.map((item) => (
          <FilterItemRow key={item.id} item={item} isRadioButton handleCheckBoxClick={() => {}} />
        ))}
      </Sample>
      <Sample name="FilterTag: the button above, beside">
        {[false, true].map((isClearAllInline) => (
          <FilterTag
            key={String(isClearAllInline)}
            appliedFilters={[{ isSorting: true, title: 'Sorted by: ', value: 'Price' }, ...rows]}
            clearButtonTitle="Clear all"
            isClearAllInline={isClearAllInline}
          />
        ))}
      </Sample>
      <Sample name="ScaleProgressBar: plain, gradient, full, no racks yet">
        <Button title="Earn points" onPress={() => setPoints((points + 30) % 110)} />
        <ScaleProgressBar value={points} maxValue={100} aria-label="Points" />
        <ScaleProgressBar
          value={points}
          maxValue={100}
          type={ScaleProgressBar.Types.gradient}
          aria-label="Points of the month"
        />
        <ScaleProgressBar value={150} maxValue={100} aria-label="Points of the year" />
        <ScaleProgressBar
          value={0}
          maxValue={4}
          status={STATUS.FAILURE}
          targetType={targetTypes.RacksAndCoolersTarget}
          filledProgressBarStyle={{ backgroundColor: '#DA291C' }}
          aria-label="Racks"
        />
      </Sample>
    </>
  );
}
