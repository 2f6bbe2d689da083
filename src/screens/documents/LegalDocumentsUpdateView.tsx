import { useState } from 'react';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { SubmitButton } from '../login/SubmitButton';
import { useChangeTexts } from './changed-document-texts';
import { DocumentsUpdatePage } from './DocumentsUpdatePage';
import { MexicoDocumentsUpdate } from './MexicoDocumentsUpdate';
import { TermsAndConditionUpdate } from './TermsAndConditionUpdate';
import { type Answers, useLegalDocumentsUpdate } from './use-legal-documents-update';

/** Stands between the sign-in and the app while documents wait for the user's consent. */
export function LegalDocumentsUpdateView() {
  const { isMexico } = useLocalFeatureFlag();
  return isMexico ? <MexicoDocumentsUpdate /> : <DocumentsUpdate />;
}

const noHeading = { title: undefined, description: undefined };

function DocumentsUpdate() {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { registrationFlowWithCRNAndCustomerID } = useLocalFeatureFlag();
  const { documents, isBusy, handleNextStepSubmit } = useLegalDocumentsUpdate();
  const texts = useChangeTexts();
  const [answers, setAnswers] = useState<Answers>({});
  const [isWarned, setWarned] = useState(false);

  /** There the user may decline, and gets in all the same; elsewhere each document is accepted. */
  const canDecline = isNewDesignEnabled && registrationFlowWithCRNAndCustomerID;
  const isAnswered = (id: string) => (canDecline ? id in answers : answers[id] === true);
  const isReady = documents.every(isAnswered);

  /** The new design has one heading for several documents. */
  const isCombined = isNewDesignEnabled && documents.length > 1;
  const combinedHeading = {
    title: Translate.Authentication_legal_policies_updated_title,
    description: Translate.Authentication_legal_policies_updated_message,
  };

  const goOn = () => {
    setWarned(!isReady);
    if (isReady) handleNextStepSubmit(canDecline ? answers : undefined);
  };

  return (
    <DocumentsUpdatePage>
      {documents.map((id) => {
        const { warning, ...document } = texts[id];
        return (
          <TermsAndConditionUpdate
            key={id}
            {...document}
            {...(isCombined && (id === documents[0] ? combinedHeading : noHeading))}
            value={answers[id]}
            onChange={(isAccepted) => setAnswers((given) => ({ ...given, [id]: isAccepted }))}
            warning={isWarned && !isAnswered(id) ? warning : undefined}
            isAnsweredInDocument={canDecline}
          />
        );
      })}
      <SubmitButton
        title={Translate.LegalPolicyView_content_continue_button}
        onPress={goOn}
        isReady={isReady}
        isBusy={isBusy}
        testID="btn_accept_documents"
      />
    </DocumentsUpdatePage>
  );
}
