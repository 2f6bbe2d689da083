import { VisitStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import type { FirstPositionRecord } from '#/state/activity/types';
import { getMessageFromTemplate } from '../texts';
import type { Visit } from './badges';
import type { ChallengePoints } from './challenge-points';

type Texts = TranslationResult['SellMoreViewTranslation'];
/** How the visits as a whole stand; undefined when nothing can be said about them. */
type VisitState = (typeof VisitStatus)[keyof typeof VisitStatus] | undefined;

const {
  Completed,
  Missed,
  No,
  Pending,
  Yes,
  lastToLastVisitMissed,
  lastToLastVisitNo,
  lastVisitMissed,
} = VisitStatus;

const known: readonly (string | undefined)[] = [Yes, No, Missed, Pending];

/** State after the last visit, by how that one ended, when it was not the only one of its kind. */
const ends: Partial<Record<string, VisitState>> = {
  [Missed]: lastVisitMissed,
  [No]: No,
  [Yes]: Completed,
};
/** State while a further visit is to come, by how the last one ended. */
const turns: Partial<Record<string, VisitState>> = {
  [Missed]: lastToLastVisitMissed,
  [No]: lastToLastVisitNo,
  [Yes]: Yes,
};

/** Where a store stands after the visits so far. */
export function getVisitState(visits: readonly Visit[], totalPointAwarded = 0): VisitState {
  const statuses = visits.map(({ status }) => status?.toLowerCase());
  const isAll = (...wanted: (string | undefined)[]) =>
    statuses.every((status) => wanted.includes(status));
  if (isAll(Pending, '') || isAll(undefined)) return Pending;
  if (isAll(Yes)) return Completed;
  if (isAll(No)) return No;
  if (isAll(Missed)) return Missed;
  if (!isAll(...known)) return undefined;
  if (!statuses.includes(Pending) && totalPointAwarded > 0) return Completed;
  const last = statuses.at(-1) ?? '';
  if (last !== Pending) return ends[last];
  return turns[statuses.findLast((status) => status !== Pending) ?? ''];
}

/** What the next visit can give; without one what was earned. */
function getNextPoints({ visits = [], totalPointAwarded = 0 }: FirstPositionRecord): number {
  const isOpen = ({ status }: Visit) => !status || status.toLowerCase() === Pending;
  const last = visits.findLast(({ status }) => status);
  if (!last || !isOpen(last)) return totalPointAwarded;
  return visits.find(isOpen)?.pointAvailable ?? 0;
}

const messages: Partial<Record<string, keyof Texts>> = {
  [Missed]: 'firstPositionChallengeVisitAllMissed',
  [lastVisitMissed]: 'firstPositionChallengeLastVisitMissed',
  [lastToLastVisitMissed]: 'firstPositionChallengeRecentVisitMissed',
  [Yes]: 'firstPositionChallengeVisitSuccessful',
  [lastToLastVisitNo]: 'firstPositionChallengeLastVisitUnsuccessful',
  [No]: 'firstPositionChallengeVisitMissed',
  [Completed]: 'firstPositionChallengeVisitCompleted',
};

interface VisitFigures
  extends Pick<FirstPositionRecord, 'totalPointAvailable' | 'totalPointAwarded' | 'totalVisit'> {
  visits?: readonly Visit[];
}

/** What the challenge gives: all that can be earned, and from the first visit on what was. */
export function getVisitPoints({
  totalPointAvailable = 0,
  totalPointAwarded = 0,
  totalVisit = 0,
  visits = [],
}: VisitFigures): ChallengePoints {
  const state = getVisitState(visits, totalPointAwarded);
  if (state && state !== Pending) return { label: 'earned', points: totalPointAwarded };
  const openLabel = totalVisit > 1 ? 'earnUpTo' : 'earn_label';
  return {
    label: state && visits.length > 0 ? openLabel : 'earn',
    points: totalPointAvailable,
  };
}

/** What the page of the challenge says: the points, and how the store has done or what comes next. */
export function describeChallenge(
  challenge: FirstPositionRecord,
  texts: Texts,
  pointFormat: (points: number) => string,
) {
  const visits = challenge.visits ?? [];
  const state = getVisitState(visits, challenge.totalPointAwarded);
  const { label, points } = getVisitPoints(challenge);
  const next = pointFormat(getNextPoints({ ...challenge, visits }));
  const lastGood = visits.findLast(({ status }) => status?.toLowerCase() === Yes);
  const template = texts[messages[state ?? Pending] ?? 'firstPositionChallengeVisitPending'];
  return {
    label: texts[label],
    points,
    /** Text with markup. */
    message: getMessageFromTemplate(template, {
      points: next,
      // These are named the wrong way round, as the texts of all countries have them.
      points_nextVisit: pointFormat(lastGood?.pointAwarded ?? 0),
      points_lastVisit: next,
    }).replace('\\n', '<br>'),
  };
}
