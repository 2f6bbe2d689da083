import { fireEvent, screen } from '@testing-library/react-native';
import { FilterFooter } from '#/components/filters/FilterFooter';
import { FilterSelector } from '#/components/filters/FilterSelector';
import { FilterSortingItem } from '#/components/filters/FilterSortingItem';
import { SortingItem } from '#/components/filters/SortingItem';
import { renderInApp } from '#/testing/render';
import { DateFilter } from './DateFilter';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const options = [
  { id: 1, sequence: 1, title: 'Newest', sortType: 'A-Z' },
  { id: 2, sequence: 2, title: 'Oldest', sortType: 'Z-A' },
];
const marked = () =>
  screen
    .getAllByRole('radio')
    .filter(({ props }) => props.accessibilityState?.checked ?? props['aria-checked'])
    .map(({ props }) => props.accessibilityLabel ?? props['aria-label']);

test.each([
  ['Z-A', ['Oldest']],
  [0, ['Newest']],
  ['0', []],
  [-1, []],
  [false, []],
] as const)('the selected option %p selects %j', (value, names) => {
  const { unmount } = renderInApp(
    <FilterSortingItem
      optionArr={options}
      sortedOptionValue={value}
      handleSortOptionChange={() => {}}
    />,
  );
  expect(marked()).toEqual(names);
  unmount();
  renderInApp(<SortingItem optionArr={options} sortOptionValue={value || undefined} />);
  if (value) expect(marked()).toEqual(names);
});

test('"see more" calls its handler and selects nothing', () => {
  const choose = jest.fn();
  const open = jest.fn();
  const target = { id: 7, title: 'Target', seeMore: 'See more', onPress: open };
  renderInApp(<FilterSortingItem optionArr={[target]} handleSortOptionChange={choose} />);
  fireEvent.press(screen.getByRole('button', { name: 'See more' }));
  expect(open).toHaveBeenCalledWith(7);
  expect(choose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('radio', { name: 'Target' }));
  expect(choose).toHaveBeenCalledWith(target);
});

test('screen readers announce which of several options is selected', () => {
  const periods = ['Week', 'Month'].map((title, id) => ({ id, title }));
  renderInApp(
    <>
      <FilterSelector title="Filter" />
      <FilterSelector title="Promotions" selected />
      <DateFilter
        filterOptionArr={periods}
        selectedIndex={1}
        onPressRadio={() => {}}
        onApplyDateFilter={() => {}}
      />
    </>,
  );
  const chosen = screen.getAllByRole('button', { selected: true });
  const names = ['Promotions', 'Month'].map((name) => screen.getByRole('button', { name }));
  expect(chosen).toEqual(names);
});

test('disabled buttons ignore presses; a badge shows only applied filters', () => {
  const press = jest.fn();
  renderInApp(
    <>
      <FilterSelector title="Filter" badgeCount={0} disabled onShowFilterContainer={press} />
      <FilterFooter
        clearButtonTitle="Clear"
        showButtonTitle="Show"
        handleClearAllClick={press}
        handleShowResultsClick={press}
        btnClearDisabled
        btnSubmitDisabled
      />
    </>,
  );
  for (const name of ['Filter', 'Clear', 'Show']) fireEvent.press(screen.getByText(name));
  expect(press).not.toHaveBeenCalled();
  expect(screen.queryByText('0')).toBeNull();
});
