import { useRef, useState } from 'react';
import type { ActivityContentItem } from '#/hooks/activities/use-activity-surveys';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useContent } from '#/hooks/content/use-content';
import { useSubmission } from '#/hooks/forms/use-submission';
import { withLoader } from '#/state/global/with-loader';
import { handleWatchedActivityAction } from '#/state/user/points';
import { toNumber } from '#/utils/decimals';
import { readPoints, useNewBalance } from './earned-points';

export interface EarnedPoints {
  pointsAwarded: number;
  /** The new balance, where it is known. */
  point?: number;
}

/** A number that grows each time the activity has counted. */
const countOf = ({ activity }: ActivityContentItem) =>
  toNumber(activity?.activityPerformed) + Number(activity?.activityCompleted === true);

/**
 * Reports what the user has finished and keeps what came of it. An activity whose answer was lost may
 * have counted all the same: the store's content tells, before anything is sent again.
 */
export function useActivityReport(tag: string) {
  const { dispatch, dispatchApi } = useReduxApi();
  const { handleAllContentWithToken } = useContent();
  const loadBalance = useNewBalance();
  const { useRewardsBFF } = useGBFeatureFlagHook();
  const [earned, setEarned] = useState<EarnedPoints>();
  const [failed, setFailed] = useState<ActivityContentItem>();
  /** The activity as it was before a report whose answer was lost. */
  const lost = useRef<ActivityContentItem>(undefined);

  const loadContent = () => handleAllContentWithToken({ forceUpdate: true }).catch(() => undefined);

  /** What a report without an answer has earned; nothing when it hasn't counted, or nobody can tell. */
  const findLost = async (item: ActivityContentItem): Promise<EarnedPoints | undefined> => {
    const content = await loadContent();
    lost.current = content ? undefined : item;
    const now = content?.find(({ id }) => id === item.id);
    if (!now || countOf(now) <= countOf(item)) return undefined;
    return { pointsAwarded: readPoints(item.points), point: await loadBalance() };
  };

  const send = async (
    item: ActivityContentItem,
    activitySlug: string,
  ): Promise<EarnedPoints | undefined> => {
    const found = lost.current && (await findLost(lost.current));
    if (found || lost.current) return found;
    const request = { activitySlug, tag, useRewardsBFF };
    const answer = await dispatchApi(handleWatchedActivityAction, request);
    if (!answer) return findLost(item);
    await loadContent();
    if (!answer.success) return undefined;
    return { pointsAwarded: readPoints(answer.pointsAwarded), point: readPoints(answer.point) };
  };

  const { submit, isBusy } = useSubmission(async (item: ActivityContentItem) => {
    const slug = item.activity?.activitySlug;
    const points = slug ? await dispatch(withLoader(() => send(item, slug))) : undefined;
    setEarned(points);
    setFailed(points ? undefined : item);
  });

  return {
    isBusy,
    /** What the activity has earned, until the message about it is closed. */
    earned,
    hasFailed: failed !== undefined,
    /** Reports a finished activity. Ignored while another report is under way. */
    report: submit,
    retry() {
      setFailed(undefined);
      if (failed) void submit(failed);
    },
    closeFailure: () => setFailed(undefined),
    closeSuccess: () => setEarned(undefined),
  };
}

export type ActivityReport = ReturnType<typeof useActivityReport>;
