import { brainExecutionStatus } from '#/constants';

const {
  BUDGET_REVISION_IN_PROGRESS,
  Initiated,
  InProgress,
  NotStarted,
  SO_GENERATION_FAILED,
  SO_GENERATION_IN_PROGRESS,
} = brainExecutionStatus;

/** What the service that makes orders from photos waits for: photos, its own work, or the store. */
export type SmartOrderStage = 'open' | 'working' | 'ready';

/**
 * Stages by the service's state. All other states leave the store with an order, be it the one from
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

/** Stage of a state of the service. Nothing is known of an order until the service has answered. */
export const getSmartOrderStage = (status: string = NotStarted): SmartOrderStage =>
  stages[status.toUpperCase()] ?? 'ready';

/** Whether an order from before still holds: it does while another one is made of it. */
export const keepsSmartOrder = (status: string | undefined): boolean =>
  getSmartOrderStage(status) === 'ready' || status?.toUpperCase() === BUDGET_REVISION_IN_PROGRESS;
