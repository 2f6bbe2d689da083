import type { scrollToTab as scrollToTabInBrowser } from './scroll-to-tab.web';

export const scrollToTab: typeof scrollToTabInBrowser = (list, index) =>
  list.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
