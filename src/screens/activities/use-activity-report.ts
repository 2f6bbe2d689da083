import { useEffect, useEffectEvent, useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useContent } from '#/hooks/content/use-content';
import { useSubmission } from '#/hooks/forms/use-submission';
import {
  activityFinished,
  activitySettled,
  type FinishedActivity,
  findUnreported,
} from '#/state/activity/finished';
import { withLoader } from '#/state/global/with-loader';
import { useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import { handleWatchedActivityAction } from '#/state/user/points';
import { toNumber } from '#/utils/decimals';
import { readPoints, useNewBalance } from './earned-points';

export interface EarnedPoints {
  pointsAwarded: number;
  /** The new balance, where it is known. */
  point?: number;
}

/** A number that grows each time the activity has counted. */
const countOf = ({ activity }: FinishedActivity) =>
  toNumber(activity?.activityPerformed) + Number(activity?.activityCompleted === true);

/**
 * Reports a finished activity and keeps the result. A report without a response may still have
 * counted, so the store's content is checked before it is sent again: by `retry`, or when the user
 * opens the activity another time. `tag` tells the server the kind of activity; it is one of
 * `ActivitySlugTypes`.
 */
export function useActivityReport(tag: string, openedId = '') {
  const { dispatch, dispatchApi } = useReduxApi();
  const store = useAppStore();
  const { handleAllContentWithToken } = useContent();
  const loadBalance = useNewBalance();
  const { useRewardsBFF } = useGBFeatureFlagHook();
  const [earned, setEarned] = useState<EarnedPoints>();
  const [failed, setFailed] = useState<FinishedActivity>();

  const loadContent = () => handleAllContentWithToken({ forceUpdate: true }).catch(() => undefined);

  /**
   * Finds out what became of a report without a response: the points that it has earned, whether it
   * didn't count, or undefined if the content can't be loaded.
   */
  const findResult = async (
    item: FinishedActivity,
  ): Promise<EarnedPoints | 'not counted' | undefined> => {
    const content = await loadContent();
    if (!content) return undefined;
    const now = content.find(({ id }) => id === item.id);
    if (!now || countOf(now) <= countOf(item)) return 'not counted';
    return { pointsAwarded: readPoints(item.points), point: await loadBalance() };
  };

  /** Returns the earned points; 'rejected' if the activity earns none, undefined if it may still. */
  const send = async (
    item: FinishedActivity,
    activitySlug: string,
    isRepeated: boolean,
  ): Promise<EarnedPoints | 'rejected' | undefined> => {
    const earlier = isRepeated ? await findResult(item) : 'not counted';
    if (earlier !== 'not counted') return earlier;
    const request = { activitySlug, tag, useRewardsBFF };
    const response = await dispatchApi(handleWatchedActivityAction, request);
    if (!response) {
      const result = await findResult(item);
      return result === 'not counted' ? undefined : result;
    }
    await loadContent();
    if (!response.success) return 'rejected';
    return { pointsAwarded: readPoints(response.pointsAwarded), point: readPoints(response.point) };
  };

  const { submit, isBusy } = useSubmission(async (finished: FinishedActivity) => {
    const storeId = selectStoreId(store.getState()) ?? '';
    const earlier = findUnreported(store.getState(), finished.id);
    const item = earlier ?? finished;
    const slug = item.activity?.activitySlug;
    if (!slug) {
      setFailed(item);
      return;
    }
    if (!earlier) dispatch(activityFinished({ storeId, item, finishedAt: Date.now() }));
    const result = await dispatch(withLoader(() => send(item, slug, earlier !== undefined)));
    if (result) dispatch(activitySettled({ storeId, id: item.id }));
    const points = result === 'rejected' ? undefined : result;
    setEarned(points);
    setFailed(points ? undefined : item);
  });

  const reportEarlier = useEffectEvent(() => {
    const earlier = findUnreported(store.getState(), openedId);
    if (earlier) void submit(earlier);
  });
  useEffect(() => reportEarlier(), []);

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
