import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { findDocument } from '#/hooks/session/legal-documents';
import { useSessionApi } from '#/hooks/session/session-api';
import { useInternetStatus } from '#/platform/connectivity';
import { getDeviceId } from '#/platform/device';
import type { AcceptedDocument } from '#/state/user/types';
import { GetCurrentDateInServerFormat, GetCurrentTime } from '#/utils/dates/current-date';

/** What the ways to an account share: how the user's consent to legal documents is put on record. */
export function useCommon() {
  const api = useSessionApi();
  const { ipAddress } = useInternetStatus();
  const { captureIpAddress } = useLocalFeatureFlag();

  /** Consent, given now, to the documents as they are published. Nobody can accept a missing one. */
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
