import { useAppSelector } from '#/state/hooks';
import { selectStoreType } from '#/state/selectors';
import { onlyCollects } from '#/utils/stores';
import { useCreditManagement } from './use-credit-management';

function CreditInfoContent() {
  useCreditManagement();
  return null;
}

/** Renders nothing: it shows toasts about credit that is nearly used up. */
export function CreditInfo() {
  const storeType = useAppSelector(selectStoreType);
  return !onlyCollects(storeType) && <CreditInfoContent />;
}
