import { ContentTag } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';

type ByTag = Readonly<Record<string, string | undefined>>;

interface Texts {
  titles: ByTag;
  fileNames: ByTag;
}

/** Returns the title and the file name of a document, which differ between its page and its pop-up. */
function useTexts(tag: string, own: Texts) {
  const { Translate } = useTranslate();
  const titles: ByTag = {
    [ContentTag.TERMS_AND_CONDITION]:
      Translate.registrationView_registration_store_terms_checkbox_second,
    [ContentTag.SALES_AGREEMENT]: Translate.AccountView_sales_agreement,
    [ContentTag.PRIVACY_NOTICE]: Translate.registrationView_privacy_notice_label,
    [ContentTag.LEGAL_POLICY_ID]: Translate.registrationView_privacy_policy,
    ...own.titles,
  };
  const fileNames: ByTag = {
    [ContentTag.TERMS_AND_CONDITION]: Translate.AccountView_terms_and_conditions_trevalo,
    [ContentTag.SALES_AGREEMENT]: Translate.AccountView_sales_agreement_trevalo,
    [ContentTag.GDPR]: Translate.AccountView_data_privacy_policy_trevalo,
    ...own.fileNames,
  };
  return {
    title: titles[tag] || Translate.AccountView_legal_policy,
    fileName: fileNames[tag] ?? 'Legal_Policy_Trevalo',
  };
}

export function usePageTexts(tag: string, isFromPrivacyFooter = false) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { isLegalPolicyFlowAvailable } = useLocalFeatureFlag();
  const dataProtection = isFromPrivacyFooter
    ? Translate.AccountView_privacy_policy
    : Translate.registrationView_registration_store_gdpr_label;
  return useTexts(tag, {
    titles: {
      ...(isNewDesignEnabled && {
        [ContentTag.LEGAL_POLICY]:
          Translate.registrationView_registration_user_detail_view_privacy_policy,
        [ContentTag.TERMS_AND_CONDITION]:
          Translate.registrationView_registration_user_detail_terms_and_condition_checkbox,
      }),
      [ContentTag.GDPR]: isLegalPolicyFlowAvailable
        ? Translate.registrationView_registration_store_data_protection_checkbox_second
        : dataProtection,
      [ContentTag.GDPR_ADDITIONAL]:
        Translate.registrationView_registration_store_gdpr_additional_label,
      [ContentTag.MENU_CLUB]: Translate.AccountView_menu_club,
    },
    fileNames: { [ContentTag.LEGAL_POLICY_ID]: Translate.AccountView_data_privacy_policy_trevalo },
  });
}

export function usePopupTexts(tag: string) {
  const { Translate } = useTranslate();
  const { isLegalPolicyFlowAvailable } = useLocalFeatureFlag();
  return useTexts(tag, {
    titles: {
      [ContentTag.GDPR]: isLegalPolicyFlowAvailable
        ? Translate.registrationView_registration_store_data_protection_checkbox_second
        : Translate.privacy_policy_header_label,
      [ContentTag.GDPR_ADDITIONAL]: Translate.registrationView_registration_store_gdpr_label,
    },
    fileNames: {
      [ContentTag.PRIVACY_NOTICE]:
        Translate.registrationView_registration_user_detail_view_sa_privacy_policy,
    },
  });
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
