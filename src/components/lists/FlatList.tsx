import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  useFlashListContext,
} from '@shopify/flash-list';
import { type ReactElement, type Ref, use } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';
import { KeyboardRoomContext } from '../layout/keyboard-room';

export type { FlashListRef };

export interface FlatListProps<Item> extends Omit<FlashListProps<Item>, 'renderItem'> {
  /**
   * Renders a row. It isn't told the row's place in the list: a row that only moves isn't
   * re-rendered. What the first or the last one has of its own goes by its id.
   */
  renderItem: ((row: { item: Item }) => ReactElement | null) | null;
  ref?: Ref<FlashListRef<Item>>;
}

/** Points that are rendered beyond the screen: nearly a screen, or a flick outruns the rows. */
const drawnAhead = 800;

interface CellProps extends ViewProps {
  index: number;
  style: ViewStyle;
  ref?: Ref<View>;
}

/**
 * The frame of a row. Its size may come only when the list has become shorter; the list fails for a
 * row that it no longer has, and on a phone the whole app with it.
 */
function Cell({ index, onLayout, ...props }: CellProps) {
  const list = useFlashListContext();
  return (
    <View
      {...props}
      onLayout={(event) => {
        if (list?.getRef()?.getLayout(index)) onLayout?.(event);
      }}
    />
  );
}

/**
 * A cell beside others. Lists place each so far from the left, which only phones turn round for
 * languages that are read from the right.
 */
const ColumnCell = ({ style: { left, ...style }, ...cell }: CellProps) => (
  <Cell {...cell} style={{ ...style, start: left }} />
);

/** A list of any length: it measures its rows itself and renders only those near the screen. */
export function FlatList<Item>(props: FlatListProps<Item>) {
  const { getItemType, keyExtractor, renderItem } = props;
  const hasKeyboardRoom = use(KeyboardRoomContext);
  return (
    <FlashList<Item>
      showsVerticalScrollIndicator={false}
      drawDistance={drawnAhead}
      automaticallyAdjustKeyboardInsets={!props.horizontal && !hasKeyboardRoom}
      CellRendererComponent={props.numColumns ? ColumnCell : Cell}
      {...props}
      // A list that has become shorter is asked once more for rows that are gone.
      renderItem={renderItem && ((row) => (row.item === undefined ? null : renderItem(row)))}
      keyExtractor={
        keyExtractor &&
        ((item, index) => (item === undefined ? String(index) : keyExtractor(item, index)))
      }
      getItemType={
        getItemType &&
        ((item, ...place) => (item === undefined ? undefined : getItemType(item, ...place)))
      }
      // The list renders its next rows when it hears of the scroll, so it has to hear of it with
      // every frame.
      scrollEventThrottle={1}
    />
  );
}
