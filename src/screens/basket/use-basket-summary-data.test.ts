import type { CountryName } from '#/constants';
import { setCountry } from '#/testing/country';
import { renderHookInApp } from '#/testing/render';
import { useBasketSummaryData } from './use-basket-summary-data';

const basketSummary = {
  subTotal: 138.24,
  contractualDiscount: 5.53,
  totalVoucherDiscount: 25,
  netAmount: 107.71,
  totalTax: 19.91,
  finalAmount: 127.62,
};

test.each<CountryName>(['NewZealand', 'Mexico'])(
  '%s: the discounts in the basket lead from the subtotal to the amount after them',
  (country) => {
    setCountry(country);
    const { result } = renderHookInApp(useBasketSummaryData, {
      productCart: { summaryDataValues: { basketSummary } },
    });
    const rows = Object.fromEntries(
      result.current.summaryData.map(({ title, value }) => [title, value.replace(/\s/g, '')]),
    );
    expect(rows).toMatchObject({
      Subtotal: '138.24',
      'Your store discount': '-5.53',
      Voucher: '-25',
      'After discounts, before tax': '107.71',
    });
  },
);

test.each([
  [
    'without a discount',
    { subTotal: 100, netAmount: 100, totalTax: 15, finalAmount: 115 },
    ['Subtotal 100', 'Tax 15'],
  ],
  [
    'with returns that are worth more than the goods',
    { subTotal: 100, returnAmount: 140, netAmount: -40, totalTax: -6, finalAmount: -46 },
    ['Subtotal 100', 'Returns -140', 'Tax -6'],
  ],
  [
    'with a discount and a deposit',
    {
      subTotal: 100,
      contractualDiscount: 10,
      netAmount: 90,
      totalTax: 13,
      depositTotal: 8,
      finalAmount: 111,
    },
    [
      'Subtotal 100',
      'Your store discount -10',
      'After discounts, before tax 90',
      'Tax 13',
      'Deposits 8',
    ],
  ],
])('the rows of a basket %s lead to its total', (_name, summary, expected) => {
  setCountry('NewZealand');
  const { result } = renderHookInApp(useBasketSummaryData, {
    productCart: { summaryDataValues: { basketSummary: summary } },
  });
  const rows = result.current.summaryData.map(
    ({ title, value }) => `${title} ${value.replace(/\s/g, '')}`,
  );
  expect(rows).toEqual(expected);
});
