import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';

/** The person who gets a reward in the owner's place. */
export interface Beneficiary {
  beneficiaryPhone: string;
  beneficiaryName: string;
  beneficiaryIDType: string;
  beneficiaryTaxID: string;
}

type BeneficiaryKey = 'beneficiaryDetail' | 'beneficiaryDetailBackUp';

const read = (key: BeneficiaryKey) => getLocalItem<Beneficiary>(key) || undefined;

export const readBeneficiary = () => read('beneficiaryDetail');
/** The last one, also after it was removed. */
export const readLastBeneficiary = () => read('beneficiaryDetailBackUp');

export function keepBeneficiary(beneficiary: Beneficiary): void {
  setLocalItem('beneficiaryDetail', beneficiary);
  setLocalItem('beneficiaryDetailBackUp', beneficiary);
}

export const removeBeneficiary = () => removeLocalItem('beneficiaryDetail');

/** The account has one second number, and the beneficiary's takes its place. */
export const getOwnAlternateNumber = (
  alternateNumber: string | undefined,
  beneficiary: Beneficiary | undefined,
) => (alternateNumber === beneficiary?.beneficiaryPhone ? undefined : alternateNumber);
