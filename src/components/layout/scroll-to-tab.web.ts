import type { FlatList } from 'react-native';

/** Brings a tab into the middle of its bar, as far as the bar scrolls, in either direction of reading. */
export function scrollToTab(list: FlatList, index: number): void {
  const bar: HTMLElement = list.getScrollableNode();
  const tab = bar.querySelectorAll('[role=tab]')[index];
  if (!tab) return;
  const place = tab.getBoundingClientRect();
  const frame = bar.getBoundingClientRect();
  const way = place.left + place.width / 2 - frame.left - frame.width / 2;
  // The page may be rendered larger than it is laid out.
  const scale = frame.width / bar.offsetWidth || 1;
  bar.scrollBy({ left: way / scale, behavior: 'smooth' });
}
