import type { ApiConfig } from '#/api/api-config';
import { CustomerServiceApi, type OwnerIdentity } from '#/api/endpoints/support';
import { requestOrUndefined } from '#/api/request-safely';
import { isCurrentStore } from '../current-store';
import type { AppThunk } from '../thunk';
import { generateIDPVSuccess } from './reducer';

/**
 * Registers the owner of a new store with the support service, which returns an id for the store.
 */
export const generateIDPVAction =
  (
    { customerId, ...identity }: OwnerIdentity & { customerId: string },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const registrationId = await requestOrUndefined(
      () => CustomerServiceApi.generateIDPV(config, { customerId }, identity),
      (body) => body.registrationId,
    );
    if (!isCurrentStore(getState(), customerId)) return;
    dispatch(generateIDPVSuccess({ registrationId: registrationId ?? null }));
  };
