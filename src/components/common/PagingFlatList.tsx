import { useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type FlashListRef, FlatList, type FlatListProps } from '#/components/kit/FlatList';
import { ScrollToTop } from './ScrollToTop';

interface PagingFlatListProps<Item> extends FlatListProps<Item> {
  /** A button that leads back to the top. */
  scrollToTop?: { enabled?: boolean; style?: StyleProp<ViewStyle> };
}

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
        scrollEventThrottle={100}
        onScroll={(event) => {
          // The button only needs to know on which side of its threshold the list stands.
          setLastOffset(Math.round(event.nativeEvent.contentOffset.y / 100) * 100);
          onScroll?.(event);
        }}
      />
      <ScrollToTop scrollRef={list} lastOffset={lastOffset} style={scrollToTop.style} />
    </View>
  );
}
