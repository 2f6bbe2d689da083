import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/testing/render';
import { BrandDiscovery } from './BrandDiscovery';
import { SystemInfoView } from './SystemInfoView';

const brands = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id, image: `${id}.png` }));
const countLogos = () => screen.queryAllByTestId(/^img_fast_image_/).length;

test('four brands show at once, more of them on a press', () => {
  const view = renderInApp(<BrandDiscovery brandImages={brands} />);
  expect(countLogos()).toBe(4);
  fireEvent.press(screen.getByRole('button', { name: 'See more brands' }));
  expect(countLogos()).toBe(5);
  fireEvent.press(screen.getByRole('button', { name: 'See less' }));
  expect(countLogos()).toBe(4);

  view.rerender(<BrandDiscovery brandImages={brands.slice(0, 4)} />);
  expect(countLogos()).toBe(4);
  expect(screen.queryByRole('button')).toBeNull();
  view.rerender(<BrandDiscovery />);
  expect(screen.queryByText('Our brands')).toBeNull();
});

test('information loses its tags and its first line break, and may lack a language', () => {
  const entries = [
    { id: 'order', imageText: { en: '<b>Order</b>\n now\nor later' } },
    { id: 'points', imageText: { es: 'Puntos' } },
  ];
  renderInApp(<SystemInfoView systemInfoDescription={entries} languageCode="en" />);
  screen.getByText('Order now\nor later', { normalizer: (text) => text });
  expect(screen.getByTestId('system_info_description_card_text_points')).toHaveTextContent('');
});
