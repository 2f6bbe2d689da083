import { useState } from 'react';
import { TOAST_TYPE } from '#/components/theme/ui-constants';
import { ContentTag, RedirectFrom, ToastType } from '#/constants';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useCommon } from '#/hooks/registration/use-common';
import { type ConsentDocument, getChangedDocuments } from '#/hooks/session/legal-documents';
import { enterApp } from '#/hooks/session/routing';
import { useSessionApi } from '#/hooks/session/session-api';
import { useUser } from '#/hooks/session/use-user';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import { useToast } from '#/hooks/ui/use-toast';

/** The user's answer to each document by its id; missing until they have answered. */
export type Answers = Readonly<Partial<Record<string, boolean>>>;

/** Returns the type of the toast that thanks the user and names the accepted documents. */
function getSuccessToast(documents: readonly ConsentDocument[]): string {
  if (!documents.includes(ContentTag.TERMS_AND_CONDITION_ID)) return ToastType.DATAPRIVACYPOLICY;
  return documents.length > 1 ? ToastType.TERMSANDPRIVACYPOLICYBOTH : ToastType.TERMSANDCONDITION;
}

/**
 * The documents that have changed since the user accepted them, and the function that submits the
 * answers.
 */
export function useLegalDocumentsUpdate() {
  const api = useSessionApi();
  const { createConsentRecords } = useCommon();
  const { handleTermsAndConditionUpdate } = useUser();
  const { showToast } = useToast();
  const showFailure = useFailureToast();
  // Keeps the first list: it becomes empty as soon as the answers are saved.
  const [documents] = useState(() => getChangedDocuments(api.getState()));

  const send = async (answers: Answers): Promise<boolean> => {
    const termsAccepted = createConsentRecords(documents).map((record) => ({
      ...record,
      termCondAccepted: answers[record.contentId],
    }));
    const isAccepted = await handleTermsAndConditionUpdate({ termsAccepted });
    return isAccepted && getChangedDocuments(api.getState()).length === 0;
  };

  const { submit, isBusy } = useSubmission(async (answers: Answers) => {
    // The button can be pressed again while the page closes. Then everything is saved already.
    if (getChangedDocuments(api.getState()).length > 0) {
      if (!(await send(answers))) {
        showFailure();
        return;
      }
      showToast({
        type: getSuccessToast(documents),
        customProps: { type: TOAST_TYPE.SUCCESS },
      });
    }
    enterApp(api, { from: RedirectFrom.Login });
  });

  return {
    documents,
    isBusy,
    /** Accepts all documents except those that the user has rejected. */
    handleNextStepSubmit: (answers: Answers = {}) => void submit(answers),
  };
}
