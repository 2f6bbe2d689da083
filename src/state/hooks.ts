import { useDispatch, useSelector, useStore } from 'react-redux';
import type { RootState } from './root-state';
import type { AppDispatch, AppStore } from './thunk';

/** What a component renders from the state. Selectors that two places need stand in `selectors.ts`. */
export const useAppSelector = useSelector.withTypes<RootState>();

/** The store, for a press or a late response that reads the state as it is by then. */
export const useAppStore = useStore.withTypes<AppStore>();

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
