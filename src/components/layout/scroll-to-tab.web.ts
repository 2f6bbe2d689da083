import type { FlatList } from 'react-native';

/**
 * Scrolls a tab to the centre of its bar, as far as possible, in left-to-right and right-to-left
 * layouts.
 */
export function scrollToTab(list: FlatList, index: number): void {
  const bar: HTMLElement = list.getScrollableNode();
  const tab = bar.querySelectorAll('[role=tab]')[index];
  if (!tab) return;
  const tabRect = tab.getBoundingClientRect();
  const frame = bar.getBoundingClientRect();
  const distance = tabRect.left + tabRect.width / 2 - frame.left - frame.width / 2;
  // The page may be scaled by CSS.
  const scale = frame.width / bar.offsetWidth || 1;
  bar.scrollBy({ left: distance / scale, behavior: 'smooth' });
}
