import { Order_Sections, readText, type TextName, type Texts } from '#/constants';
import type { OrderDetailLine, OrderDetailSection } from './order-lines';

const { DELIVERED, REJECTED, OUTOFSTOCK, RETURN, ADDED, REMOVED } = Order_Sections;

interface Group {
  id: GroupName;
  label: string;
  lines: OrderDetailLine[];
}

export interface ArrangedSection extends OrderDetailSection {
  title: string;
  /** Lines with their own label, below the others. */
  groups: Group[];
}

const groups = {
  added: {
    label: 'Added_Products',
    holds: ({ additionalItemStatus }: OrderDetailLine) => additionalItemStatus === true,
  },
  not_delivered: {
    label: 'Order_Content_Not_Delivered_Products',
    holds: ({ IsNotDeliverableItem, isOutOfStock, removeStatus }: OrderDetailLine) =>
      Boolean(IsNotDeliverableItem || isOutOfStock || removeStatus),
  },
  returned: {
    label: 'Order_Content_Returned_Products',
    holds: ({ isReturn }: OrderDetailLine) => isReturn,
  },
} as const satisfies Record<string, { label: TextName; holds: (line: OrderDetailLine) => boolean }>;

type GroupName = keyof typeof groups;

const titles: Partial<Record<number, TextName>> = {
  [REJECTED]: 'Order_Content_Rejected_Products',
  [OUTOFSTOCK]: 'Order_Content_Out_Of_Stock',
  [RETURN]: 'Order_Content_Returns',
  [ADDED]: 'Added_Products',
  [REMOVED]: 'OrderHistory_not_delievered',
};

/** Titles for a return, whose heading already says that all lines were returned. */
const titlesOfReturns: typeof titles = {
  ...titles,
  [REJECTED]: 'Order_Content_Rejected_Return_Products',
  [RETURN]: undefined,
};

interface Arrangement {
  translate: Texts;
  isNewDesignEnabled: boolean;
  isReturnOrder: boolean;
  /** True if products were replaced and the country shows this. */
  showsReplacements: boolean;
  showsReturns: boolean;
}

/**
 * Adds titles to the sections. The new design moves added, missing and returned lines into groups;
 * lines without a group stay in their section.
 */
export function arrangeSections(
  sections: readonly OrderDetailSection[],
  arrangement: Arrangement,
): ArrangedSection[] {
  const { translate, isNewDesignEnabled, isReturnOrder, showsReplacements, showsReturns } =
    arrangement;
  const missing = sections.find(({ id }) => id === OUTOFSTOCK)?.data ?? [];
  const groupsOf: Partial<Record<number, GroupName[]>> = {
    [DELIVERED]: [...(showsReplacements ? (['added'] as const) : []), 'not_delivered'],
    [ADDED]: ['added'],
    [RETURN]: showsReturns && !isReturnOrder ? ['returned'] : [],
    [REMOVED]: ['not_delivered'],
  };
  const titleOf = (id: number): string => {
    const name = (isReturnOrder ? titlesOfReturns : titles)[id];
    return name ? readText(translate, name) : '';
  };

  const arranged = sections.map((section) => {
    const names = (isNewDesignEnabled && groupsOf[section.id]) || [];
    const lines = section.id === DELIVERED ? [...section.data, ...missing] : section.data;
    const filled = names
      .map((name) => ({
        id: name,
        label: readText(translate, groups[name].label),
        lines: lines.filter(groups[name].holds),
      }))
      .filter((group) => group.lines.length > 0);
    return { ...section, title: titleOf(section.id), groups: filled };
  });
  const grouped = new Set(
    arranged.flatMap((section) => section.groups.flatMap(({ lines }) => lines)),
  );
  return arranged.map((section) => ({
    ...section,
    data: section.data.filter((line) => !grouped.has(line)),
  }));
}
