import { useState } from 'react';
import { ContentTag } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { ConsentDocument } from '#/hooks/session/legal-documents';
import { useTranslate } from '#/i18n/use-translate';
import { SubmitButton } from '../login/SubmitButton';
import { useChangeTexts } from './changed-document-texts';
import { DocumentsUpdatePage } from './DocumentsUpdatePage';
import { MexicoDocumentsUpdate } from './MexicoDocumentsUpdate';
import { TermsAndConditionUpdate } from './TermsAndConditionUpdate';
import { type Answers, useLegalDocumentsUpdate } from './use-legal-documents-update';

/** Page between the sign-in and the app while documents wait for the user's consent. */
export function LegalDocumentsUpdateView() {
  const { isMexico } = useLocalFeatureFlag();
  return isMexico ? <MexicoDocumentsUpdate /> : <DocumentsUpdate />;
}

const noHeading = { title: undefined, description: undefined };

/**
 * Returns which documents the user accepts or rejects below their text, and if they may reject
 * them.
 */
function useAnswerRules() {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { hideCheckBoxSelectionProcess, isLegalComplianceForceUpdate } = useLocalFeatureFlag();
  const isAnsweredInDocument = (id: ConsentDocument) =>
    isNewDesignEnabled &&
    hideCheckBoxSelectionProcess &&
    (id === ContentTag.TERMS_AND_CONDITION_ID || id === ContentTag.PRIVACY_NOTICE);
  return {
    isAnsweredInDocument,
    isComplete: (id: ConsentDocument, answer: boolean | undefined) =>
      isAnsweredInDocument(id) && !isLegalComplianceForceUpdate
        ? answer !== undefined
        : answer === true,
  };
}

function DocumentsUpdate() {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { useCombinedLegalHeading: hasCombinedHeading } = useLocalFeatureFlag();
  const { documents, newDocuments, isBusy, handleNextStepSubmit } = useLegalDocumentsUpdate();
  const texts = useChangeTexts();
  const { isAnsweredInDocument, isComplete } = useAnswerRules();
  const [answers, setAnswers] = useState<Answers>({});
  const [isWarned, setWarned] = useState(false);
  const isReady = documents.every((id) => isComplete(id, answers[id]));

  const changedDocuments = documents.filter((id) => !newDocuments.includes(id));
  const isCombined = isNewDesignEnabled && hasCombinedHeading && changedDocuments.length > 1;
  const combinedHeading = {
    title: Translate.Authentication_legal_policies_updated_title,
    description: Translate.Authentication_legal_policies_updated_message,
  };

  const firstTimeHeading = {
    title: Translate.Authentication_new_documents_title,
    description: Translate.Authentication_new_documents_message,
  };
  /** Only the first of several documents has a heading that is for all of them. */
  const getHeading = (id: ConsentDocument) => {
    if (newDocuments.includes(id)) return id === newDocuments[0] ? firstTimeHeading : noHeading;
    if (isCombined) return id === changedDocuments[0] ? combinedHeading : noHeading;
    return undefined;
  };

  const submit = () => {
    setWarned(!isReady);
    if (!isReady) return;
    const submitted = documents.filter(isAnsweredInDocument).map((id) => [id, answers[id]]);
    handleNextStepSubmit(Object.fromEntries(submitted));
  };

  return (
    <DocumentsUpdatePage>
      {documents.map((id) => {
        const { warning, ...document } = texts[id];
        return (
          <TermsAndConditionUpdate
            key={id}
            {...document}
            {...getHeading(id)}
            value={answers[id]}
            onChange={(isAccepted) => setAnswers((prev) => ({ ...prev, [id]: isAccepted }))}
            warning={isWarned && !isComplete(id, answers[id]) ? warning : undefined}
            isAnsweredInDocument={isAnsweredInDocument(id)}
          />
        );
      })}
      <SubmitButton
        title={Translate.LegalPolicyView_content_continue_button}
        onPress={submit}
        isReady={isReady}
        isBusy={isBusy}
        testID="btn_accept_documents"
      />
    </DocumentsUpdatePage>
  );
}
