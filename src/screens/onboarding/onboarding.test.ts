import { act } from '@testing-library/react-native';
import { AccountAPI } from '#/api/endpoints/account';
import { ContentTag } from '#/constants';
import { navigationService } from '#/hooks/navigation/navigation-service';
import { sessionViews } from '#/hooks/navigation/routes';
import { renderHookInApp } from '#/testing/render';
import { pickSlides } from './pick-slides';
import { useOnBoarding } from './use-onboarding';

const slides = [
  { id: 'present', tags: [ContentTag.OnboardingWelcomeStep, 'CE'] },
  { id: 'rewards', tags: [ContentTag.REWARDS, 'CE'] },
  { id: 'help', tags: ['CE', 'DO'] },
  { id: 'orders', tags: ['DO'] },
];

test.each([
  [
    'points and the segment',
    { welcomePoints: 50, isInWelcomeSegment: true },
    'present rewards help',
  ],
  ['points alone', { welcomePoints: 50 }, 'present help'],
  ['no points', { welcomePoints: 0, isInWelcomeSegment: true }, 'help'],
  ['unknown points', { isInWelcomeSegment: true }, 'rewards help'],
  ['slides for all', { hasSegments: false }, 'present rewards help'],
  ['another kind of store', { storeType: 'DO' }, 'help orders'],
])('slides for a newcomer with %s', (_name, newcomer, expected) => {
  const shown = pickSlides(slides, { storeType: 'CE', hasSegments: true, ...newcomer });
  expect(shown.map(({ id }) => id).join(' ')).toBe(expected);
});

const [first, second] = [{ storeId: 'A' }, { storeId: 'B' }];

test.each([
  [{ allStores: [first, second] }, sessionViews.storeSelection],
  [{ allStores: [first, second], currentStore: first }, sessionViews.MainTab],
  [{ allStores: [first], currentStore: first }, sessionViews.MainTab],
])('after the slides, %j leads to %s', async (store, route) => {
  jest.spyOn(AccountAPI, 'updateAccount').mockRejectedValue(new Error('Network Error'));
  const ResetToInitial = jest.fn();
  const unused = { RedirectToView: jest.fn(), GoBack: jest.fn(), getCurrentRoute: jest.fn() };
  navigationService.current = { ...unused, ResetToInitial };
  const { result } = renderHookInApp(() => useOnBoarding(false), { store });
  await act(async () => result.current.closeModalAndMarkedShown());
  expect(ResetToInitial.mock.calls).toEqual([[route, undefined]]);
});
