import { useRef, useState } from 'react';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { storeExecutionUpdateNotificationAction } from '#/state/activity/store-execution';
import type { StoreExecutionTargetRecord } from '#/state/activity/types';
import { useAppSelector } from '#/state/hooks';
import { getMessageFromTemplate } from '#/utils/texts';
import { useGreeted } from './use-greeted';

type Target = StoreExecutionTargetRecord;

/** Congratulates on one completed target after the other, and tells the server that it has. */
export function useTargetCompleteModal() {
  const { StoreExecutionTranslation: texts } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { dispatchApi } = useReduxApi();
  const { RedirectToView } = useNavigate();
  const isGreeted = useGreeted();
  const targets = useAppSelector((state) => state.activity.notifyUsersTargetsCompleted);
  const [told, setTold] = useState<readonly Target[]>([]);
  /** The user has gone to the points instead of reading on. */
  const [leftTargets, setLeftTargets] = useState<readonly Target[]>();
  const lastTold = useRef<Target>(undefined);

  const targetData = targets.find((target) => !told.includes(target));

  /** Ignores a second press on the same target. Tells whether the press counted. */
  const acknowledge = (): boolean => {
    if (!targetData?.store || lastTold.current === targetData) return false;
    lastTold.current = targetData;
    setTold([...told, targetData]);
    void dispatchApi(storeExecutionUpdateNotificationAction, {
      executionId: targetData.store.id,
      notifyUserStatus: true,
    });
    return true;
  };

  return {
    showConfirmationModal: isGreeted && targetData !== undefined && leftTargets !== targets,
    headerText: [
      texts.storeExecutionTargetCompleted,
      getMessageFromTemplate(texts.storeExecutionCompletedPoints, {
        points: targetData?.store?.totalPointAwarded,
      }),
    ].join('\n'),
    messageText: getMessageFromTemplate(texts.storeExecutionTargetCompletedDesc, {
      targetName: targetData?.targetName?.[currentLanguageCode],
    }),
    confirmationText: texts.storeExecutionShowPoints,
    closeConfirmationModal: () => void acknowledge(),
    continueConfirmationModal: () => {
      if (!acknowledge()) return;
      setLeftTargets(targets);
      RedirectToView(views.pointsBreakdown);
    },
  };
}
