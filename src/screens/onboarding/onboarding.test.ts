import { ContentTag } from '#/constants';
import { pickSlides } from './pick-slides';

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
