import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { ScrollView } from 'react-native';

export type UseMouseDrag = (
  isOn: boolean,
  ref: Ref<ScrollView> | undefined,
) => Ref<ScrollView> | undefined;

/** Points that a mouse may move during a press without dragging. */
const minDragDistance = 5;

/** Minimum distance of a drag that moves to the next entry, as a share of the entry's width. */
const minDragShare = 0.2;

/**
 * Returns the distance in points to the snap position of the next entry in the direction of the
 * drag.
 */
function findSnapDistance(node: HTMLElement, direction: number): number | undefined {
  const frame = node.getBoundingClientRect();
  const isRightToLeft = getComputedStyle(node).direction === 'rtl';
  const snapDistances = Array.from(node.firstElementChild?.children ?? []).flatMap((child) => {
    const { scrollSnapAlign } = getComputedStyle(child);
    if (scrollSnapAlign === 'none') return [];
    const box = child.getBoundingClientRect();
    if (scrollSnapAlign === 'center') {
      return (box.left + box.right - frame.left - frame.right) / 2;
    }
    const isLeft = (scrollSnapAlign === 'start') !== isRightToLeft;
    return isLeft ? box.left - frame.left : box.right - frame.right;
  });
  const width = node.firstElementChild?.firstElementChild?.clientWidth ?? 0;
  // The nearest position alone would only be the next entry after a drag of half its width.
  const shift = direction * width * (0.5 - minDragShare);
  return snapDistances.sort((one, other) => Math.abs(one - shift) - Math.abs(other - shift))[0];
}

function followMouse(node: HTMLElement): () => void {
  let start: { x: number; left: number } | undefined;
  let isDragging = false;
  const snapType = node.style.scrollSnapType;
  const snapAgain = () => {
    if (!start) node.style.scrollSnapType = snapType;
  };

  const begin = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0) return;
    start = { x: event.clientX, left: node.scrollLeft };
    isDragging = false;
  };
  const move = (event: PointerEvent) => {
    if (!start) return;
    const distance = event.clientX - start.x;
    if (!isDragging && Math.abs(distance) < minDragDistance) return;
    isDragging = true;
    // Snapping would work against the drag.
    node.style.scrollSnapType = 'none';
    node.scrollLeft = start.left - distance;
  };
  const end = (event: PointerEvent) => {
    if (start && isDragging) {
      const snapDistance = findSnapDistance(node, Math.sign(start.x - event.clientX));
      if (snapDistance) node.scrollBy({ left: snapDistance, behavior: 'smooth' });
      // Snaps again after the smooth scroll; otherwise the browser would jump there at once.
      setTimeout(snapAgain, 600);
    }
    start = undefined;
  };
  // Ignores the click that the browser fires at the end of a drag.
  const ignoreClick = (event: MouseEvent) => {
    if (!isDragging) return;
    isDragging = false;
    event.stopPropagation();
    event.preventDefault();
  };
  const preventImageDrag = (event: Event) => event.preventDefault();

  node.addEventListener('pointerdown', begin);
  window.addEventListener('pointermove', move);
  window.addEventListener('pointerup', end);
  node.addEventListener('click', ignoreClick, true);
  node.addEventListener('dragstart', preventImageDrag);
  return () => {
    node.removeEventListener('pointerdown', begin);
    window.removeEventListener('pointermove', move);
    window.removeEventListener('pointerup', end);
    node.removeEventListener('click', ignoreClick, true);
    node.removeEventListener('dragstart', preventImageDrag);
  };
}

/** Lets the user drag a horizontal list with the mouse, as with a finger. */
export const useMouseDrag: UseMouseDrag = (isOn, ref) => {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => view.current as ScrollView);
  useEffect(() => {
    const node: unknown = view.current?.getScrollableNode();
    if (isOn && node instanceof HTMLElement) return followMouse(node);
  }, [isOn]);
  return view;
};
