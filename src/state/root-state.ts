import type { GlobalState } from './global/types';
import type { StoreState } from './store/types';
import type { UserState } from './user/types';

/** The state store as its readers see it. A file of types: whoever needs the type imports no reducer. */
export interface RootState {
  global: GlobalState;
  store: StoreState;
  user: UserState;
}
