import { brainExecutionStatus } from '#/constants';

const {
  BUDGET_REVISION_IN_PROGRESS,
  Initiated,
  InProgress,
  NotStarted,
  SO_GENERATION_FAILED,
  SO_GENERATION_IN_PROGRESS,
} = brainExecutionStatus;

/**
 * The stage of a smart order, which a service creates from photos: waiting for photos, in progress,
 * or ready for the store.
 */
export type SmartOrderStage = 'open' | 'working' | 'ready';

/**
 * Stages by the service's status. With any other status the store has an order, possibly the one
 * before a failed revision.
 */
const stages: Partial<Record<string, SmartOrderStage>> = {
  [NotStarted]: 'open',
  [Initiated]: 'open',
  // Only some of the photos have arrived. The others are lost, so all have to be sent again.
  [InProgress]: 'open',
  [SO_GENERATION_FAILED]: 'open',
  [SO_GENERATION_IN_PROGRESS]: 'working',
  [BUDGET_REVISION_IN_PROGRESS]: 'working',
};

/**
 * Returns the stage for a status of the service. Defaults to `open` until the service has
 * responded.
 */
export const getSmartOrderStage = (status: string = NotStarted): SmartOrderStage =>
  stages[status.toUpperCase()] ?? 'ready';

/**
 * Returns true if the existing order is still valid. It remains valid while it is being revised.
 */
export const isSmartOrderValid = (status: string | undefined): boolean =>
  getSmartOrderStage(status) === 'ready' || status?.toUpperCase() === BUDGET_REVISION_IN_PROGRESS;
