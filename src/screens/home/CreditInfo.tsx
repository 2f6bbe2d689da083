import { useAppSelector } from '#/state/hooks';
import { selectStoreType } from '#/state/selectors';
import { onlyCollects } from '#/utils/stores';
import { useCreditManagement } from './use-credit-management';

function CreditInfoContent() {
  useCreditManagement();
  return null;
}

/** Shows nothing itself: it warns of credit that is nearly used. */
export function CreditInfo() {
  const storeType = useAppSelector(selectStoreType);
  return !onlyCollects(storeType) && <CreditInfoContent />;
}
