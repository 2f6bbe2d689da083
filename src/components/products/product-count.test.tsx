import { screen } from '@testing-library/react-native';
import { environment } from '#/api/environment';
import { type CountryName, CountrySiteId } from '#/constants';
import { renderInApp } from '#/testing/render';
import { ProductDisplayCountCard } from './ProductDisplayCountCard';
import { ProductListSummary } from './ProductList';

const siteId = environment.API_SITE_ID;
afterEach(() => Object.assign(environment, { API_SITE_ID: siteId }));

/** The cart's count includes the containers that the store returns. */
test.each<[CountryName, number, number, string]>([
  ['NewZealand', 5, 2, '3'],
  ['NewZealand', 2, 2, '0'],
  ['Poland', 5, 2, '3'],
  ['Poland', 2, 2, '2'],
])(
  '%s: of %i units %i are returned containers, %s are counted',
  (country, productsCount, depositCount, count) => {
    Object.assign(environment, { API_SITE_ID: CountrySiteId[country] });
    renderInApp(<ProductDisplayCountCard />, { productCart: { productsCount, depositCount } });
    expect(screen.getByText(new RegExp(`^${count}\\b`))).toBeVisible();
  },
);

test('without a catalogue a list doesn’t say that there are no products', () => {
  const summary = <ProductListSummary count={0} />;
  const { unmount } = renderInApp(summary);
  expect(screen.queryByText('0')).toBeNull();
  unmount();
  renderInApp(summary, { productCart: { extraData: { formattedProducts: [{ id: 1 }] } } });
  expect(screen.getByText('0')).toBeVisible();
});
