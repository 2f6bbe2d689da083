import type { DateInput } from '#/utils/dates/parse-date';
import type { FilterConst } from './filters';
import type { SortDirection } from './sorting';

/** One row of a section: an option to choose, a box to tick, or a period. */
export interface FilterListItem {
  id?: number | string;
  /** Number by which the options of a sort section are found again. */
  sequence?: number;
  title: string;
  desc?: string;
  label?: string;
  chipLabel?: string;
  chipTitle?: string;
  chipCloseIcon?: boolean;
  hideChip?: boolean;
  /** What the row asks for when it is ticked. */
  filterType?: string | boolean;
  /** What the row asks for when it is the chosen one. */
  value?: string | boolean;
  isSelected?: boolean;
  monthIsSelected?: boolean;
  /** What a list is ordered by; in lists that know one order only, the title. */
  sortType?: string;
  sort?: SortDirection;
  visible?: boolean;
}

type SectionKind = 'Radio' | 'Calendar' | 'Checkbox' | 'SwitchButton';

/** One section of a filter sheet. */
export interface FilterElement {
  type: (typeof FilterConst)[SectionKind];
  feature?: 'sort' | 'filter';
  enabled: boolean;
  expanded: boolean;
  title: string;
  chipTitle?: string;
  chipCloseIcon?: boolean;
  list: FilterListItem[];
  defaultValue?: number;
  /** Position of the chosen row or period; -1, false or null for none. */
  selected?: number | false | null;
  separator?: boolean;
  boldTitle?: boolean;
  /** Ends of a period that the user picked, with the days that the calendar marks. */
  startDate?: DateInput;
  endDate?: DateInput;
  period?: Record<string, unknown>;
}
