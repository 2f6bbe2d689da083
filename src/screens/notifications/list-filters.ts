import type { FilterUpdate } from '#/components/filters/filter-sections';
import { FilterConst, type FilterElement, type FilterListItem } from '#/constants';
import {
  getFilterOptionsList,
  NotificationFilterList,
  NotificationTypeFilterOptionArr,
} from '#/hooks/notifications/filters';
import { defaultRequest, NOTIFICATION_STATE } from '#/hooks/notifications/kinds';
import { changeSection, type FilterButtons } from '#/hooks/ui/multi-filter';
import type { TranslationResult } from '#/i18n/translation';
import type { NotificationFilter } from '#/state/global/notifications';
import dayjs from '#/utils/dates/dayjs';

/**
 * The sections of the filter sheet before anybody touches them. The classic design filters what is on
 * the device: by one read state, and by no dates.
 */
export function createListSections(texts: TranslationResult, isNewDesign: boolean) {
  const { Translate, CalendarTranslation, NotificationTranslation } = texts;
  const sections = NotificationFilterList(
    Translate,
    CalendarTranslation,
    NotificationTranslation,
    getFilterOptionsList(NotificationTranslation),
  );
  if (isNewDesign) return sections;
  const list = NotificationTypeFilterOptionArr(NotificationTranslation);
  return sections
    .filter(({ type }) => type !== FilterConst.Calendar)
    .map((section) =>
      section.type === FilterConst.Checkbox
        ? { ...section, type: FilterConst.Radio, list }
        : section,
    );
}

export function changeListSection(
  sections: readonly FilterElement[],
  { index, ...change }: FilterUpdate,
  isNewDesign: boolean,
): FilterElement[] {
  return sections.map((section, position) =>
    position === index
      ? changeSection({ ...change, updateItemFromArray: section, dayjs }, isNewDesign)
      : section,
  );
}

/** A period with one end can be neither applied nor cleared. */
export function getSheetButtons(sections: readonly FilterElement[]): FilterButtons {
  const isHalf = sections.some(
    ({ type, selected, startDate, endDate }) =>
      type === FilterConst.Calendar && selected === -1 && Boolean(startDate) !== Boolean(endDate),
  );
  return { clearAll: isHalf, showResults: isHalf };
}

/** Both states together are no filter. */
function readBoxes(list: readonly FilterListItem[]): string {
  const [state, ...others] = list.filter(({ isSelected }) => isSelected);
  return state && others.length === 0 ? String(state.filterType) : NOTIFICATION_STATE.ALL;
}

type WriteDates = (section: FilterElement, request: { date?: unknown; endDate?: unknown }) => void;

function readSection(section: FilterElement, writeDates: WriteDates): NotificationFilter {
  const { type, feature, list, selected } = section;
  if (type === FilterConst.Checkbox) return { type: readBoxes(list) };
  if (type === FilterConst.Calendar) {
    const dates: { date?: string; endDate?: string } = {};
    writeDates(section, dates);
    const { date, endDate } = dates;
    return { ...(date && { startDate: date }), ...(endDate && { endDate }) };
  }
  const row = list[Number(selected)];
  return feature === FilterConst.Sort ? { order: row?.sort } : { type: String(row?.filterType) };
}

/** What the sections ask for. */
export function createListFilter(
  sections: readonly FilterElement[],
  writeDates: WriteDates,
): NotificationFilter {
  const { type, order } = defaultRequest;
  return Object.assign(
    { type, order },
    ...sections.map((section) => readSection(section, writeDates)),
  );
}

export const isSameFilter = (one: NotificationFilter, other: NotificationFilter): boolean =>
  JSON.stringify(one) === JSON.stringify(other);
