import { permissions } from '#/constants';
import { useAppSelector } from '#/state/hooks';
import { selectStoreType } from '#/state/selectors';
import { useCreditManagement } from './use-credit-management';

function CreditInfoContent() {
  useCreditManagement();
  return null;
}

/** Shows nothing itself: it warns of credit that is nearly used. */
export function CreditInfo() {
  const storeType = useAppSelector(selectStoreType);
  return storeType !== permissions.CE && <CreditInfoContent />;
}
