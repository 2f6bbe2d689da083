import { useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type FlashListRef, FlatList, type FlatListProps } from '#/components/kit/FlatList';
import { ScrollToTop } from './ScrollToTop';

interface PagingFlatListProps<Item> extends FlatListProps<Item> {
  /** A button that leads back to the top. */
  scrollToTop?: { enabled?: boolean; style?: StyleProp<ViewStyle> };
}

/** Beyond it the button shows anyway, and the list must not draw itself again for it. */
const farEnough = 500;

/** The list of products and orders. */
export function PagingFlatList<Item>({
  scrollToTop,
  ref,
  onScroll,
  ...rest
}: PagingFlatListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  const [lastOffset, setLastOffset] = useState(0);
  if (!scrollToTop?.enabled) return <FlatList {...rest} ref={ref} onScroll={onScroll} />;
  return (
    <View style={{ flex: 1 }}>
      <FlatList
        {...rest}
        ref={(current) => {
          list.current = current;
          if (typeof ref === 'function') return ref(current);
          if (ref) ref.current = current;
        }}
        onScroll={(event) => {
          // The button only needs to know on which side of its threshold the list stands.
          const offset = Math.min(event.nativeEvent.contentOffset.y, farEnough);
          setLastOffset(Math.round(offset / 100) * 100);
          onScroll?.(event);
        }}
      />
      <ScrollToTop scrollRef={list} lastOffset={lastOffset} style={scrollToTop.style} />
    </View>
  );
}
