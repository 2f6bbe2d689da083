import { ContentTag } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { ConsentDocument } from '#/hooks/session/legal-documents';
import { useTranslate } from '#/i18n/use-translate';

interface ChangeTexts {
  /** Tag of the document, which its page needs. */
  contentTag: string;
  title: string;
  description: string;
  /** Text before the document's name at its box. */
  consent: string;
  /** The document's name, if its page is called otherwise. */
  name?: string;
  /** Warning for users who continue without accepting the document. */
  warning: string;
}

/** Returns the texts about changed documents, by the id under which the consent is stored. */
export function useChangeTexts(): Readonly<Record<ConsentDocument, ChangeTexts>> {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { useNewScreenLayout: mentionsAllDocuments } = useLocalFeatureFlag();
  const readConsent = Translate.registrationView_registration_store_data_protection_checkbox_first;
  const classicPolicyTexts = {
    title: Translate.Authentication_Updated_data_privacy_policy_title,
    description: Translate.Authentication_Updated_data_privacy_policy_message,
  };
  const legalDocumentsTexts = {
    title: Translate.Authentication_Updated_data_privacy_policy_TandC_title,
    description: Translate.Authentication_Updated_data_privacy_policy_TandC_message,
  };
  const changedPolicyTexts = mentionsAllDocuments ? legalDocumentsTexts : classicPolicyTexts;
  const newPolicyTexts = {
    title: Translate.Authentication_privacy_policy_updated_title,
    description: Translate.Authentication_privacy_policy_updated_message,
  };
  /** The new design says the same of all other documents but the terms. */
  const newTexts = isNewDesignEnabled && {
    title: Translate.Authentication_privacy_policy_updated_title,
    description: Translate.Authentication_Updated_data_privacy_policy_message,
  };
  return {
    [ContentTag.TERMS_AND_CONDITION_ID]: {
      contentTag: ContentTag.TERMS_AND_CONDITION,
      title: isNewDesignEnabled
        ? Translate.Authentication_terms_and_conditions_updated_title
        : Translate.Authentication_Updated_terms_and_condition_title,
      description: isNewDesignEnabled
        ? Translate.Authentication_terms_and_conditions_updated_message
        : Translate.Authentication_Updated_terms_and_condition_message,
      consent: Translate.registrationView_registration_store_terms_checkbox_first,
      warning: Translate.Error_terms_and_condition_warning_message,
    },
    [ContentTag.GDPR_ID]: {
      ...classicPolicyTexts,
      ...newTexts,
      contentTag: ContentTag.GDPR,
      consent: readConsent,
      warning: Translate.Error_data_privacy_policy_warning_message,
    },
    [ContentTag.GDPR_ADDITIONAL_ID]: {
      title: Translate.Authentication_Updated_gdpr_aditional_title,
      description: Translate.Authentication_Updated_gdpr_addional_message,
      ...newTexts,
      contentTag: ContentTag.GDPR_ADDITIONAL,
      consent: readConsent,
      warning: Translate.Error_data_additional_GDPR_warning_message,
    },
    [ContentTag.LEGAL_POLICY_ID]: {
      ...(isNewDesignEnabled ? newPolicyTexts : changedPolicyTexts),
      contentTag: ContentTag.LEGAL_POLICY_ID,
      consent: readConsent,
      warning: Translate.Error_data_privacy_policy_warning_message,
    },
    [ContentTag.PRIVACY_POLICY_NOTE]: {
      title: Translate.RegistrationView_PrivacyPolicyNotesUpdated,
      description: Translate.RegistrationView_PrivacyPolicyNotesDescription,
      ...newTexts,
      contentTag: ContentTag.PRIVACY_POLICY_NOTE,
      consent: readConsent,
      name: Translate.registrationView_registration_user_detail_view_privacy_policy,
      warning:
        Translate.registrationView_registration_user_detail_view_privacy_policy_warning_message,
    },
    [ContentTag.PRIVACY_NOTICE]: {
      title: Translate.RegistrationView_PrivacyNoticeUpdated,
      description: Translate.RegistrationView_PrivacyNoticeDescription,
      ...newTexts,
      contentTag: ContentTag.PRIVACY_NOTICE,
      consent: readConsent,
      warning: Translate.Error_data_privacy_notice_warning_message,
    },
  };
}
