import { FilterConst, type FilterElement, type FilterListItem } from '#/constants';
import { defaultRequest, NOTIFICATION_STATE } from '#/hooks/notifications/kinds';
import type { TranslationResult } from '#/i18n/translation';
import type { NotificationFilter } from '#/state/global/notifications';
import { fieldsOfCalendar } from '#/utils/orders/history-request';
import {
  getFilterOptionsList,
  NotificationFilterList,
  NotificationTypeFilterOptionArr,
} from './filters';

/**
 * Returns the sections of the filter sheet before the user has changed them. The classic design
 * filters the notifications on the device, by a single read state and not by date.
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

/** Returns the selected read state for the server's filter. Both states together are no filter. */
function getReadState(list: readonly FilterListItem[]): string {
  const [state, ...others] = list.filter(({ isSelected }) => isSelected);
  return state && others.length === 0 ? String(state.filterType) : NOTIFICATION_STATE.ALL;
}

function toFilter(section: FilterElement, today: number): NotificationFilter {
  const { type, feature, list, selected } = section;
  if (type === FilterConst.Checkbox) return { type: getReadState(list) };
  if (type === FilterConst.Calendar) {
    const { from, till } = fieldsOfCalendar(section, today);
    return from && till ? { startDate: from, endDate: till } : {};
  }
  const row = list[Number(selected)];
  return feature === FilterConst.Sort ? { order: row?.sort } : { type: String(row?.filterType) };
}

export function createListFilter(
  sections: readonly FilterElement[],
  today: number,
): NotificationFilter {
  const { type, order } = defaultRequest;
  return Object.assign({ type, order }, ...sections.map((section) => toFilter(section, today)));
}

export const isSameFilter = (one: NotificationFilter, other: NotificationFilter): boolean =>
  JSON.stringify(one) === JSON.stringify(other);
