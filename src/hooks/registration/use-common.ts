import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { findDocument } from '#/hooks/session/legal-documents';
import { useSessionApi } from '#/hooks/session/session-api';
import { useInternetStatus } from '#/platform/connectivity';
import { getDeviceId } from '#/platform/device';
import type { AcceptedDocument } from '#/types/account';
import { GetCurrentDateInServerFormat, GetCurrentTime } from '#/utils/dates/current-date';

/** Creates the records of the user's consent to legal documents, for all types of registration. */
export function useCommon() {
  const api = useSessionApi();
  const { ipAddress } = useInternetStatus();
  const { captureIpAddress } = useLocalFeatureFlag();

  /**
   * Creates the consent, given now, to the current versions of the documents. Unpublished documents
   * are skipped: a record without id and version wouldn't tell what the user has accepted.
   */
  const createConsentRecords = (ids: readonly string[]): AcceptedDocument[] => {
    const { contentData } = api.getState().global;
    const occasion = {
      deviceSerial: getDeviceId(),
      ipAddress: captureIpAddress ? ipAddress : '',
      date: GetCurrentDateInServerFormat(),
      time: GetCurrentTime(),
    };
    return ids.flatMap((contentId) => {
      const document = findDocument(contentData, contentId);
      return document ? [{ contentId, version_number: document.version_number, ...occasion }] : [];
    });
  };

  return { createConsentRecords };
}
