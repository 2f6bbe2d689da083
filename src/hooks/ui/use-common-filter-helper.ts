import { DateFormat, FilterConst, type FilterElement } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { badgeCountCalculation } from './multi-filter';
import { useDayJS } from './use-dayjs';

interface DatedRequest {
  date?: unknown;
  endDate?: unknown;
}

/** For screens that keep the sections of their filter sheet themselves. */
export function useCommonFilterHelper(
  sections: readonly FilterElement[],
  setSections: (sections: FilterElement[]) => void,
  references: readonly FilterElement[],
) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { dayjs, subtractMonths } = useDayJS();

  const isCheckbox = ({ type }: FilterElement) => type === FilterConst.Checkbox;
  const onCollapseAllTabs = () => {
    const kept = references.findIndex(isCheckbox);
    setSections(
      sections.map((section, index) => ({
        ...section,
        expanded: index === kept && references[kept]?.expanded === true,
      })),
    );
  };

  const readDates = ({ selected, startDate, endDate }: FilterElement): DatedRequest => {
    const format = (date: ReturnType<typeof dayjs>) => date.format(DateFormat.GGGG_MM_DD);
    const now = dayjs();
    const periods = [
      () => ({ date: format(now.startOf('month')), endDate: format(now.endOf('month')) }),
      () => ({ date: subtractMonths(3), endDate: format(now) }),
      () => ({ date: subtractMonths(6), endDate: format(now) }),
    ];
    if (typeof selected === 'number' && selected > -1) return periods[selected]?.() ?? {};
    if (!isNewDesignEnabled && !(startDate && endDate)) return {};
    return {
      ...(startDate && { date: format(dayjs(startDate)) }),
      ...(endDate && { endDate: format(dayjs(endDate)) }),
    };
  };

  return {
    onCollapseAllTabs,
    badgeCountCalculation,
    /** Whether the section is open when the sheet opens. */
    handleFilterExpansion: (element: FilterElement): void => {
      if (!element.enabled) return;
      element.expanded = isNewDesignEnabled && (element.expanded ?? false);
    },
    /** Writes the dates of the section into the request, or takes them out of it. */
    applyCalendarFilteration: (element: FilterElement, request: DatedRequest): void => {
      delete request.date;
      delete request.endDate;
      Object.assign(request, readDates(element));
    },
  };
}
