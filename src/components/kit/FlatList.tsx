import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';

export type { FlashListRef };

export interface FlatListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** A list of any length: it measures its rows itself and draws only those near the screen. */
export function FlatList<Item>(props: FlatListProps<Item>) {
  // It draws the next rows when it hears of the scroll, so it has to hear of it with every frame.
  return <FlashList showsVerticalScrollIndicator={false} {...props} scrollEventThrottle={1} />;
}
