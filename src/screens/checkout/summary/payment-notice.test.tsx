import { screen } from '@testing-library/react-native';
import { PaymentType } from '#/constants';
import { useProductSettings } from '#/hooks/catalogue/use-product-settings';
import { setCountry } from '#/testing/country';
import { renderInApp } from '#/testing/render';
import type { TestState } from '#/testing/store';
import { ProductSummarySection } from './ProductSummarySection';

function Summary() {
  return (
    <ProductSummarySection
      ref={null}
      config={useProductSettings()}
      isCreditOrderWarning={false}
      showPaymentError={false}
      lastPaymentMode={null}
    />
  );
}

const products: TestState['productCart'] = { foodsProducts: { cartproducts: [{ id: 1 }] } };
const containers: TestState['productCart'] = { depositData: [{ id: 1 }] };

test.each([
  ['Poland', 'products', products, 1],
  ['Poland', 'containers alone', containers, 0],
  ['Colombia', 'products', products, 0],
] as const)(
  '%s, %s: a store without a payment method sees a notice',
  (country, _, productCart, count) => {
    setCountry(country);
    const store = { currentStore: { paymentsTermCode: 'Z150' } };
    renderInApp(<Summary />, { productCart, store, user: { paymentTypes: [PaymentType.CASH] } });
    expect(screen.queryAllByText(/can’t pay for this order/)).toHaveLength(count);
  },
);

test('an order that only its tax puts over the credit says so', () => {
  setCountry('Poland');
  renderInApp(<Summary />, {
    productCart: {
      ...products,
      foodSummaryDataValue: { checkoutSummary: { finalAmount: 331.57 } },
    },
    order: { orderCredit: { available: 300, used: 29_700 } },
    store: { currentStore: { paymentsTermCode: 'Z030' } },
    user: { paymentTypes: [PaymentType.CREDIT] },
  });
  expect(screen.getByText('This order goes over your credit limit')).toBeTruthy();
});
