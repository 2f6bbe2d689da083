import { screen } from '@testing-library/react-native';
import { setCountry } from '#/testing/country';
import { renderInApp } from '#/testing/render';
import { CheckoutTerms } from './CheckoutTerms';
import { PlaceOrderSection } from './PlaceOrderSection';

test.each([
  ['Argentina', 2],
  ['Colombia', 0],
] as const)('in %s the total and the line about it have an asterisk: %d', (country, count) => {
  setCountry(country);
  renderInApp(
    <>
      <CheckoutTerms canOpenAddress={false} />
      <PlaceOrderSection finalAmount={5} placeOrderDisabled={false} onPlaceOrderClick={() => {}} />
    </>,
  );
  expect(screen.queryAllByText(/^\*|\*$/)).toHaveLength(count);
});
