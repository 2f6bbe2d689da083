import type { ApiConfig } from '#/api/api-config';
import { CustomerServiceApi } from '#/api/endpoints/support';
import { requestOrUndefined } from '#/api/request-safely';
import { isCurrentStore } from '../current-store';
import type { AppThunk } from '../thunk';
import { generateIDPVSuccess } from './reducer';

interface OwnerIdentity {
  /** The store's number. */
  customerId: string;
  [field: string]: string | number;
}

/** Makes a new store's owner known to the support service, which gives the store an id. */
export const generateIDPVAction =
  ({ customerId, ...identity }: OwnerIdentity, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const registrationId = await requestOrUndefined(
      () => CustomerServiceApi.generateIDPV(config, { customerId }, identity),
      (body) => body.registrationId,
    );
    if (!isCurrentStore(getState(), customerId)) return;
    dispatch(generateIDPVSuccess({ registrationId: registrationId ?? null }));
  };
