import { GetUser, getAddress } from '#/hooks/session/user-record';
import type { CustomAddress, CustomerRecord } from '#/types/account';
import type { RecordId } from '#/types/common';
import type { RewardBuyer, RewardLineRecord } from '#/types/rewards';
import type { StoreRecord } from '#/types/stores';
import { add, convertToFixed, sumOf, toNumber } from '#/utils/decimals';
import { findSelectedAddressData } from '#/utils/rewards';

type RewardAddress = Partial<CustomAddress> & { fullName?: string; IDNumber?: string };

/** A placed reward order whose cash hasn't been paid yet. */
interface PlacedRewardOrder {
  orderNumber?: RecordId;
  orderDate?: string;
  customerAddress?: RewardAddress | null;
}

interface PartnerOrderItem {
  rewardId: RecordId;
  quantity: number;
  netLineAmount: number;
  taxLineAmount: number;
  taxRate: number;
  totalAmount: number;
  paidPoint: number;
}

/** The order in the format of the payment page for rewards. */
export interface PartnerRewardOrder {
  customer: Record<'citizenshipId' | 'companyName' | 'customerId' | 'taxNo' | 'taxOffice', string>;
  customerAddress: Record<
    | 'addressLine'
    | 'aptNumber'
    | 'city'
    | 'district'
    | 'doorNumber'
    | 'fullName'
    | 'phoneNumber'
    | 'subProvince',
    string
  >;
  TREVALOOrderId: RecordId;
  items: PartnerOrderItem[];
  totalNetAmount: number;
  totalTaxAmount: number;
  /** Total tax by rate. The rates of 10 and 20 percent are always included. */
  [taxOfRate: `totalTaxAmount${number}`]: number;
  totalPosAmount: number;
  createdDate: string;
  totalPaidPoints: number;
  conversionRate: number;
}

interface Receiver {
  user: CustomerRecord | undefined;
  store: StoreRecord | undefined;
  order?: PlacedRewardOrder;
  address?: RewardAddress;
}

/** Returns name and address of the person who gets the reward, and the user's phone number. */
function describeReceiver({ user, store, order, address }: Receiver) {
  const ordered = order?.customerAddress ?? {};
  const { fullName, contactMobile = '' } = GetUser(user) ?? {};
  const line = getAddress({ ...address, city: '', country: '' }, undefined, ' ').trim();
  return {
    fullName: ordered.fullName || ordered.name || address?.name || fullName || store?.name || '',
    phoneNumber: contactMobile,
    addressLine: line || getAddress(store?.addresses, store?.postalCode, ' ').trim(),
  };
}

function toItem(reward: RewardLineRecord): PartnerOrderItem {
  return {
    rewardId: reward.rewardId ?? '',
    quantity: reward.quantity,
    netLineAmount: convertToFixed(toNumber(reward.topUpAmountWithoutTax), 4),
    taxLineAmount: convertToFixed(toNumber(reward.topUpTax), 4),
    taxRate: toNumber(reward.taxRate),
    totalAmount: toNumber(reward.topUpAmount),
    paidPoint: toNumber(reward.topUpPoints),
  };
}

function sumTaxes(items: readonly PartnerOrderItem[]) {
  const taxes: Record<`totalTaxAmount${number}`, number> = {
    totalTaxAmount20: 0,
    totalTaxAmount10: 0,
  };
  for (const { taxRate, taxLineAmount } of items) {
    if (taxRate === 0 || taxLineAmount === 0) continue;
    taxes[`totalTaxAmount${taxRate}`] = add(taxes[`totalTaxAmount${taxRate}`] ?? 0, taxLineAmount);
  }
  return taxes;
}

/** Returns an order as the payment page ("payment gateway") expects it. */
export function createPGOrder({
  userDetail,
  selectedStore,
  cartRewards,
  orderDetail,
  IDNumber,
  pointsPerCurrencyUnit,
  customAddress,
}: {
  userDetail: CustomerRecord | undefined;
  selectedStore: StoreRecord | undefined;
  /** The rewards, each with its price in cash. */
  cartRewards: readonly RewardLineRecord[];
  orderDetail: PlacedRewardOrder;
  /** Identity number of the person that a card is for. */
  IDNumber?: string;
  pointsPerCurrencyUnit?: number;
  customAddress?: RewardAddress;
}): PartnerRewardOrder {
  const ordered = orderDetail.customerAddress ?? {};
  const read = (field: keyof RewardAddress) =>
    String(ordered[field] || customAddress?.[field] || '');
  const items = cartRewards.map(toItem);
  const totalNetAmount = sumOf(items, ({ netLineAmount }) => netLineAmount);
  const totalTaxAmount = sumOf(items, ({ taxLineAmount }) => taxLineAmount);
  return {
    customer: {
      customerId: String(selectedStore?.storeId ?? ''),
      citizenshipId: IDNumber || ordered.IDNumber || '',
      companyName: selectedStore?.companyName ?? '',
      taxNo: selectedStore?.taxId ?? '',
      taxOffice: read('taxAreaCode'),
    },
    customerAddress: {
      ...describeReceiver({
        user: userDetail,
        store: selectedStore,
        order: orderDetail,
        address: customAddress,
      }),
      city: read('city'),
      subProvince: selectedStore?.addresses?.province || read('province'),
      district: read('district'),
      aptNumber: read('buildingNumber') || (selectedStore?.addresses?.buildingNumber ?? ''),
      doorNumber: '',
    },
    TREVALOOrderId: orderDetail.orderNumber ?? '',
    items,
    totalNetAmount,
    ...sumTaxes(items),
    totalTaxAmount,
    totalPosAmount: totalNetAmount === 0 ? 0 : add(totalNetAmount, totalTaxAmount),
    createdDate: orderDetail.orderDate ?? '',
    totalPaidPoints: sumOf(items, ({ paidPoint }) => paidPoint),
    conversionRate: pointsPerCurrencyUnit ?? 0,
  };
}

interface AddressChoice {
  isSelected?: boolean;
  /** True for the store's own address. */
  isDefault?: boolean;
  data?: RewardAddress;
}

/** Returns the buyer's data for a reward order in Turkey. */
export function soldToRequestPayloadApex(
  addresses: readonly AddressChoice[],
  user: CustomerRecord | undefined,
  store: StoreRecord | undefined,
  order?: PlacedRewardOrder,
): RewardBuyer {
  const choice = findSelectedAddressData(addresses);
  const base: RewardAddress = (choice?.isDefault ? store?.addresses : choice?.data) ?? {};
  return {
    ...base,
    ...describeReceiver({ user, store, order, address: base }),
    taxNo: store?.taxId,
    customerId: store?.storeId,
    companyName: store?.companyName,
    subProvince: store?.addresses?.province || order?.customerAddress?.province || base.province,
    city: base.city || store?.addresses?.city,
  };
}
