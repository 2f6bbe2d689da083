import { useState } from 'react';
import { ContentTag, RedirectFrom, ToastType } from '#/constants';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useCommon } from '#/hooks/registration/use-common';
import { type ConsentDocument, getChangedDocuments } from '#/hooks/session/legal-documents';
import { checkRedirection } from '#/hooks/session/routing';
import { useSessionApi } from '#/hooks/session/session-api';
import { useUser } from '#/hooks/session/use-user';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import { useToast } from '#/hooks/ui/use-toast';

/** What the user says to each document, by its id; nothing yet where there is no entry. */
export type Answers = Readonly<Partial<Record<string, boolean>>>;

/** The thanks name what was accepted. */
function chooseThanks(documents: readonly ConsentDocument[]): string {
  if (!documents.includes(ContentTag.TERMS_AND_CONDITION_ID)) return ToastType.DATAPRIVACYPOLICY;
  return documents.length > 1 ? ToastType.TERMSANDPRIVACYPOLICYBOTH : ToastType.TERMSANDCONDITION;
}

/** Documents that have changed since the user accepted them, and the way on once they are answered. */
export function useLegalDocumentsUpdate() {
  const api = useSessionApi();
  const { createConsentRecords } = useCommon();
  const { handleTermsAndConditionUpdate } = useUser();
  const { showToast } = useToast();
  const showFailure = useFailureToast();
  // The page keeps showing them while it closes, when nothing waits for an answer any longer.
  const [documents] = useState(() => getChangedDocuments(api.getState()));

  const send = async (answers: Answers): Promise<boolean> => {
    const termsAccepted = createConsentRecords(documents).map((record) => ({
      ...record,
      termCondAccepted: answers[record.contentId],
    }));
    const isTaken = await handleTermsAndConditionUpdate({ termsAccepted });
    return isTaken && getChangedDocuments(api.getState()).length === 0;
  };

  const { submit, isBusy } = useSubmission(async (answers: Answers) => {
    // A press while the page closes finds nothing to send.
    if (getChangedDocuments(api.getState()).length > 0) {
      if (!(await send(answers))) {
        showFailure();
        return;
      }
      showToast({ type: chooseThanks(documents) });
    }
    checkRedirection(api, { from: RedirectFrom.Login });
  });

  return {
    documents,
    isBusy,
    /** Accepts all documents but those that are answered with no. */
    handleNextStepSubmit: (answers: Answers = {}) => void submit(answers),
  };
}
