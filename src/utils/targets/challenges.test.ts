import { VisitStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import { describeMustHaveChallenge } from './hero-sku';
import { describeChallenge, getVisitState } from './visit-challenge';

const { Completed, Missed, No, Pending, Yes } = VisitStatus;
const { lastToLastVisitMissed, lastToLastVisitNo, lastVisitMissed } = VisitStatus;

const visits = (...statuses: (string | null | undefined)[]) =>
  statuses.map((status, index) => ({
    status,
    pointAvailable: 10 * (index + 1),
    pointAwarded: status === Yes ? 10 * (index + 1) : 0,
  }));

test.each([
  { statuses: [], state: Pending },
  { statuses: [Pending, ''], state: Pending },
  { statuses: [null, undefined], state: Pending },
  { statuses: [Yes, 'YES'], state: Completed },
  { statuses: [No, No], state: No },
  { statuses: [Missed], state: Missed },
  { statuses: [Yes, null], state: undefined },
  { statuses: [Pending, null], state: undefined },
  { statuses: [Yes, Missed], awarded: 50, state: Completed },
  { statuses: [Yes, Missed], state: lastVisitMissed },
  { statuses: [Missed, No], state: No },
  { statuses: [Yes, Yes, Pending], awarded: 30, state: Yes },
  { statuses: [No, Pending], state: lastToLastVisitNo },
  { statuses: [Missed, Pending], state: lastToLastVisitMissed },
])('visits $statuses with $awarded points are $state', ({ statuses, awarded, state }) => {
  expect(getVisitState(visits(...statuses), awarded)).toBe(state);
});

/** Returns each text's own key, followed by its placeholders. */
const texts = new Proxy({} as TranslationResult['SellMoreViewTranslation'], {
  get: (_, name) => `${String(name)} {points}/{points_nextVisit}/{points_lastVisit}`,
});

test.each([
  {
    name: 'nothing has happened yet',
    challenge: { visits: visits(Pending, Pending), totalVisit: 2, totalPointAvailable: 30 },
    expected: ['earnUpTo', 30, 'firstPositionChallengeVisitPending 10/'],
  },
  {
    name: 'there is one visit',
    challenge: { visits: visits(Pending), totalVisit: 1, totalPointAvailable: 10 },
    expected: ['earn_label', 10, 'firstPositionChallengeVisitPending 10/'],
  },
  {
    name: 'there are no visits',
    challenge: { totalPointAvailable: 30 },
    expected: ['earn', 30, 'firstPositionChallengeVisitPending 0/'],
  },
  {
    name: 'the last visit went well and one is to come',
    challenge: { visits: visits(Yes, Yes, Pending), totalVisit: 3, totalPointAwarded: 30 },
    expected: ['earned', 30, 'firstPositionChallengeVisitSuccessful 30/20/30'],
  },
])('the page says what comes next when $name', ({ challenge, expected }) => {
  const { label, points, message } = describeChallenge(challenge, texts, String);
  expect(label.split(' ')[0]).toBe(expected[0]);
  expect(points).toBe(expected[1]);
  expect(message).toContain(expected[2]);
});

const threshold = { targetAmount: 5, minThresholdFlag: true, minThreshold: 4, pointsToEarn: 100 };
const layered = { targetAmount: 5, isLayered: true, maxPointsAwarded: 500, pointsToEarn: 300 };

test.each([
  {
    target: { actualAmount: 3, targetAmount: 5, pointsToEarn: 100 },
    label: 'earn_label',
    points: 100,
  },
  { target: { actualAmount: 5, targetAmount: 5, pointsToEarn: 100 }, label: 'earned', points: 100 },
  {
    target: { ...threshold, actualAmount: 1 },
    label: 'earnUpTo',
    points: 100,
    missing: '3 productsToUnlock',
  },
  {
    target: { ...threshold, actualAmount: 3 },
    label: 'earnUpTo',
    points: 100,
    missing: '1 productToUnlock',
  },
  { target: { ...threshold, actualAmount: 4 }, label: 'earnUpTo', points: 100 },
  { target: { ...layered, actualAmount: 2 }, label: 'earned', points: 200 },
  { target: { ...layered, actualAmount: 0 }, label: 'earnUpTo', points: 500 },
])('a must-have challenge with $target earns $points', ({ target, label, points, missing }) => {
  const facts = describeMustHaveChallenge({ id: 1, ...target }, texts, String);
  expect(facts.label.split(' ')[0]).toBe(label);
  expect(facts.points).toBe(points);
  if (missing) expect(facts.missing).toContain(missing);
  else expect(facts.missing).toBeUndefined();
});
