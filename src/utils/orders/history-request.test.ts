import type { FilterElement } from '#/constants';
import { setupDayJS } from '../dates/dayjs';
import { createHistoryFilterRequest } from './history-request';

const section = (fields: Partial<FilterElement>): FilterElement => ({
  type: 'checkbox',
  enabled: true,
  expanded: false,
  title: '',
  list: [],
  ...fields,
});
const orderTypes = (...selected: string[]) =>
  section({
    list: ['ZOR', 'OFFLINE', 'return', 'snack'].map((filterType) => ({
      title: filterType,
      filterType,
      isSelected: selected.includes(filterType),
    })),
  });
const calendar = (fields: Partial<FilterElement>) => section({ type: 'calendar', ...fields });

type Filter = Parameters<typeof createHistoryFilterRequest>[0];
const ask = (element: FilterElement, more: Partial<Filter> = {}) =>
  createHistoryFilterRequest({
    requests: { currentRequest: { from: '2020-01-01', till: '2020-01-31' } },
    filterArray: [element],
    featureFlags: {},
    ...more,
  });

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2028-02-10T12:00:00Z') });
});

afterEach(() => {
  jest.useRealTimers();
  setupDayJS({});
});

test.each([
  [['ZOR', 'OFFLINE', 'return'], 'return', 'ALL'],
  [['ZOR', 'OFFLINE'], '', 'ALL'],
  [['ZOR'], '', 'ZOR'],
  [['OFFLINE'], '', 'OFFLINE'],
  [['return'], '', 'RETURN'],
  [['ZOR', 'return'], 'return', 'ZOR'],
  [['OFFLINE', 'return'], 'return', 'OFFLINE'],
  [['snack'], '', ['snack']],
])('%j ticked asks for status "%s" and order type %j', (selected, status, orderType) => {
  expect(ask(orderTypes(...selected))).toMatchObject({ status, orderType });
});

test('with tabs, all boxes ticked ask for every document', () => {
  const featureFlags = { OrderHistory_YourOrders_Tabs: true };
  const all = orderTypes('ZOR', 'OFFLINE', 'return', 'snack');
  expect(ask(all, { featureFlags }).documentType).toBe('');
  expect(ask(orderTypes('ZOR'), { featureFlags }).documentType).toEqual(['ZOR']);
  expect(ask(orderTypes(), { featureFlags })).toMatchObject({ status: '', orderType: '' });
});

test('without a ticked box the fitting request is merged in', () => {
  const orderStatusRequest = {
    withReturn: { orderType: 'R' },
    withoutReturn: { orderType: 'W' },
    allOrderType: { orderType: 'A' },
  };
  const typeFor = (featureFlags: Filter['featureFlags']) =>
    ask(orderTypes(), { requests: { orderStatusRequest }, featureFlags }).orderType;
  expect(typeFor({})).toBe('W');
  expect(typeFor({ allowAllOrderTypeHistoryFilter: true })).toBe('A');
  expect(typeFor({ OrderHistory_Filter_ReturnOrders: true })).toBe('R');
  expect(typeFor({ isMexicoLayoutAvailable: true })).toBeUndefined();
});

test('a choice of one', () => {
  const types = section({ type: 'radio', list: [{ title: '', value: 'ZOR' }], selected: 0 });
  expect(ask(types).orderType).toBe('ZOR');
  expect(ask(types, { isSortingFilterApplied: true }).orderType).toBeUndefined();
  const none = { ...types, selected: -1 };
  expect(ask(none).orderType).toBeUndefined();
  expect(ask(none, { featureFlags: { isMexicoLayoutAvailable: true } }).orderType).toBe('ALL');
  const order = { ...types, feature: 'sort' as const, list: [{ title: '', sort: 'asc' as const }] };
  expect(ask(order).sortBy).toBe('asc');
});

test.each([
  [{ selected: 0 }, '2028-02-01', '2028-02-29'],
  [{ selected: 1 }, '2027-11-10', '2028-02-10'],
  [{ selected: 2 }, '2027-08-10', '2028-02-10'],
  [{ selected: -1, startDate: '2028-01-05', endDate: '2028-01-07' }, '2028-01-05', '2028-01-07'],
  [{ selected: -1, startDate: '2028-01-05', endDate: '' }, undefined, undefined],
])('period %j, whatever calendar the user reads', (fields, from, till) => {
  setupDayJS({ currentLanguageCode: 'th_TH', isLunarCalendar: true });
  const request = ask(calendar(fields));
  expect([request.from, request.till]).toEqual([from, till]);
});

test('clearing goes back to the first request and leaves that one as it was', () => {
  const defaultRequest = { orderType: 'ZOR', limit: 20 };
  const clear = { clearFilter: true, requests: { defaultRequest } };
  const featureFlags = { OrderHistory_YourOrders_Tabs: true };
  expect(ask(orderTypes('OFFLINE'), clear)).toEqual(defaultRequest);
  expect(ask(orderTypes(), { ...clear, featureFlags })).toEqual({ limit: 20 });
  expect(ask(orderTypes(), { ...clear, featureFlags, allowOrderTypeFilter: true })).toEqual({
    orderType: 'ZOR',
    limit: 20,
  });
});
