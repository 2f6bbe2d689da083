import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ContentItem } from '#/types/content';
import type { RootState } from '../root-state';
import { selectStoreId } from '../selectors';
import { isWithin } from '../unconfirmed-writes/age';

/** A watched video or a completed survey, as it was before its report. */
export interface FinishedActivity extends Pick<ContentItem, 'id'> {
  points?: number;
  activity?: {
    /** Name of the activity in analytics. */
    activitySlug?: string;
    activityCompleted?: boolean;
    activityPerformed?: number;
    lifetimeLimit?: number;
  };
}

type ActivitiesById = Partial<
  Record<ContentItem['id'], { item: FinishedActivity; finishedAt: number }>
>;

/**
 * Finished activities by store whose report has no response yet. Saved, so that nobody has to answer
 * a survey again because a connection broke or the app was closed.
 */
export type FinishedActivitiesState = Partial<Record<string, ActivitiesById>>;

export const activityFinished = createAction<{
  storeId: string;
  item: FinishedActivity;
  finishedAt: number;
}>('finishedActivities/activityFinished');
/** The server has counted the activity, or won't. */
export const activitySettled = createAction<{ storeId: string; id: ContentItem['id'] }>(
  'finishedActivities/activitySettled',
);

/** For this long an activity can be reported. After that it may have begun anew, with other content. */
const maxReportDelayMs = 7 * 24 * 60 * 60_000;

/** Returns an activity that the current store has finished, if it still has to be reported. */
export function findUnreported(
  state: RootState,
  id: ContentItem['id'],
): FinishedActivity | undefined {
  const finished = state.finishedActivities[selectStoreId(state) ?? '']?.[id];
  return finished && isWithin(finished.finishedAt, maxReportDelayMs) ? finished.item : undefined;
}

const initialState: FinishedActivitiesState = {};

export default createReducer(initialState, (builder) => {
  builder
    .addCase(activityFinished, (state, { payload: { storeId, item, finishedAt } }) => {
      const { id, points, activity } = item;
      state[storeId] = {
        ...state[storeId],
        [id]: { item: { id, points, activity }, finishedAt },
      };
    })
    .addCase(activitySettled, (state, { payload: { storeId, id } }) => {
      delete state[storeId]?.[id];
    });
});
