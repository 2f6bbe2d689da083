import type { DateInput } from '#/types/common';
import type { FilterConst } from './filters';
import type { SortDirection } from './sorting';

/** One row of a section: an option, a checkbox, or a period. */
export interface FilterListItem {
  id?: number | string;
  /** Identifies an option of a sort section. */
  sequence?: number;
  title: string;
  /** Text below the title. */
  desc?: string;
  label?: string;
  chipLabel?: string;
  chipTitle?: string;
  chipCloseIcon?: boolean;
  hideChip?: boolean;
  /** The value for the request if the row is a selected checkbox. */
  filterType?: string | boolean;
  /** The value for the request if the row is the selected option. */
  value?: string | boolean;
  isSelected?: boolean;
  /** Never set yet. */
  monthIsSelected?: boolean;
  /** The field to sort by, or the option's title in lists with only one field. */
  sortType?: string;
  sort?: SortDirection;
  visible?: boolean;
}

type SectionKind = 'Radio' | 'Calendar' | 'Checkbox' | 'SwitchButton';

/** One section of a filter sheet. */
export interface FilterElement {
  type: (typeof FilterConst)[SectionKind];
  /** Whether the section sorts the list or shortens it. */
  feature?: 'sort' | 'filter';
  enabled: boolean;
  expanded: boolean;
  title: string;
  /** Text before the selected row in the chip above the list. */
  chipTitle?: string;
  /** True if the chip can be removed. */
  chipCloseIcon?: boolean;
  list: FilterListItem[];
  defaultValue?: number;
  /** Index of the selected row or period; -1, false or null for none. */
  selected?: number | false | null;
  separator?: boolean;
  boldTitle?: boolean;
  /** Start and end of a period that the user selected, with the marked days of the calendar. */
  startDate?: DateInput;
  endDate?: DateInput;
  period?: Record<string, unknown>;
}
