import { getFormattedDateString } from '../dates/date-texts';
import { getMessageFromTemplate } from '../texts';
import {
  type AssociatedTarget,
  calculateMustHaveProductData,
  isTargetEndDatePassed,
} from './associated';
import { getBadgetTextForTargets } from './badges';
import { getOrderTypeText, readOrderTypes } from './record';
import type { TargetFormats } from './sales-target';
import type { TierStep } from './tiers';
import { getType } from './titles';

type Counts = ReturnType<typeof calculateMustHaveProductData>;

/** The steps of the bar, and the least that counts; a target without steps has only that. */
function createProgressBar({ tierTable, isLayered }: AssociatedTarget, counts: Counts) {
  const steps: TierStep[] = isLayered ? (tierTable ?? []).flat() : [];
  return {
    steps,
    threshold: steps.length > 0 ? undefined : { value: counts.minThresholdValue },
    currentValue: counts.totalAchievedProducts,
    maxValue: counts.totalProducts,
  };
}

/** A must-have target with all that its card and its page show. */
export function getFormattedMustHaveData(target: AssociatedTarget, formats: TargetFormats) {
  const { Translate, languageCode, isRightToLeft, pointFormat } = formats;
  const { targetType, orderTypes } = target;
  const counts = calculateMustHaveProductData(target);
  const { percent, productsLeft, status, totalAchievedProducts, totalProducts } = counts;
  const isComplete = percent === 100;
  const formatProducts = (count: number) =>
    `${pointFormat(count)} ${Translate.Must_have_products_label}`;
  const formatPoints = (points: AssociatedTarget['pointsToEarn']) =>
    `${pointFormat(points ?? 0)} ${Translate.pts}`;
  const productLeftText = `${formatProducts(productsLeft)} ${Translate.Opportunities_progress_bar_left_label}`;
  const { isOfflineOnly, isOnlineOnly } = readOrderTypes(orderTypes);
  return {
    ...target,
    label: getType(targetType, Translate),
    title: getMessageFromTemplate(Translate.Must_Have_Details, { parentAmount: totalProducts }),
    targetDescription: target.targetDescription?.[languageCode],
    targetImageURL: target.targetImage ?? '',
    endDate: getFormattedDateString(target.targetActiveEndDate, isRightToLeft),
    badgeText: getBadgetTextForTargets(
      target,
      languageCode,
      Translate,
      pointFormat,
      {},
      isTargetEndDatePassed(target),
      status,
    ),
    pointsText: formatPoints(target.pointsToEarn),
    pointsEarn: formatPoints(target.estimatedPointsToAllocate),
    isOnlineOnly,
    isOfflineOnly,
    targetMode: getOrderTypeText({ orderTypes, translate: Translate }),
    /** Nobody has to join these. */
    optedIn: true,
    status,
    showProgressPercentValue: percent,
    productData: {
      totalProducts,
      productLeft: productsLeft,
      productsAchieved: totalAchievedProducts,
      totalProductsText: formatProducts(totalProducts),
      productLeftText,
      productLeftTextOnly: isComplete
        ? `${Translate.Opportunities_progress_bar_completed}!`
        : productLeftText,
      productsAchievedtext: formatProducts(totalAchievedProducts),
      minThresholdValue: counts.minThresholdValue,
      minThresholdPassed: counts.minThresholdPassed,
    },
    progressBarModel: createProgressBar(target, counts),
  };
}

export type FormattedMustHaveData = ReturnType<typeof getFormattedMustHaveData>;
