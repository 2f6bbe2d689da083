import { OrderTypeOptionArr, ShowPreOrderWarning } from './filter-options';
import { ProductCatalogueFilterList, RewardsCatalogueSortArr, SortOptionArr } from './sort-options';

test("a store without prices can't sort by price, and the other options have no gap", () => {
  const rows = (isPriceOffered?: boolean) =>
    ProductCatalogueFilterList({}, isPriceOffered)[0]?.list.map(
      ({ sequence, sortType, sort }) => `${sequence} ${sortType} ${sort}`,
    );
  expect(rows(false)).toEqual(['0 relevance asc', '1 size asc', '2 size desc']);
  expect(rows()).toHaveLength(5);
});

test('options of two directions', () => {
  const texts = {
    YourRewardsView_newest_to_oldest: 'Newest first',
    YourRewardsView_oldest_to_newest: 'Oldest first',
  };
  expect(SortOptionArr(texts)).toMatchObject([
    { sequence: 1, title: 'Newest first', sortType: 'Newest first', sort: 'desc' },
    { sequence: 2, title: 'Oldest first', sortType: 'Oldest first', sort: 'asc' },
  ]);
  expect(RewardsCatalogueSortArr(texts)[0]).not.toHaveProperty('sort');
});

describe('order types', () => {
  const summary = (...args: Parameters<typeof OrderTypeOptionArr>) =>
    OrderTypeOptionArr(...args).map(
      ({ id, filterType, value, isSelected, chipCloseIcon }) =>
        `${id} ${filterType} ${value} ${isSelected} ${chipCloseIcon}`,
    );

  test.each([
    [{ removeOrderHistoryOnlineFilter: true }, false, ['1 OFFLINE OFFLINE false false']],
    [
      { setDefaultOrderHistoryModeOnline: true, OrderHistory_Filter_ReturnOrders: true },
      false,
      ['1 ZOR ZOR true true', '2 OFFLINE OFFLINE false true', '3 return ALL false true'],
    ],
    [
      { setDefaultOrderHistoryModeOnline: true, OrderHistory_YourOrders_Tabs: true },
      true,
      ['1 E-ORDER E-ORDER false true', '2 SALES REP SALES REP false true'],
    ],
  ])('with %j, new design %s', (flags, isNewDesign, expected) => {
    expect(summary({}, flags, isNewDesign)).toEqual(expected);
  });
});

test('a reward is pending until its order is delivered or cancelled', () => {
  expect(ShowPreOrderWarning(true, 'In Progress')).toBe(true);
  expect(ShowPreOrderWarning(true, undefined)).toBe(true);
  expect(ShowPreOrderWarning(true, 'Delivered')).toBe(false);
  expect(ShowPreOrderWarning(false, 'In Progress')).toBe(false);
});
