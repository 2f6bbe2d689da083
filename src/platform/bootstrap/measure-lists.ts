import * as original from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';
import { viewportScale } from '#/utils/viewport';

export * from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/**
 * Measures the first row of a list. Replaces the lists' own function, whose results would be too
 * large or too small on a page that is scaled with its window.
 */
export const measureFirstChildLayout: typeof original.measureFirstChildLayout = (child, parent) => {
  const { x, y, width, height } = original.measureFirstChildLayout(child, parent);
  const inner = child.getBoundingClientRect();
  const outer = parent.getBoundingClientRect();
  const scale = viewportScale();
  // The scroll offset is already in the app's own units.
  const toPoints = (position: number, shown: number) => position - shown + shown / scale;
  return {
    x: toPoints(x, inner.left - outer.left),
    y: toPoints(y, inner.top - outer.top),
    width: width / scale,
    height: height / scale,
  };
};
