import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Icon } from '#/components/display/Icon';
import { FilterFooter } from '#/components/filters/FilterFooter';
import { FilterSelector } from '#/components/filters/FilterSelector';
import { FilterSortingItem } from '#/components/filters/FilterSortingItem';
import { FilterTitle } from '#/components/filters/FilterTitle';
import { NoFilterResult } from '#/components/filters/NoFilterResult';
import { SortingItem } from '#/components/filters/SortingItem';
import { SortingTitle } from '#/components/filters/SortingTitle';
import { SortingWrapper } from '#/components/filters/SortingWrapper';
import { FilterWrapper } from '#/components/popups/FilterWrapper';
import { SortingSelector } from '#/components/unused/SortingSelector';
import { SortType, STATUS } from '#/constants';
import { Sample } from './Sample';

const sortOptions = [
  {
    sequence: 0,
    title: 'Relevance',
    desc: 'In our usual order',
    sortType: SortType.RELEVANCE,
  },
  { sequence: 1, title: 'Price, low to high', sortType: SortType.LOWHIGH },
  { sequence: 2, title: 'Price, high to low', sortType: SortType.HIGHLOW },
];

const targets = [
  {
    id: 1,
    sequence: 1,
    title: 'Five new products on the shelf until the end of the month',
    desc: 'Order one case of each',
    points: '250 points',
    status: STATUS.INPROGRESS,
    icon: 'star-outline',
    seeMore: 'See the target',
    onPress: () => {},
  },
  { id: 2, sequence: 2, title: 'Cold drinks', points: '80 points', status: STATUS.SUCCESS },
  { id: 3, sequence: 3, title: 'No target' },
];

const cross = <Icon type={Icon.Types.Ionicons} name="close" color="#171717" />;
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;
const white = { backgroundColor: '#FFFFFF', borderTopLeftRadius: 24, borderTopRightRadius: 24 };

export function SheetsPage() {
  const [sheet, setSheet] = useState<'sort' | 'filter'>();
  const [selectedSort, setSelectedSort] = useState<string>(SortType.RELEVANCE);
  const [target, setTarget] = useState(0);
  const close = () => setSheet(undefined);
  const chosen = sortOptions.find(({ sortType }) => sortType === selectedSort);
  return (
    <>
      <Sample name="SortingSelector; FilterSelector: plain, in use, selected, off">
        <SortingSelector
          title="Sort by: "
          selectedSortOption={chosen?.title}
          onShowSortingContainer={() => setSheet('sort')}
        />
        <View style={row}>
          <FilterSelector title="Filter" onShowFilterContainer={() => setSheet('filter')} />
          <FilterSelector title="Filter" badgeCount={3} />
          <FilterSelector title="Brand" selected badgeCount={1} />
          <FilterSelector title="Off" disabled />
        </View>
      </Sample>
      <Sample name="SortingItem in the new design">
        <SortingItem
          isNewDesignEnabled
          optionArr={sortOptions}
          sortOptionValue={selectedSort}
          handleSortOption={({ sortType }) => setSelectedSort(sortType)}
        />
      </Sample>
      <Sample name="FilterSortingItem">
        <FilterSortingItem
          optionArr={targets}
          sortedOptionValue={target}
          handleSortOptionChange={({ sequence }) => setTarget(sequence - 1)}
        />
      </Sample>
      <Sample name="FilterTitle and FilterFooter">
        <FilterTitle title="Filter products" closeIcon={cross} />
        <FilterFooter
          clearButtonTitle="Clear all"
          showButtonTitle="Show 24"
          handleClearAllClick={() => {}}
          handleShowResultsClick={() => {}}
        />
        <FilterFooter
          clearButtonTitle="Clear all"
          showButtonTitle="Show 0"
          btnClearDisabled
          btnSubmitDisabled
          handleClearAllClick={() => {}}
          handleShowResultsClick={() => {}}
        />
      </Sample>
      <Sample name="NoFilterResult">
        <NoFilterResult noResultTitle="No products with these filters" />
      </Sample>
      <SortingWrapper visible={sheet === 'sort'} onCloseSortingContainer={close}>
        <View style={white}>
          <SortingTitle
            title="Sort by"
            closeIcon={cross}
            onCloseSortingContainerWithSetValues={close}
          />
          <SortingItem
            optionArr={sortOptions}
            sortOptionValue={selectedSort}
            handleSortOption={({ sortType }) => setSelectedSort(sortType)}
          />
          <Button title="Apply" mainContainer={{ padding: 16 }} onPress={close} />
        </View>
      </SortingWrapper>
      <FilterWrapper visible={sheet === 'filter'} onCloseFilterContainer={close}>
        <FilterTitle title="Filter products" closeIcon={cross} onCloseFilterContainer={close} />
        <View style={{ padding: 16 }}>
          <FilterSortingItem
            optionArr={targets}
            sortedOptionValue={target}
            handleSortOptionChange={({ sequence }) => setTarget(sequence - 1)}
          />
        </View>
        <FilterFooter
          clearButtonTitle="Clear all"
          showButtonTitle="Show 24"
          handleClearAllClick={() => setTarget(2)}
          handleShowResultsClick={close}
        />
      </FilterWrapper>
    </>
  );
}
