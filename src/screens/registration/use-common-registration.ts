import type { FoundStore } from '#/api/endpoints/auth';
import { environment } from '#/api/environment';
import { ContentTag } from '#/constants';
import { useCommon } from '#/hooks/registration/use-common';
import { findDocument } from '#/hooks/session/legal-documents';
import { useSessionApi } from '#/hooks/session/session-api';
import { loadWelcomePoints } from '#/hooks/stores/load-welcome-points';
import { generateIDPVAction } from '#/state/customer-service/identity';
import { useAppSelector } from '#/state/hooks';
import type { AcceptedDocument } from '#/types/account';
import { getAcceptedDocuments, type Ticked } from './accepted-documents';

interface NewOwner {
  firstName?: string;
  /** The first surname. */
  secondName?: string;
  secondLastName?: string;
  phone?: string;
  store: FoundStore;
}

/**
 * Returns the data about a new store for the support service, which requires placeholders for
 * unknown values.
 */
function describeOwner({
  store,
  phone = '',
  ...owner
}: NewOwner): Parameters<typeof generateIDPVAction>[0] {
  const { storeId, postalCode, city, addresses } = store;
  return {
    name: [owner.firstName, owner.secondName, owner.secondLastName].join(' '),
    businessOperationId: 1,
    streetNumber: addresses?.addressLine1 || store.addressLine1 || '0',
    streetAddress1: addresses?.addressLine2 || store.addressLine2 || '',
    streetAddress2: '',
    zipcode: postalCode || '0',
    colony: '0',
    city: city || '0',
    stateId: '0',
    municipalId: '0',
    landmarkReference: '',
    telephoneNumber: phone,
    mobileNumber: phone,
    trevaloUid: storeId,
    customerId: storeId,
  };
}

/**
 * Shared by all registrations: the legal documents, and the steps after the account was created.
 */
export function useCommonRegistration() {
  const api = useSessionApi();
  const { createConsentRecords } = useCommon();
  const content = useAppSelector((state) => state.global.contentData);

  return {
    termsAndConditionDetail: findDocument(content, ContentTag.TERMS_AND_CONDITION_ID),
    privacyPolicyAndPrivacyNoticeDetail: findDocument(content, ContentTag.PRIVACY_POLICY_NOTE),
    gdprDetail: findDocument(content, ContentTag.GDPR_ID),

    /** The consents of a new user, as ticked. */
    makeTermsAcceptedArray(ticked: Ticked): AcceptedDocument[] {
      const contentId = ContentTag.OWNER_OUTLET_CONFIRMATION;
      const isOwnerRecorded = ticked.isStoreOwnerConfirmed && findDocument(content, contentId);
      return [
        ...createConsentRecords(getAcceptedDocuments(ticked, environment.API_SITE_ID)),
        ...(isOwnerRecorded ? [{ contentId }] : []),
      ];
    },
    /** Registers the owner with the support service. Callers don't wait for it. */
    handleGenerateIDPVAction: (owner: NewOwner) =>
      api.dispatchApi(generateIDPVAction, describeOwner(owner)),
    handleGetRewardPointsAction: (storeId?: string) => loadWelcomePoints(api, storeId),
  };
}
