import { useRef, useState } from 'react';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { storeExecutionUpdateNotificationAction } from '#/state/activity/store-execution';
import { useAppSelector } from '#/state/hooks';
import type { StoreExecutionTargetRecord } from '#/types/activities';
import { getLanguageWithFallback } from '#/utils/languages';
import { getMessageFromTemplate } from '#/utils/texts';
import { useAreGreetingsClosed } from './use-are-greetings-closed';

type Target = StoreExecutionTargetRecord;

/**
 * Congratulates the user on each completed target in turn, and tells the server that they have seen
 * it.
 */
export function useTargetCompleteModal() {
  const { StoreExecutionTranslation: texts } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { dispatchApi } = useReduxApi();
  const { RedirectToView } = useNavigate();
  const isGreeted = useAreGreetingsClosed();
  const targets = useAppSelector((state) => state.activity.notifyUsersTargetsCompleted);
  const [shownTargets, setShownTargets] = useState<readonly Target[]>([]);
  /**
   * The list of targets whose remaining pop-ups are skipped, because the user has opened the points
   * instead.
   */
  const [skippedTargets, setSkippedTargets] = useState<readonly Target[]>();
  const lastShown = useRef<Target>(undefined);

  const targetData = targets.find((target) => !shownTargets.includes(target));

  /** Ignores a second press on the same target. Returns true if the press counted. */
  const acknowledge = (): boolean => {
    if (!targetData?.store || lastShown.current === targetData) return false;
    lastShown.current = targetData;
    setShownTargets([...shownTargets, targetData]);
    void dispatchApi(storeExecutionUpdateNotificationAction, {
      executionId: targetData.store.id,
      notifyUserStatus: true,
    });
    return true;
  };

  return {
    showConfirmationModal: isGreeted && targetData !== undefined && skippedTargets !== targets,
    headerText: [
      texts.storeExecutionTargetCompleted,
      getMessageFromTemplate(texts.storeExecutionCompletedPoints, {
        points: targetData?.store?.totalPointAwarded,
      }),
    ].join('\n'),
    messageText: getMessageFromTemplate(texts.storeExecutionTargetCompletedDesc, {
      targetName: getLanguageWithFallback(targetData?.targetName, currentLanguageCode),
    }),
    confirmationText: texts.storeExecutionShowPoints,
    closeConfirmationModal: () => void acknowledge(),
    continueConfirmationModal: () => {
      if (!acknowledge()) return;
      setSkippedTargets(targets);
      RedirectToView(views.pointsBreakdown);
    },
  };
}
