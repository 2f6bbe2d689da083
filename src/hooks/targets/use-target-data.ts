import type { SalesTarget } from '#/api/endpoints/rewards';
import { targetTypes } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { layoutDirection } from '#/platform/layout-direction';
import {
  type AssociatedTarget,
  flattenExtraFields,
  getAssociatedTargetPoints,
} from '#/utils/targets/associated';
import { getFormattedMustHaveData } from '#/utils/targets/must-have';
import { getMonthlyTargets, getProductTargets } from '#/utils/targets/record';
import { getFormattedTargetData, type TargetFormats } from '#/utils/targets/sales-target';

/** The same target in the words of the service for sales targets. */
function toSalesTarget(target: AssociatedTarget): SalesTarget {
  const { id, targetType, targetActiveStartDate, targetActiveEndDate } = target;
  return {
    ...(target as Partial<SalesTarget>),
    salesTargetId: id,
    type: targetType,
    pointsToAward: Number(getAssociatedTargetPoints(target)),
    activeStartDate: targetActiveStartDate ?? undefined,
    activeEndDate: targetActiveEndDate ?? undefined,
  };
}

/** How the current user reads targets. */
export function useTargetFormats(): TargetFormats {
  const { Translate } = useTranslate();
  const { currentLanguageCode: languageCode } = useLanguage();
  return {
    ...useCurrencyFormatter(),
    Translate,
    languageCode,
    isRightToLeft: layoutDirection.isRightToLeft(),
  };
}

/** Targets with all that their cards and pages show. */
export function useTargetData() {
  const formats = useTargetFormats();
  const switches = useLocalFeatureFlag();
  const { ignoreCurrencyConversion, turkeyTargetBadgeConversion: targetBadgeConversion } = switches;
  return {
    /** The sales targets that are on show today: those of the month, then those for products. */
    getSalesTargets(targets: readonly SalesTarget[] | null) {
      const data = (targets ?? []).map((target) =>
        getFormattedTargetData(target, formats, switches),
      );
      return [...getMonthlyTargets(data), ...getProductTargets(data)];
    },
    /** The next two come with their products. */
    getMustHaveData: (target: AssociatedTarget) =>
      getFormattedMustHaveData(flattenExtraFields(target), formats),
    getTargetsData: (target: AssociatedTarget) =>
      getFormattedTargetData(toSalesTarget(flattenExtraFields(target)), formats, {
        ignoreCurrencyConversion,
        targetBadgeConversion,
      }),
  };
}

/** Opens the page of a target. */
export function useTargetHandler() {
  const { getMustHaveData, getTargetsData } = useTargetData();
  const { currencyFormat, currencyFormatForRewards } = useCurrencyFormatter();
  const { RedirectToView } = useNavigate();
  return {
    redirectToDetailView: (target: AssociatedTarget) => {
      if (target.targetType === targetTypes.mustHaveProduct) {
        RedirectToView(views.mustHavesDetailView, { mustHave: getMustHaveData(target) });
        return;
      }
      RedirectToView(views.targetDetailView, {
        target: { ...getTargetsData(target), currencyFormat, currencyFormatForRewards },
      });
    },
  };
}
