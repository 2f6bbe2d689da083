import type { TranslationResult } from '#/i18n/translation';
import { getSmartOrderStage } from '#/utils/smart-order';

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
