import { Order_Sections, readText, type TextName, type Texts } from '#/constants';
import type { OrderDetailLine, OrderDetailSection } from './order-lines';

const { DELIVERED, REJECTED, OUTOFSTOCK, RETURN, ADDED, REMOVED } = Order_Sections;

interface Group {
  id: string;
  label: string;
  lines: OrderDetailLine[];
}

export interface ArrangedSection extends OrderDetailSection {
  title: string;
  /** Lines that stand under a label of their own below the others. */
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

/** Titles in a return, which says above all its lines that they were returned. */
const titlesOfReturns: typeof titles = {
  ...titles,
  [REJECTED]: 'Order_Content_Rejected_Return_Products',
  [RETURN]: undefined,
};

interface Arrangement {
  translate: Texts;
  isNewDesignEnabled: boolean;
  isReturnOrder: boolean;
  /** Whether products were replaced, and the country shows it. */
  showsReplacements: boolean;
  showsReturns: boolean;
}

/**
 * The sections with their titles. The new design takes what was added, missing or returned out of
 * them and shows it in groups; what no group shows stays where it is.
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
