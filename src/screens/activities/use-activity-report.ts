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
 * Reports a finished activity and keeps the result. A report without a response may still have
 * counted, so the store's content is checked before it is sent again. `tag` tells the server the
 * kind of activity; it is one of `ActivitySlugTypes`.
 */
export function useActivityReport(tag: string) {
  const { dispatch, dispatchApi } = useReduxApi();
  const { handleAllContentWithToken } = useContent();
  const loadBalance = useNewBalance();
  const { useRewardsBFF } = useGBFeatureFlagHook();
  const [earned, setEarned] = useState<EarnedPoints>();
  const [failed, setFailed] = useState<ActivityContentItem>();
  /** The activity as it was before a report that got no response. */
  const unconfirmed = useRef<ActivityContentItem>(undefined);

  const loadContent = () => handleAllContentWithToken({ forceUpdate: true }).catch(() => undefined);

  /**
   * Returns the points earned by a report without a response; undefined if it didn't count, or if
   * the content can't be loaded.
   */
  const findUnconfirmed = async (item: ActivityContentItem): Promise<EarnedPoints | undefined> => {
    const content = await loadContent();
    unconfirmed.current = content ? undefined : item;
    const now = content?.find(({ id }) => id === item.id);
    if (!now || countOf(now) <= countOf(item)) return undefined;
    return { pointsAwarded: readPoints(item.points), point: await loadBalance() };
  };

  const send = async (
    item: ActivityContentItem,
    activitySlug: string,
  ): Promise<EarnedPoints | undefined> => {
    const found = unconfirmed.current && (await findUnconfirmed(unconfirmed.current));
    if (found || unconfirmed.current) return found;
    const request = { activitySlug, tag, useRewardsBFF };
    const response = await dispatchApi(handleWatchedActivityAction, request);
    if (!response) return findUnconfirmed(item);
    await loadContent();
    if (!response.success) return undefined;
    const point = response.point ?? (await loadBalance());
    return { pointsAwarded: readPoints(response.pointsAwarded), point: point && readPoints(point) };
  };

  const { submit, isBusy } = useSubmission(async (item: ActivityContentItem) => {
    const slug = item.activity?.activitySlug;
    const points = slug ? await dispatch(withLoader(() => send(item, slug))) : undefined;
    setEarned(points);
    setFailed(points ? undefined : item);
  });

  return {
    isBusy,
    /** The points earned by the activity, until the user closes the message about them. */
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
