import type { RootState } from '#/state/root-state';
import { selectAccessList, selectStoreType } from '#/state/selectors';
import { onlyCollects } from '#/utils/stores';

/** Returns true if the store may order suggested products, or those that it often buys, on Home. */
export function canOrderOnHome(state: RootState): boolean {
  const accessList = selectAccessList(state);
  return (
    !onlyCollects(selectStoreType(state)) &&
    accessList?.all_products !== false &&
    accessList?.easy_order !== false
  );
}
