import { VisitStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import type { FirstPositionRecord, Visit } from '#/types/activities';
import { getMessageFromTemplate } from '../texts';
import type { ChallengePoints } from './challenge-points';

type Texts = TranslationResult['SellMoreViewTranslation'];
/** The overall state of the visits. Undefined if a visit has an unknown status. */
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

const knownStatuses: readonly (string | undefined)[] = [Yes, No, Missed, Pending];

/** State after the last visit, by its result. Only used if the visits had different results. */
const finalStates: Partial<Record<string, VisitState>> = {
  [Missed]: lastVisitMissed,
  [No]: No,
  [Yes]: Completed,
};
/** State before the next visit, by the result of the last one. */
const interimStates: Partial<Record<string, VisitState>> = {
  [Missed]: lastToLastVisitMissed,
  [No]: lastToLastVisitNo,
  [Yes]: Yes,
};

/** Returns the overall state of the visits so far. */
export function getVisitState(visits: readonly Visit[], totalPointAwarded = 0): VisitState {
  const statuses = visits.map(({ status }) => status?.toLowerCase());
  const isAll = (...wanted: (string | undefined)[]) =>
    statuses.every((status) => wanted.includes(status));
  if (isAll(Pending, '') || isAll(undefined)) return Pending;
  if (isAll(Yes)) return Completed;
  if (isAll(No)) return No;
  if (isAll(Missed)) return Missed;
  if (!isAll(...knownStatuses)) return undefined;
  if (!statuses.includes(Pending) && totalPointAwarded > 0) return Completed;
  const last = statuses.at(-1) ?? '';
  if (last !== Pending) return finalStates[last];
  return interimStates[statuses.findLast((status) => status !== Pending) ?? ''];
}

/** Returns the points of the next visit, or the earned points if there is none. */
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

/**
 * Returns the points of the challenge: all possible ones, and after the first visit the earned
 * ones.
 */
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

/**
 * Returns the texts for the page of the challenge: the points, and either the result or the next
 * visit.
 */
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
    /** Contains HTML. */
    message: getMessageFromTemplate(template, {
      points: next,
      // The names of these placeholders are swapped in the texts of all countries.
      points_nextVisit: pointFormat(lastGood?.pointAwarded ?? 0),
      points_lastVisit: next,
    }).replace('\\n', '<br>'),
  };
}
