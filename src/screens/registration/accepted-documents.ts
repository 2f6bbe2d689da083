import { ContentTag, GdprChangesForCountries, getCountryFlags, type SiteId } from '#/constants';
import type { Acceptances } from './registration-state';

export interface Ticked extends Acceptances {
  isStoreOwnerConfirmed: boolean;
  /** True if the page links to the privacy documents without a box: they come with the terms. */
  isNoticeLinked?: boolean;
}

type CountryFlags = ReturnType<typeof getCountryFlags>;

const always = () => true;

/**
 * The documents in the order in which they are listed. `isKept`: the country stores this consent.
 * `isAccepted`: the user has ticked it.
 */
const documents: {
  id: string;
  isKept: (flags: CountryFlags) => boolean;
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
    // The box for data protection also covers this policy. If data protection has its own page, it
    // is a separate document.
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
    // A page without its box links to the privacy policy alone.
    isAccepted: ({ privacyPolicyNoticePermission, isNoticeLinked }) =>
      privacyPolicyNoticePermission && !isNoticeLinked,
  },
  {
    id: ContentTag.PRIVACY_NOTICE,
    isKept: ({ legalDocumentUpdate }) => legalDocumentUpdate,
    isAccepted: ({ privacyPolicyNoticePermission }) => privacyPolicyNoticePermission,
  },
];

/**
 * Returns the documents that a new user has accepted. The app asks for the others after the
 * sign-in.
 */
export function getAcceptedDocuments(boxes: Ticked, siteId: SiteId): string[] {
  const flags = getCountryFlags(siteId);
  const isNoticeAccepted = boxes.isNoticeLinked && boxes.termsPermission;
  const ticked = isNoticeAccepted ? { ...boxes, privacyPolicyNoticePermission: true } : boxes;
  const isOnOwnPage = GdprChangesForCountries.includes(Number(siteId));
  return documents
    .filter(({ isKept, isAccepted }) => isKept(flags) && isAccepted(ticked, isOnOwnPage))
    .map(({ id }) => id);
}
