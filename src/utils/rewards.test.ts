import { applyfilterDate, BoldTextWithLink, checkIsUrl } from './rewards';

test.each([
  ['shop.example, 10.0.0.1:80/a/b?x=1#top', true],
  ['HTTPS://my-shop.example/', true],
  ['shop.example,,', false],
  ['a code', false],
  ['-shop.example', false],
  ['javascript:alert(1)', false],
  [`${'a'.repeat(50_000)}!`, false],
])('%.40s as addresses', (text, expected) => expect(checkIsUrl(text)).toBe(expected));

test("a link's text and address can't add markup", () => {
  expect(BoldTextWithLink('<b>', '"onclick="x')).toBe(
    '<span><a href="&#34;onclick=&#34;x" style="fontWeight:700;textDecoration:none">&#60;b&#62;</a></span>',
  );
});

test('orders within a period, including its first and last day', () => {
  const orders = ['2026-01-01', '2026-01-02T00:00:00Z', '2026-01-03'].map((orderDate) => ({
    orderDate,
  }));
  const range = { startDate: '2026-01-02', endDate: '2026-01-03' };
  expect(applyfilterDate(range, orders)).toEqual(orders.slice(1));
  expect(applyfilterDate({ ...range, rangeSelection: true }, orders)).toEqual(orders.slice(1));
  expect(applyfilterDate({ startDate: '', endDate: '' }, orders)).toBe(orders);
});
