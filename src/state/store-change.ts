import { type ActionReducerMapBuilder, isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import { rehydrated } from './rehydrated';
import { changeCurrentStore, storeFetchSuccess } from './store/actions';
import type { StoreData } from './store/types';
import { getAccountSuccess, logoutUserSuccess } from './user/actions';

/** The only store of an account response. With several, a response never moves the user. */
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
 * The actions that tell a slice that is not saved which store is the current one. They include the start
 * of the app: what the slice loads for the first store must stay when the user chooses that store again.
 */
export const isStoreKnown = isAnyOf(isStoreChoice, rehydrated);

/**
 * The slice of a store as it is for the store that an action makes the current one: itself while
 * that is the same, else empty. No store may see what another one has left behind.
 */
export function resetOnStoreChange<State extends { storeId?: string }>(
  state: State,
  action: UnknownAction,
  empty: State,
): State {
  const storeId = readStoreId(action);
  return storeId === undefined || storeId === state.storeId ? state : { ...empty, storeId };
}

/** Empties a slice that is not saved for each new store and each new user. */
export const forgetWithStore =
  <State extends { storeId?: string }>(empty: State) =>
  (builder: ActionReducerMapBuilder<State>): void => {
    builder
      .addCase(logoutUserSuccess, () => empty)
      .addMatcher(isStoreKnown, (state, action) =>
        resetOnStoreChange(state as State, action, empty),
      );
  };
