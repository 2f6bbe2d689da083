import * as original from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';
import { viewportScale } from '#/utils/viewport';

export * from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/**
 * Measures a list's first row, in place of the lists' own function, which measures on the screen.
 * On a page that is enlarged or reduced with its window the rows would come out too wide or too
 * narrow.
 */
export const measureFirstChildLayout: typeof original.measureFirstChildLayout = (child, parent) => {
  const { x, y, width, height } = original.measureFirstChildLayout(child, parent);
  const inner = child.getBoundingClientRect();
  const outer = parent.getBoundingClientRect();
  const scale = viewportScale();
  // How far the list is scrolled is in the app's points already.
  const toPoints = (place: number, shown: number) => place - shown + shown / scale;
  return {
    x: toPoints(x, inner.left - outer.left),
    y: toPoints(y, inner.top - outer.top),
    width: width / scale,
    height: height / scale,
  };
};
