import { ContentTag } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';

/** Returns the page title and the file name of a document. */
export function useDocumentTexts(tag: string, isFromPrivacyFooter = false) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { isLegalPolicyFlowAvailable } = useLocalFeatureFlag();

  const dataProtection = isFromPrivacyFooter
    ? Translate.AccountView_privacy_policy
    : Translate.registrationView_registration_store_gdpr_label;
  const titles: Readonly<Record<string, string | undefined>> = {
    [ContentTag.LEGAL_POLICY]: isNewDesignEnabled
      ? Translate.AccountView_privacy_policy
      : Translate.AccountView_legal_policy,
    [ContentTag.TERMS_AND_CONDITION]: isNewDesignEnabled
      ? Translate.registrationView_registration_user_detail_terms_and_condition_checkbox
      : Translate.registrationView_registration_store_terms_checkbox_second,
    [ContentTag.SALES_AGREEMENT]: Translate.AccountView_sales_agreement,
    [ContentTag.GDPR]: isLegalPolicyFlowAvailable
      ? Translate.registrationView_registration_store_data_protection_checkbox_second
      : dataProtection,
    [ContentTag.GDPR_ADDITIONAL]:
      Translate.registrationView_registration_store_gdpr_additional_label,
    [ContentTag.PRIVACY_NOTICE]: Translate.registrationView_privacy_notice_label,
    [ContentTag.PRIVACY_POLICY_NOTE]:
      Translate.registrationView_registration_user_detail_view_privacy_policy,
    [ContentTag.LEGAL_POLICY_ID]: Translate.registrationView_privacy_policy,
    [ContentTag.MENU_CLUB]: Translate.AccountView_menu_club,
  };
  const fileNames: Readonly<Record<string, string | undefined>> = {
    [ContentTag.TERMS_AND_CONDITION]: Translate.AccountView_terms_and_conditions_trevalo,
    [ContentTag.SALES_AGREEMENT]: Translate.AccountView_sales_agreement_trevalo,
    [ContentTag.LEGAL_POLICY_ID]: Translate.AccountView_data_privacy_policy_trevalo,
    [ContentTag.GDPR]: Translate.AccountView_data_privacy_policy_trevalo,
  };
  return {
    title: titles[tag] ?? Translate.AccountView_legal_policy,
    fileName: fileNames[tag] ?? 'Legal_Policy_Trevalo',
  };
}

const savableDocuments: readonly string[] = [
  ContentTag.TERMS_AND_CONDITION,
  ContentTag.PRIVACY_NOTICE,
  ContentTag.SALES_AGREEMENT,
  ContentTag.GDPR,
  ContentTag.LEGAL_POLICY_ID,
  ContentTag.LEGAL_POLICY,
  ContentTag.GDPR_ADDITIONAL,
  ContentTag.PRIVACY_POLICY_NOTE,
];

/** Returns true if users in this country can save the document. */
export function useCanSaveDocument(tag: string): boolean {
  const { isLegalPolicyFlowAvailable, isDisableDownloadIcon } = useLocalFeatureFlag();
  if (!isLegalPolicyFlowAvailable) return tag === ContentTag.LEGAL_POLICY;
  const isDisabled = isDisableDownloadIcon && tag === ContentTag.TERMS_AND_CONDITION;
  return savableDocuments.includes(tag) && !isDisabled;
}
