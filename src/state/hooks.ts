import { useDispatch, useSelector, useStore } from 'react-redux';
import type { RootState } from './root-state';
import type { AppDispatch, AppStore } from './thunk';

/**
 * Selects data for rendering. Selectors that are used in several places belong in `selectors.ts`.
 */
export const useAppSelector = useSelector.withTypes<RootState>();

/**
 * Returns the Redux store, for event handlers and late responses that need the state as it is then.
 */
export const useAppStore = useStore.withTypes<AppStore>();

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
