import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';
import type { Beneficiary } from '#/types/rewards';

type BeneficiaryKey = 'beneficiaryDetail' | 'beneficiaryDetailBackUp';

const read = (key: BeneficiaryKey) => getLocalItem<Beneficiary>(key) || undefined;

export const readBeneficiary = () => read('beneficiaryDetail');
/** Returns the last beneficiary, also after they were removed. */
export const readLastBeneficiary = () => read('beneficiaryDetailBackUp');

export function saveBeneficiary(beneficiary: Beneficiary): void {
  setLocalItem('beneficiaryDetail', beneficiary);
  setLocalItem('beneficiaryDetailBackUp', beneficiary);
}

export const removeBeneficiary = () => removeLocalItem('beneficiaryDetail');

/**
 * Returns the user's own second number. The account has a single field for it, which the
 * beneficiary's number may have replaced.
 */
export const getOwnAlternateNumber = (
  alternateNumber: string | undefined,
  beneficiary: Beneficiary | undefined,
) => (alternateNumber === beneficiary?.beneficiaryPhone ? undefined : alternateNumber);
