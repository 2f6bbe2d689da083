import {
  type ReactNode,
  type Ref,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import {
  type NativeScrollEvent,
  type ScrollView as NativeScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { onlyInBrowsers } from '#/design-system/browser-style';
import { useTimer } from '#/hooks/ui/use-timer';
import { ScrollView } from '../../layout/ScrollView';
import { getDistance, getOffset } from './scroll-distance';

export interface StripHandle {
  goTo(position: number, isAnimated?: boolean): void;
}

interface StripProps {
  ref?: Ref<StripHandle>;
  count: number;
  renderEntry: (position: number) => ReactNode;
  itemWidth: number;
  /** How much of the strip is seen, in points. */
  width: number;
  /** Where in the strip the active entry stands. */
  alignment: 'start' | 'center' | 'end';
  /** Lets the first and the last entry stand there too; otherwise they stay at the edges. */
  isPadded: boolean;
  initialPosition: number;
  /** Called while the strip moves, with the entry nearest to the place of the active one. */
  onPass: (position: number) => void;
  /** Called with the entry that the strip has come to rest on. */
  onRest: (position: number) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const shares = { start: 0, center: 0.5, end: 1 };

/** Milliseconds without movement after which a strip rests. Browsers don't tell the end of a scroll. */
const scrollEndDelayMs = 100;

/** A row of equally wide entries that always comes to rest on one of them. */
export function Strip({
  ref,
  count,
  renderEntry,
  itemWidth,
  width,
  alignment,
  isPadded,
  initialPosition,
  onPass,
  onRest,
  style,
  testID,
}: StripProps) {
  const view = useRef<NativeScrollView>(null);
  const timer = useTimer();
  const isTouched = useRef(false);
  const lastDistance = useRef(0);
  const laidOutWidth = useRef(0);

  const free = Math.max(width - itemWidth, 0);
  const before = isPadded ? free * shares[alignment] : 0;
  const after = isPadded ? free - before : 0;
  const content = before + count * itemWidth + after;
  const limit = Math.max(content - width, 0);
  const offsets = Array.from({ length: count }, (_, position) => {
    const offset = position * itemWidth + before - free * shares[alignment];
    return Math.min(Math.max(offset, 0), limit);
  });
  const findNearest = (distance: number) =>
    offsets.reduce(
      (nearest, offset, position) =>
        Math.abs(offset - distance) < Math.abs((offsets[nearest] ?? 0) - distance)
          ? position
          : nearest,
      0,
    );

  const goTo = (position: number, animated = true) => {
    const distance = offsets[position];
    if (distance === undefined) return;
    const x = getOffset({ x: distance, content, visible: width });
    // Scrolling to where the strip stands already would make a browser lay out the whole page at once.
    if (x === 0 && lastDistance.current === 0 && !animated) return;
    view.current?.scrollTo({ x, y: 0, animated });
  };
  useImperativeHandle(ref, () => ({ goTo }));

  const start = useEffectEvent(() => goTo(initialPosition, false));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other sizes move the entries
  useLayoutEffect(() => start(), [count, itemWidth, width]);

  const waitForRest = () => {
    timer.cancel();
    if (isTouched.current) return;
    timer.start(() => onRest(findNearest(lastDistance.current)), scrollEndDelayMs);
  };
  const follow = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    lastDistance.current = getDistance({
      x: contentOffset.x,
      content: contentSize.width,
      visible: layoutMeasurement.width,
    });
    onPass(findNearest(lastDistance.current));
    waitForRest();
  };
  const release = () => {
    isTouched.current = false;
    waitForRest();
  };

  return (
    <ScrollView
      ref={view}
      horizontal
      // Makes the strip one that a keyboard can move by its arrows.
      tabIndex={0}
      bounces={false}
      snapToOffsets={offsets}
      decelerationRate={0.9}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => follow(nativeEvent)}
      onTouchStart={() => {
        isTouched.current = true;
      }}
      onTouchEnd={release}
      onTouchCancel={release}
      // The phone has its content when it has been laid out, not with the first render.
      onContentSizeChange={(newWidth) => {
        if (newWidth === laidOutWidth.current) return;
        laidOutWidth.current = newWidth;
        goTo(initialPosition, false);
      }}
      style={[styles.strip, { maxWidth: width }, style, snapping]}
      contentContainerStyle={{ paddingStart: before, paddingEnd: after }}
      testID={testID}
    >
      {offsets.map((_, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: copies of an entry are told apart by their place
        <View key={position} style={[{ width: itemWidth }, snapPlaces[alignment]]}>
          {renderEntry(position)}
        </View>
      ))}
    </ScrollView>
  );
}

// Makes browsers snap to the entries. Phones do it by `snapToOffsets`.
const snapping = onlyInBrowsers({ scrollSnapType: 'x mandatory' });
const snapPlaces = {
  start: onlyInBrowsers({ scrollSnapAlign: 'start' }),
  center: onlyInBrowsers({ scrollSnapAlign: 'center' }),
  end: onlyInBrowsers({ scrollSnapAlign: 'end' }),
};

const styles = StyleSheet.create({ strip: { flexGrow: 0 } });
