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
      Discounts: '-5.53',
      Voucher: '-25',
      'After discounts': '107.71',
    });
  },
);
