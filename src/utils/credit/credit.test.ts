import { formatCreditData, getCreditUsage } from './credit';

test.each([
  [1000, 899.99, '80%', '89%'],
  [1000, 900, '90%', '90%'],
  [1000, 1000, 'all', 'all'],
  [1000, 2500, 'all', 'all'],
  // Plain arithmetic makes 28.999... of the share times 100.
  [100, 29, 'normal', '29%'],
  [1000, -50, 'normal', '-5%'],
  [1000, 0, null, null],
  [undefined, 10, null, null],
])('limit %s with %s used: band %s, shown as %s', (limit, used, creditUsage, percentUsage) => {
  expect(getCreditUsage(limit, used)).toMatchObject({ creditUsage, percentUsage });
});

test('overdue invoices block on "Y" alone', () => {
  expect(formatCreditData({ overdueBlock: 'Y', creditLimit: 5 })).toMatchObject({
    limit: 5,
    overdueInvoicesBlock: true,
  });
  expect(formatCreditData({ overdueBlock: 'N' })?.overdueInvoicesBlock).toBe(false);
  expect(formatCreditData(undefined)).toBeNull();
});
