import type { CountryName } from '#/constants';
import { setCountry } from '#/testing/country';
import { renderHookInApp } from '#/testing/render';
import { useBasketSummaryData } from './use-basket-summary-data';

test.each<[CountryName, string[]]>([
  ['NewZealand', ['100', '-20', '9', '8', '70']],
  ['Spain', ['100', '-20', '9', '8']],
])('%s: the amounts under the basket, without its discounts', (country, expected) => {
  setCountry(country);
  const basketSummary = {
    subTotal: 100,
    contractualDiscount: 10,
    returnAmount: 20,
    netAmount: 70,
    totalTax: 9,
    depositTotal: 8,
    finalAmount: 87,
  };
  const { result } = renderHookInApp(useBasketSummaryData, {
    productCart: { summaryDataValues: { basketSummary } },
  });
  const values = result.current.summaryData.map(({ value }) => value.replace(/\s/g, ''));
  expect(values).toEqual(expected);
});
