import type { TargetBarModel } from '#/components/loyalty/TargetStepProgressBar';
import { racksTypes, STATUS } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import { getFormattedDateString } from '../dates/date-texts';
import { readNumber } from '../decimals';
import { getMessageFromTemplate } from '../texts';
import { type AssociatedTarget, isTargetEndDatePassed } from './associated';
import { getAcquiredBottomPoints, getBadgetTextForTargets } from './badges';
import { type DisplayKind, getDisplayKind } from './display-kinds';
import { getOrderTypeText } from './record';
import type { TargetFormats } from './sales-target';
import { getLinearProgressBarStatus, progressPercentageValue } from './status';
import { getType } from './titles';

type TextName = keyof TranslationResult['Translate'];
type Words = readonly [one: TextName, many: TextName];

const words: Record<DisplayKind, Words> = {
  snackRacks: ['Rack_And_Coolers_Snack', 'Rack_And_Coolers_Snacks'],
  beverageRacks: ['Rack_And_Coolers_Bevarage', 'Rack_And_Coolers_Bevarages'],
  coolers: ['Rack_And_Coolers_Cooler', 'Rack_And_Coolers_Coolers'],
};

/** Their shelves or their sales count. */
const ofCoolers: readonly (string | undefined)[] = [
  racksTypes.coolerShelfParticipation,
  racksTypes.coolerEfficiencyWithoutAvaiability,
];

/** What the target is about. */
function getWords({ mustHaveTargetType: type }: AssociatedTarget): Words | readonly [] {
  const kind = getDisplayKind(type) ?? (ofCoolers.includes(type) && 'coolers');
  return kind ? words[kind] : [];
}

/** A bar with a step for each rack or cooler that the store should have. */
export function getProgressBarModelForRacksAndCooler(
  target: AssociatedTarget,
  { Translate }: Pick<TargetFormats, 'Translate'>,
): TargetBarModel {
  const wanted = readNumber(target.targetAmount);
  const present = readNumber(target.actualAmount);
  const least = readNumber(target.minThreshold);
  const [one, many] = getWords(target);
  const openStatus = isTargetEndDatePassed(target) ? STATUS.FAILURE : STATUS.INPROGRESS;
  const describe = (number: number) => {
    const unit = number === 1 ? one : number === wanted && many;
    return unit ? `${number} ${Translate[unit]}` : String(number);
  };
  const getPoints = (number: number) => {
    const points = number < least ? 0 : (readNumber(target.pointsToEarn) / wanted) * number;
    return Number(points.toFixed(1));
  };
  return {
    steps: Array.from({ length: wanted }, (_, index) => {
      const number = index + 1;
      return {
        topTitle2: describe(number),
        bottomPoints: `${getPoints(number)} ${Translate.Order_Content_Pts}`,
        targetValue: number,
        stepStatus: present >= number ? STATUS.SUCCESS : openStatus,
        minThreshold: number === least,
      };
    }),
    minValue: 1,
    maxValue: wanted,
    currentValue: present,
  };
}

/** A target for racks or coolers with all that its card and its page show. */
export function getFormattedRackAndCoolerData(target: AssociatedTarget, formats: TargetFormats) {
  const { Translate, languageCode, isRightToLeft, pointFormat } = formats;
  const { actualAmount, minThreshold, orderTypes, targetActiveEndDate, targetType } = target;
  const progressBarModel = getProgressBarModelForRacksAndCooler(target, formats);
  const isEndDatePassed = isTargetEndDatePassed(target);
  const reached = getAcquiredBottomPoints(progressBarModel.steps, Translate, '', true);
  const [, many] = getWords(target);
  return {
    ...target,
    label: getType(targetType, Translate),
    title: getMessageFromTemplate(Translate.Racks_And_Cooler_Details, {
      totalRacks: readNumber(target.targetAmount),
      category: many ? Translate[many] : '',
    }),
    targetName: target.targetName?.[languageCode],
    targetDescription: Translate.Racks_And_Cooler_Target_Description,
    targetImageURL: target.targetImage ?? '',
    endDate: getFormattedDateString(targetActiveEndDate, isRightToLeft),
    isEndDatePassed,
    badgeText: getBadgetTextForTargets(
      target,
      languageCode,
      Translate,
      pointFormat,
      progressBarModel,
      isEndDatePassed,
    ),
    targetMode: getOrderTypeText({ orderTypes, translate: Translate }),
    status: getLinearProgressBarStatus({
      percent: progressPercentageValue(actualAmount, target.targetAmount),
      endDate: targetActiveEndDate,
      // What the store has in the end is paid, from the least that counts.
      isThresholdPassed: isEndDatePassed && reached >= Math.max(readNumber(minThreshold), 1),
    }),
    productData: { targetType },
    progressBarModel,
  };
}

export type FormattedRackAndCoolerData = ReturnType<typeof getFormattedRackAndCoolerData>;
