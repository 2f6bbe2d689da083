import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { views } from '#/hooks/navigation/routes';
import { renderInApp } from '#/testing/render';
import type { PromotionContentEntry } from '#/types/promotions';
import { PromotionDetailView } from './PromotionDetailView';
import { PromotionListView } from './PromotionListView';

const mockRedirect = jest.fn();
const mockRoute: { name: string; params?: { item?: PromotionContentEntry } } = {
  name: 'Promotion',
};
jest.mock('#/hooks/navigation/use-navigate', () => ({
  useNavigate: () => ({ RedirectToView: mockRedirect, useGoBackHandler: jest.fn() }),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => mockRoute,
}));

beforeEach(() => jest.clearAllMocks());

const second = { id: 'late', promotionID: 1, displayOrder: 2, content: { en: 'Second' } };
const first = { id: 'early', promotionID: 2, displayOrder: 1, content: { en: 'First' } };
const untranslated = {
  id: 'foreign',
  promotionID: 3,
  excerpt: { es: 'Oferta' },
  content: { es: 'Más' },
};
const hidden = { id: 'hidden', promotionID: 4, hidePromotion: true, content: { en: 'Hidden' } };

test('the list shows promotions that aren’t hidden, in their order, and opens the pressed one', () => {
  renderInApp(<PromotionListView />, {
    global: { promotionsContent: { data: [untranslated, second, hidden, first] } },
  });
  const texts = screen.getAllByText(/First|Second|Hidden|Más/);
  expect(texts.map(({ props }) => [props.children].flat().join(''))).toEqual(['First', 'Second']);
  expect(screen.getAllByTestId('pressable-carousel-card')).toHaveLength(3);
  expect(screen.queryByTestId('carousel-card-tag')).toBeNull();
  fireEvent.press(screen.getByText('Second'));
  expect(mockRedirect.mock.calls).toEqual([[views.promotionDetailView, { item: second }]]);
});

test('a promotion leads to its products', async () => {
  mockRoute.params = { item: second };
  renderInApp(<PromotionDetailView />, {
    global: { promotionsContent: { data: [first, second] } },
  });
  screen.getByText('Second');
  fireEvent.press(screen.getByRole('button', { name: 'See products' }));
  const params = { activePromotionID: 1, activeSlideIndex: 1 };
  const destination = { screen: views.promotionCatalogue, params };
  await waitFor(() => expect(mockRedirect).toHaveBeenCalledWith(views.order, destination));
});

test('a promotion without content has no button', () => {
  mockRoute.params = { item: undefined };
  renderInApp(<PromotionDetailView />);
  expect(screen.queryByRole('button', { name: 'See products' })).toBeNull();
});
