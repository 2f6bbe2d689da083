import { brainExecutionStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';

const {
  BUDGET_REVISION_IN_PROGRESS,
  Initiated,
  InProgress,
  NotStarted,
  SO_GENERATION_FAILED,
  SO_GENERATION_IN_PROGRESS,
} = brainExecutionStatus;

export type SmartOrderStage = 'open' | 'working' | 'ready';

/** All other states leave the store with an order, be it the one from before a failed revision. */
const stages: Partial<Record<string, SmartOrderStage>> = {
  [NotStarted]: 'open',
  [Initiated]: 'open',
  [SO_GENERATION_FAILED]: 'open',
  [InProgress]: 'working',
  [SO_GENERATION_IN_PROGRESS]: 'working',
  [BUDGET_REVISION_IN_PROGRESS]: 'working',
};

/** Nothing is known of an order until the service has answered. */
export const getSmartOrderStage = (status: string = NotStarted): SmartOrderStage =>
  stages[status.toUpperCase()] ?? 'ready';

type Texts = TranslationResult['Translate'];

export const getTitle = (status: string | undefined, texts: Texts): string =>
  ({
    open: texts.SmartOrderNotStarted,
    working: texts.SmartOrderInProgress,
    ready: texts.SmartOrderCompleted,
  })[getSmartOrderStage(status)];

export const getBrainButtonText = (status: string | undefined, texts: Texts): string =>
  ({
    open: texts.SmartOrderGetStarted,
    working: texts.SmartOrderInProgress,
    ready: texts.SmartOrderCompleted,
  })[getSmartOrderStage(status)];
