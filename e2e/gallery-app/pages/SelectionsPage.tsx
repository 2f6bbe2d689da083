import { useEffect, useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { FilterHeader } from '#/components/filters/FilterHeader';
import { FilterBottomSheet } from '#/components/unused/FilterBottomSheet';
import { OrderFilter } from '#/components/unused/OrderFilter';
import { SortByBottomSheet } from '#/components/unused/SortByBottomSheet';
import {
  type FilterElement,
  type FilterListItem,
  musthaveTypes,
  SortOptionArrWithoutDesc,
  targetTypes,
} from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { FilterSelectionBottomSheet } from '#/screens/catalogue/browse/FilterSelectionBottomSheet';
import { PromotionSelectionBottomSheet } from '#/screens/catalogue/browse/PromotionSelectionBottomSheet';
import { ProviderFilterBottomSheet } from '#/screens/catalogue/browse/ProviderFilterBottomSheet';
import { targetMergedProductsSuccess } from '#/state/activity/reducer';
import { useAppDispatch } from '#/state/hooks';
import type { AssociatedTarget } from '#/types/activities';
import { clearFilterSelections } from '#/utils/orders/filter-sections';
import { Sample } from './Sample';

const period = { targetActiveEndDate: '2099-12-31', targetDisplayEndDate: '2099-12-31' };
const targets: AssociatedTarget[] = [
  {
    ...period,
    id: 1,
    targetType: targetTypes.productTarget,
    targetName: { en: 'Cold drinks until the end of the month', ar: 'مشروبات باردة' },
    targetDescription: { en: 'Order for $500', ar: 'اطلب بقيمة 500' },
    dollarSpend: 200,
    dollarTarget: 500,
    pointsToEarn: 250,
    product: [1],
  },
  {
    ...period,
    id: 2,
    targetType: targetTypes.mustHaveProduct,
    mustHaveTargetType: musthaveTypes.productWithoutMin,
    targetName: { en: 'Both new flavours', ar: 'النكهتان الجديدتان' },
    pointsToEarn: 80,
    productList: [{ 1: true }, { 2: true }],
  },
];
const rules = [
  {
    id: 1,
    actions: [],
    title: { en: 'Three for two', ar: 'ثلاثة بسعر اثنين' },
    message: { en: 'On all crisps', ar: 'على كل الرقائق' },
  },
  { id: 2, actions: [], title: { en: '10% off water', ar: 'خصم 10% على المياه' } },
];
const providers = ['Trevalo', 'Harbour Dairy', 'Fresh'].map((en, index) => ({
  routeTypeId: index + 1,
  title: { en, ar: en },
}));
const kinds: FilterListItem[] = ['Online', 'By phone', 'Returns'].map((title, index) => ({
  id: index + 1,
  title,
  filterType: title,
}));

const choose = (
  list: readonly FilterListItem[],
  filterType: FilterListItem['filterType'],
): FilterListItem[] => list.map((row) => ({ ...row, isSelected: row.filterType === filterType }));

/** The state that the catalogue keeps for each of its selection sheets. */
function useSelection() {
  const [isOpen, setOpen] = useState(false);
  const [sections, setSections] = useState<FilterElement[]>([]);
  const [item, setItem] = useState<FilterListItem>();
  const isOff = item === undefined;
  return {
    isOpen,
    setOpen,
    sections,
    setSections,
    item,
    disableButtons: { clearAll: isOff, showResults: isOff },
    close: () => setOpen(false),
    update: ({ item: next }: { item?: FilterListItem }) => {
      setItem(next);
      setSections(
        sections.map((section) => ({
          ...section,
          selected: section.list.findIndex(({ id }) => id === next?.id),
        })),
      );
    },
    clear: () => {
      setItem(undefined);
      setSections(clearFilterSelections);
    },
  };
}

function Selections() {
  const { Translate } = useTranslate();
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(targetMergedProductsSuccess(targets)), [dispatch]);
  const target = useSelection();
  const promotion = useSelection();
  return (
    <>
      <Button title="Choose a target" onPress={() => target.setOpen(true)} />
      <Button title="Choose a promotion" onPress={() => promotion.setOpen(true)} />
      {target.isOpen && (
        <FilterSelectionBottomSheet
          showModal
          setShowModal={target.setOpen}
          filterArray={target.sections}
          setFilterArray={target.setSections}
          selectedItem={target.item}
          handleRadioUpdate={target.update}
          disableButtons={target.disableButtons}
          handleCloseModal={target.close}
          handleClearAll={target.clear}
          Translate={Translate}
        />
      )}
      {promotion.isOpen && (
        <PromotionSelectionBottomSheet
          showModal
          promotionArray={promotion.sections}
          setPromotionArray={promotion.setSections}
          setShowPromotionFilter={promotion.setOpen}
          disableButtons={promotion.disableButtons}
          handlePromotionUpdate={promotion.update}
          handleCloseModal={promotion.close}
          handleClearAll={promotion.clear}
          onApplyPromotionResults={promotion.close}
          promotionRules={rules}
          Translate={Translate}
        />
      )}
    </>
  );
}

type SheetName = 'provider' | 'sort' | 'filter' | 'orders';

function Lists() {
  const { Translate } = useTranslate();
  const sorts = SortOptionArrWithoutDesc(Translate);
  const [sheet, setSheet] = useState<SheetName>();
  const [provider, setProvider] = useState<string | number>(1);
  const [sort, setSort] = useState(sorts[0]);
  const [orderKinds, setOrderKinds] = useState(() => choose(kinds, 'Online'));
  const kind = orderKinds.find(({ isSelected }) => isSelected);
  const close = () => setSheet(undefined);
  const buttons = { showButtonTitle: 'Show results', clearButtonTitle: 'Clear all' };
  return (
    <>
      <Text>{`Provider ${provider}, ${sort?.title}, ${kind?.title ?? 'all'}`}</Text>
      <Button title="Choose a provider" onPress={() => setSheet('provider')} />
      <Button title="Sort a list" onPress={() => setSheet('sort')} />
      <Button title="Filter a list" onPress={() => setSheet('filter')} />
      <Button title="Filter orders" onPress={() => setSheet('orders')} />
      {sheet === 'provider' && (
        <ProviderFilterBottomSheet
          {...buttons}
          visible
          title="Providers"
          easyOrderAvailableCategories={providers}
          config={{ currentLanguageCode: 'en' }}
          provider={provider}
          onCloseFilterModal={close}
          handleSelectProvider={(id) => {
            setProvider(id);
            close();
          }}
        />
      )}
      <SortByBottomSheet
        visible={sheet === 'sort'}
        title="Sort by"
        optionArr={sorts}
        defaultSelectedOption={sort?.sortType}
        handleSelectOption={(option) => {
          setSort(option);
          close();
        }}
        onCloseSortAction={close}
      />
      <FilterBottomSheet
        {...buttons}
        visible={sheet === 'filter'}
        title="Kind of order"
        filterOptionArr={orderKinds}
        applyFilterLogic={choose}
        onShowResultAction={setOrderKinds}
        onCloseFilerAction={close}
      />
      <OrderFilter
        {...buttons}
        visible={sheet === 'orders'}
        title="Your orders"
        filterOptionArr={orderKinds}
        selectedOrderType={kind}
        applyFilterLogic={choose}
        optionArr={sorts}
        selectedSort={sort?.sortType}
        selectedSortType={sort}
        applySortLogic={(list) => [...list]}
        disableButtons={{ showResults: false, clearAll: false }}
        onShowResultAction={(_sorts, next) => setOrderKinds(next)}
        onClearAll={close}
        onCloseFilerAction={close}
      />
    </>
  );
}

export function SelectionsPage() {
  const { Translate } = useTranslate();
  const header = { resultText: 'orders', translate: Translate, onFilterButtonClick: () => {} };
  return (
    <>
      <Sample name="Targets and promotions of the catalogue">
        <Selections />
      </Sample>
      <Sample name="Sheets of one choice">
        <Lists />
      </Sample>
      <Sample name="FilterHeader: plain, in use; new: plain, in use, off; the line alone">
        <FilterHeader {...header} resultCounts={0} />
        <FilterHeader {...header} resultCounts={24} badgeCount={2} />
        <FilterHeader {...header} resultCounts={24} isNewDesignEnabled />
        <FilterHeader {...header} resultCounts={24} isNewDesignEnabled badgeCount={2} />
        <FilterHeader {...header} resultCounts={24} isNewDesignEnabled disabled />
        <FilterHeader {...header} resultCounts={24} showFilterOption />
      </Sample>
    </>
  );
}
