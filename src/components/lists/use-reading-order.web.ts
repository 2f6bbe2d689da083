import { type Ref, useEffect } from 'react';
import type { View } from 'react-native';

export type UseReadingOrder = (ref: Ref<View> | undefined, index: number) => void;

/** Milliseconds without a new row after which the rows are sorted, so that scrolling stays smooth. */
const delayMs = 200;

const indexes = new WeakMap<Element, number>();
const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

const isBefore = (one: Node, other: Node) =>
  (one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0;

/** Moves as few rows as possible, and never the one with the focus, which would lose it. */
function sortRows(list: Element): void {
  const getIndex = (row: Element) => indexes.get(row) ?? 0;
  const rows = Array.from(list.children).sort((one, other) => getIndex(one) - getIndex(other));
  const fixed = Math.max(
    rows.findIndex((row) => row.contains(document.activeElement)),
    0,
  );
  for (const [index, row] of rows.entries()) {
    const previous = rows[index - 1];
    if (index > fixed && previous && !isBefore(previous, row)) previous.after(row);
  }
  for (let index = fixed - 1; index >= 0; index -= 1) {
    const [row, next] = rows.slice(index);
    if (row && next && !isBefore(row, next)) next.before(row);
  }
}

/**
 * Keeps the rows of a list in their order in the page, which screen readers and the Tab key follow.
 * The list reuses the elements of rows that have left the screen wherever they are.
 */
export const useReadingOrder: UseReadingOrder = (ref, index) => {
  useEffect(() => {
    const row = ref && 'current' in ref ? (ref.current as unknown as HTMLElement | null) : null;
    const list = row?.parentElement;
    if (!row || !list) return;
    indexes.set(row, index);
    clearTimeout(timers.get(list));
    timers.set(
      list,
      setTimeout(() => sortRows(list), delayMs),
    );
  }, [ref, index]);
};
