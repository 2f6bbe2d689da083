import { type ActionReducerMapBuilder, isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import { rehydrated } from './rehydrated';
import { changeCurrentStore, storeFetchSuccess } from './store/actions';
import type { StoreData } from './store/types';
import { getAccountSuccess, logoutUserSuccess } from './user/actions';

/**
 * Returns the id of the only store in an account response. If there are several, the response never
 * switches the user's store.
 */
function readOnlyStore({ stores = [], defaultStore, options }: StoreData): string | undefined {
  return options?.updateCurrentStore && stores.length < 2 ? defaultStore?.storeId : undefined;
}

function readStoreId(action: UnknownAction): string | undefined {
  if (changeCurrentStore.match(action)) return action.payload.storeId;
  if (storeFetchSuccess.match(action)) return readOnlyStore(action.payload);
  if (getAccountSuccess.match(action)) return readOnlyStore(action.payload.storeData ?? {});
  if (rehydrated.match(action)) return action.payload?.store?.currentStoreId;
  return undefined;
}

/** The actions that may make another store the current one. */
export const isStoreChoice = isAnyOf(changeCurrentStore, storeFetchSuccess, getAccountSuccess);

/**
 * The actions that tell an unsaved slice which store is the current one. They include the start of
 * the app: data that the slice loads for the first store must stay when the user chooses that store
 * again.
 */
export const isStoreKnown = isAnyOf(isStoreChoice, rehydrated);

/**
 * Returns the slice unchanged while its store stays the current one, otherwise the empty state: a
 * store must never show data of the previous one.
 */
export function resetOnStoreChange<State extends { storeId?: string }>(
  state: State,
  action: UnknownAction,
  empty: State,
): State {
  const storeId = readStoreId(action);
  return storeId === undefined || storeId === state.storeId ? state : { ...empty, storeId };
}

/** Resets an unsaved slice for each new store and each new user. */
export const forgetWithStore =
  <State extends { storeId?: string }>(empty: State) =>
  (builder: ActionReducerMapBuilder<State>): void => {
    builder
      .addCase(logoutUserSuccess, () => empty)
      .addMatcher(isStoreKnown, (state, action) =>
        resetOnStoreChange(state as State, action, empty),
      );
  };
