import {
  FilterConst,
  type FilterElement,
  type FilterListItem,
  SortPointsOptionArr,
  SortType,
} from '#/constants';
import { NOTIFICATION_STATE } from '#/hooks/notifications/kinds';
import type { TranslationResult } from '#/i18n/translation';
import { getGroupedNotificationData } from '#/state/global/notification-groups';
import type { NotificationGroup } from '#/types/content';

type StateTexts = TranslationResult['NotificationTranslation'];

function stateOptions(texts: StateTexts): FilterListItem[] {
  const states = [
    [NOTIFICATION_STATE.ALL, texts.NotificationScreen_Filter_State_All],
    [NOTIFICATION_STATE.READ, texts.NotificationScreen_Filter_State_Read],
    [NOTIFICATION_STATE.UNREAD, texts.NotificationScreen_Filter_State_Unread],
  ] as const;
  return states.map(([state, title], index) => ({
    id: index + 1,
    sequence: index + 1,
    title,
    filterType: state,
    value: state,
    // "All" isn't a filter, so it has no chip.
    hideChip: state === NOTIFICATION_STATE.ALL || undefined,
  }));
}

export function NotificationTypeFilterOptionArr(texts: StateTexts): FilterListItem[] {
  return stateOptions(texts).map((option) => ({ ...option, label: option.title }));
}

/** Not used by the app. */
export function NotificationTypeFilterOptionArrWeb(texts: StateTexts): FilterListItem[] {
  return stateOptions(texts).map((option) => ({ ...option, chipCloseIcon: !option.hideChip }));
}

/** Returns the read states that the user can choose from. If none is selected, all are shown. */
export function getFilterOptionsList(texts: StateTexts): FilterListItem[] {
  return NotificationTypeFilterOptionArr(texts).slice(1);
}

/** The sections of the filter sheet: days, read state, order. */
export function NotificationFilterList(
  texts: TranslationResult['Translate'],
  calendarTexts: TranslationResult['CalendarTranslation'],
  stateTexts: StateTexts,
  readStates: FilterListItem[],
): FilterElement[] {
  const periods = [
    calendarTexts.current_month,
    calendarTexts.last_three_months,
    calendarTexts.last_six_months,
  ];
  const choice = { defaultValue: 0, selected: 0, separator: false, boldTitle: false };
  return [
    {
      type: FilterConst.Calendar,
      enabled: true,
      expanded: false,
      title: calendarTexts.date,
      chipTitle: '',
      chipCloseIcon: true,
      list: periods.map((title, index) => ({ id: index + 1, title, chipCloseIcon: true })),
      selected: -1,
      startDate: '',
      endDate: '',
      period: {},
    },
    {
      type: FilterConst.Checkbox,
      feature: 'filter',
      enabled: true,
      expanded: false,
      title: stateTexts.NotificationScreen_FilterBy_State_Header,
      chipTitle: ' ',
      chipCloseIcon: true,
      list: readStates,
      ...choice,
    },
    {
      type: FilterConst.Radio,
      feature: 'sort',
      enabled: true,
      expanded: true,
      title: texts.YourRewardsView_sort_order,
      chipTitle: `${texts.Sorted_by}:`,
      chipCloseIcon: false,
      list: SortPointsOptionArr(texts),
      ...choice,
    },
  ];
}

/**
 * Returns the loaded notifications with one read state, grouped again. Notifications without a read
 * state match neither.
 */
export function fetchFilteredNotifications(
  groups: readonly NotificationGroup[],
  state: string,
  sortType: string = SortType.ZTOA,
): NotificationGroup[] {
  const notifications = groups.flatMap(({ data }) => data);
  const isWanted = state === NOTIFICATION_STATE.UNREAD;
  return getGroupedNotificationData(
    state === NOTIFICATION_STATE.ALL
      ? notifications
      : notifications.filter(({ isUnread }) => isUnread === isWanted),
    sortType,
  );
}
