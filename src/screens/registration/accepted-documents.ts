import {
  ContentTag,
  GdprChangesForCountries,
  useFeatureFlags as getCountryFlags,
  type SiteId,
} from '#/constants';
import type { Acceptances } from './registration-state';

export interface Ticked extends Acceptances {
  isStoreOwnerConfirmed: boolean;
}

type Switches = ReturnType<typeof getCountryFlags>;

const always = () => true;

/** The documents in the order of their list, with who keeps the consent, and what the user ticked. */
const documents: {
  id: string;
  isKept: (switches: Switches) => boolean;
  isAccepted: (ticked: Ticked, isOnOwnPage: boolean) => boolean;
}[] = [
  {
    id: ContentTag.TERMS_AND_CONDITION_ID,
    isKept: always,
    isAccepted: ({ termsPermission }) => termsPermission,
  },
  {
    id: ContentTag.LEGAL_POLICY_ID,
    isKept: ({ removePrivacyPolicyObjectFromAuthRequest: isLeftOut }) => !isLeftOut,
    // The box for data protection shows the policy; the page for it shows a document of its own.
    isAccepted: (ticked, isOnOwnPage) =>
      ticked.privacyPolicyNoticePermission ||
      ticked.isCheckedPrivacyPolicy ||
      (ticked.dataProtectionPermission && !isOnOwnPage),
  },
  {
    id: ContentTag.GDPR_ID,
    isKept: ({ gdprPolicyVersionCheck }) => gdprPolicyVersionCheck,
    isAccepted: ({ dataProtectionPermission }) => dataProtectionPermission,
  },
  {
    id: ContentTag.GDPR_ADDITIONAL_ID,
    isKept: always,
    isAccepted: ({ additionGDPRPolicyPermission }) => additionGDPRPolicyPermission,
  },
  {
    id: ContentTag.PRIVACY_POLICY_NOTE,
    isKept: always,
    isAccepted: ({ privacyPolicyNoticePermission }) => privacyPolicyNoticePermission,
  },
  {
    id: ContentTag.PRIVACY_NOTICE,
    isKept: ({ legalDocumentUpdate }) => legalDocumentUpdate,
    isAccepted: ({ privacyPolicyNoticePermission }) => privacyPolicyNoticePermission,
  },
];

/** The documents that a new user has accepted. Whatever is missing is asked for after the sign-in. */
export function getAcceptedDocuments(ticked: Ticked, siteId: SiteId): string[] {
  const switches = getCountryFlags(siteId);
  const isOnOwnPage = GdprChangesForCountries.includes(Number(siteId));
  return documents
    .filter(({ isKept, isAccepted }) => isKept(switches) && isAccepted(ticked, isOnOwnPage))
    .map(({ id }) => id);
}
