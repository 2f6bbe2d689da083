import type { ApiConfig } from '#/api/api-config';
import { CustomerServiceApi } from '#/api/endpoints/support';
import { responseStatus } from '#/constants';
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
    const answer = await CustomerServiceApi.generateIDPV(config, { customerId }, identity).catch(
      () => null,
    );
    if (!isCurrentStore(getState(), customerId)) return;
    const body = answer?.status === responseStatus.OK ? answer.data : undefined;
    dispatch(generateIDPVSuccess({ registrationId: body?.registrationId ?? null }));
  };
