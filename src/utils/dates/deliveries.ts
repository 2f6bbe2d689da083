import { CountrySiteId, getTimezone, type SiteId } from '#/constants';
import dayjs from './dayjs';

interface DeliveryDateEntry {
  orderCutOffTime?: string | null;
}

const endsWithOffset = /(Z|[+-]\d{2}:?\d{2})$/i;

/** The moment of a cut-off, NaN for no date. One without an offset is the wall-clock time of the site. */
export function readCutOff(cutOff: string | null | undefined, siteId?: SiteId | null): number {
  if (!cutOff || !dayjs(cutOff).isValid()) return Number.NaN;
  const isInstant = endsWithOffset.test(cutOff) || !siteId;
  return (isInstant ? dayjs(cutOff) : dayjs.tz(cutOff, getTimezone(siteId))).valueOf();
}

/**
 * The delivery for which an order can still be placed: the one with the nearest cut-off that is not
 * over, else the first without a cut-off.
 */
export function getEligibleDeliveryDate<T extends DeliveryDateEntry>(
  dates: readonly T[] | null | undefined,
  siteId?: SiteId | null,
): T | null {
  const now = Date.now();
  let nearest: T | null = null;
  let nearestCutOff = Number.POSITIVE_INFINITY;
  for (const entry of dates ?? []) {
    const cutOff = readCutOff(entry.orderCutOffTime, siteId);
    if (cutOff >= now && cutOff < nearestCutOff) {
      nearest = entry;
      nearestCutOff = cutOff;
    }
  }
  return nearest ?? dates?.find((entry) => entry.orderCutOffTime === null) ?? null;
}

/** `getEligibleDeliveryDate`, but undefined when the site is not known. */
export function getEligibleDeliveryDateV2<T extends DeliveryDateEntry>(
  dates: readonly T[] | null | undefined,
  siteId: SiteId | null = null,
): T | null {
  return siteId ? getEligibleDeliveryDate(dates, siteId) : null;
}

/** Whether the home screen reminds of the next delivery: as long as an order can still reach it. */
export function checkDeliveryBannerVisibility(
  orderCutOffTime: string | null,
  leadTime: string | number | null,
  siteId?: SiteId | null,
): boolean {
  return leadTime !== null && readCutOff(orderCutOffTime, siteId) >= Date.now();
}

interface DeliveryEstimateSide {
  cutoffTime?: string | null;
  deliveryDate?: string | null;
}

/** Whether an order may be placed as far as its delivery date goes. */
export function hasDeliveryDate(
  siteId: SiteId,
  estimate:
    | { internal?: DeliveryEstimateSide | null; external?: DeliveryEstimateSide | null }
    | null
    | undefined,
  turkishDeliveryDate?: unknown,
): boolean {
  switch (Number(siteId)) {
    case CountrySiteId.Spain:
      return Boolean(estimate?.internal?.cutoffTime || estimate?.external?.cutoffTime);
    case CountrySiteId.Turkey:
      return Boolean(turkishDeliveryDate);
    default:
      return Boolean(estimate?.internal?.deliveryDate);
  }
}
