import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { type EnrolmentRecord, JiraAPI } from '#/api/endpoints/account';
import { asList, requestSafely } from '#/api/request-safely';
import { JiraStatus } from '#/constants';
import { jiraApiCalledAction } from '../modal/reducer';
import {
  fetchStoreSuccess,
  type StoreRequest,
  updateStoreWithJiraDetails,
} from '../store/preparing';
import type { StoreRecord } from '../store/types';
import type { AppThunk } from '../thunk';
import { noteSession } from './session';

interface EnrolmentRequest extends StoreRequest {
  storeData?: readonly StoreRecord[];
}

/** The enrolments of the user's stores by tax number; nothing when the service fails. */
const fetchJiraStatus =
  (config: ApiConfig): AppThunk<Promise<EnrolmentRecord[] | undefined>> =>
  async (dispatch) => {
    const isSameSession = noteSession();
    const outcome = await requestSafely(
      () => JiraAPI.getJiraStatus(config),
      ({ tin }) => asList(tin),
    );
    if (!isSameSession()) return;
    if ('value' in outcome || outcome.failure.isExpected) dispatch(jiraApiCalledAction());
    return 'value' in outcome ? outcome.value : undefined;
  };

/** What a store's own record says goes before what the enrolment service knows. */
export function processJiraAndStoreData(
  enrolments: readonly EnrolmentRecord[],
  stores: readonly StoreRecord[],
): StoreRecord[] {
  return stores.map((store) => {
    const { enrolledJiraStatus = null, issueLink = null } =
      enrolments.find(({ taxId }) => taxId === store.taxId) ?? {};
    return { enrolledJiraStatus, issueLink, ...store };
  });
}

/**
 * After an account load: the stores with their enrolment, or none when the service fails. Fails when
 * the default store's enrolment is unknown. One that is under way or was refused is no failure: the
 * user is told about it and can't go on from there.
 */
export const getJiraStatusAction =
  (request: EnrolmentRequest, config: ApiConfig): AppThunk<Promise<StoreRecord[]>> =>
  async (dispatch) => {
    const enrolments = await dispatch(fetchJiraStatus(config));
    CacheService.setCache(CONSTANTS.isJiraFailed, !enrolments);
    if (!enrolments) return [];
    const stores = processJiraAndStoreData(enrolments, request.storeData ?? []);
    const status = stores.find((store) => store.default)?.enrolledJiraStatus;
    const isUnderWay = status && status !== JiraStatus.Done;
    dispatch(
      isUnderWay
        ? updateStoreWithJiraDetails(stores, request, config.API_SITE_ID)
        : fetchStoreSuccess(stores, request, config),
    );
    return stores;
  };

/** Renews the stores' enrolment after a change of the account; the current store stays the same. */
export const updateJiraStatusAction =
  (request: EnrolmentRequest, config: ApiConfig): AppThunk<Promise<StoreRecord[]>> =>
  async (dispatch) => {
    const enrolments = await dispatch(fetchJiraStatus(config));
    if (!enrolments) return [];
    const stores = processJiraAndStoreData(enrolments, request.storeData ?? []);
    dispatch(updateStoreWithJiraDetails(stores, request, config.API_SITE_ID));
    return stores;
  };
