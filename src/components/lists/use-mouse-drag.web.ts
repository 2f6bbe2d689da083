import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { ScrollView } from 'react-native';

export type UseMouseDrag = (
  isOn: boolean,
  ref: Ref<ScrollView> | undefined,
) => Ref<ScrollView> | undefined;

/** Points that a mouse may move during a press without dragging. */
const slip = 5;

/** Share of an entry's width that a drag must pass to go on to the next one. */
const resolve = 0.2;

/** How far the entry that the drag leads to is from the place where it snaps. */
function findWayToSnap(node: HTMLElement, direction: number): number | undefined {
  const frame = node.getBoundingClientRect();
  const isRightToLeft = getComputedStyle(node).direction === 'rtl';
  const ways = Array.from(node.firstElementChild?.children ?? []).flatMap((child) => {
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
  const lead = direction * width * (0.5 - resolve);
  return ways.sort((one, other) => Math.abs(one - lead) - Math.abs(other - lead))[0];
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
    if (!isDragging && Math.abs(distance) < slip) return;
    isDragging = true;
    // Snapping would pull the content out of the hand.
    node.style.scrollSnapType = 'none';
    node.scrollLeft = start.left - distance;
  };
  const end = (event: PointerEvent) => {
    if (start && isDragging) {
      const way = findWayToSnap(node, Math.sign(start.x - event.clientX));
      if (way) node.scrollBy({ left: way, behavior: 'smooth' });
      // The snapping itself would jump there.
      setTimeout(snapAgain, 600);
    }
    start = undefined;
  };
  // The click that ends a drag must not press anything.
  const swallow = (event: MouseEvent) => {
    if (!isDragging) return;
    isDragging = false;
    event.stopPropagation();
    event.preventDefault();
  };
  const keepPicture = (event: Event) => event.preventDefault();

  node.addEventListener('pointerdown', begin);
  window.addEventListener('pointermove', move);
  window.addEventListener('pointerup', end);
  node.addEventListener('click', swallow, true);
  node.addEventListener('dragstart', keepPicture);
  return () => {
    node.removeEventListener('pointerdown', begin);
    window.removeEventListener('pointermove', move);
    window.removeEventListener('pointerup', end);
    node.removeEventListener('click', swallow, true);
    node.removeEventListener('dragstart', keepPicture);
  };
}

/** Rows that a finger moves are moved with the mouse as well. */
export const useMouseDrag: UseMouseDrag = (isOn, ref) => {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => view.current as ScrollView);
  useEffect(() => {
    const node: unknown = view.current?.getScrollableNode();
    if (isOn && node instanceof HTMLElement) return followMouse(node);
  }, [isOn]);
  return view;
};
