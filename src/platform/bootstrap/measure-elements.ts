import { UIManager } from 'react-native';
import { viewportScale } from '#/utils/viewport';

type MeasureCallback = (
  x: number,
  y: number,
  width: number,
  height: number,
  pageX: number,
  pageY: number,
) => void;

interface MeasureRequest {
  element: HTMLElement;
  callback: MeasureCallback;
}

let queue: MeasureRequest[] = [];

/** Returns the position and size of an element, relative to its parent and to the page. */
function measureElement(element: HTMLElement): Parameters<MeasureCallback> {
  const scale = viewportScale();
  const { left, top } = element.getBoundingClientRect();
  const [pageX, pageY] = [left / scale, top / scale];
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight, parentElement: parent } = element;
  if (!parent || element.offsetParent !== parent) {
    const outer = parent?.getBoundingClientRect();
    const [x, y] = [left - (outer?.left ?? 0), top - (outer?.top ?? 0)];
    return [x / scale, y / scale, offsetWidth, offsetHeight, pageX, pageY];
  }
  const x = offsetLeft + parent.clientLeft - parent.scrollLeft;
  const y = offsetTop + parent.clientTop - parent.scrollTop;
  return [x, y, offsetWidth, offsetHeight, pageX, pageY];
}

/**
 * Measures all elements before the first callback: a change in between would cause another layout.
 */
function measureAll(): void {
  const requested = queue.filter(({ element }) => element.isConnected);
  queue = [];
  const layouts = requested.map(({ element }) => measureElement(element));
  requested.forEach(({ callback }, index) => {
    const layout = layouts[index];
    try {
      if (layout) callback(...layout);
    } catch (error) {
      // The remaining callbacks still have to be called.
      setTimeout(() => {
        throw error;
      });
    }
  });
}

/**
 * Measures elements in batches. React Native for Web walks up the whole page twice for each
 * element, and lets the browser update the layout in between.
 */
export function measureTogether(): void {
  Object.assign(UIManager, {
    measure(element: HTMLElement | null, callback: MeasureCallback) {
      if (!element?.parentNode) return;
      if (queue.length === 0) setTimeout(measureAll, 0);
      queue.push({ element, callback });
    },
  });
}
