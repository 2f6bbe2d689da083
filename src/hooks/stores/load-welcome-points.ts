import { getRemoteFlags } from '#/api/remote-flags';
import type { SessionApi } from '#/hooks/session/session-api';
import { getRewardPointsAction } from '#/state/user/points';

/** Loads the points that a new user starts with, for the given store or the one just registered. */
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
