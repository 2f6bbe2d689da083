import { getRemoteFlags } from '#/api/remote-flags';
import type { SessionApi } from '#/hooks/session/session-api';
import { getRewardPointsAction } from '#/state/user/points';

/** The points that a new user begins with: those of a store, or of the one that was registered. */
export async function loadWelcomePoints(
  { dispatchApi, getState }: SessionApi,
  chosen?: string,
): Promise<void> {
  const { userRegistrationData, storeDetail } = getState().user;
  const storeId =
    chosen ||
    userRegistrationData?.erpId ||
    userRegistrationData?.erpID ||
    storeDetail?.[0]?.storeId;
  if (!storeId) return;
  const { useRewardsBFF } = getRemoteFlags();
  await dispatchApi(getRewardPointsAction, { storeId, isRegistration: true, useRewardsBFF });
}
