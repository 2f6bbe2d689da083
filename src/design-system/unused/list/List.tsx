import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ListItem, type ListItemProps } from './ListItem';
import { ListTitle } from './ListTitle';

type Key = string | number;

interface CommonProps {
  title?: string;
  /** Called on a press of the plus beside the title. */
  onHeaderPress?: () => void;
  /** The rows. A row without an id is identified by its index among the visible ones. */
  items: readonly (ListItemProps & { id?: Key | null })[];
  /** Ids of the rows that are selected at first. */
  defaultSelectedIds?: readonly Key[];
  /** Filters the rows by their title. */
  searchQuery?: string;
}

export type ListProps = CommonProps &
  (
    | {
        selectionType: 'single';
        onSelectionChange?: (selection: { selected: Key; title?: string }) => void;
      }
    | {
        selectionType?: 'multiple';
        onSelectionChange?: (selection: { selected: Key[]; title?: string }) => void;
      }
  );

/** Rows of which one or several can be selected. */
export function List(props: ListProps) {
  const { title, onHeaderPress, items, defaultSelectedIds = [], searchQuery = '' } = props;
  const isSingle = props.selectionType === 'single';
  const [selected, setSelected] = useState(() =>
    isSingle ? defaultSelectedIds.slice(0, 1) : defaultSelectedIds,
  );

  const query = searchQuery.toLowerCase();
  const shown = items.filter(
    ({ contentGroup }) => !query || contentGroup?.titleProps?.text?.toLowerCase().includes(query),
  );
  const press = (key: Key) => {
    if (props.selectionType === 'single') {
      setSelected([key]);
      props.onSelectionChange?.({ selected: key, title });
      return;
    }
    const next = selected.includes(key)
      ? selected.filter((other) => other !== key)
      : [...selected, key];
    setSelected(next);
    props.onSelectionChange?.({ selected: next, title });
  };

  return (
    <View>
      {!!title && <ListTitle listTitle={title} buttonIcon={{ onPress: onHeaderPress }} />}
      <ScrollView role={isSingle ? 'radiogroup' : 'group'} aria-label={title}>
        {shown.map(({ id, ...item }, index) => {
          const key = id ?? index;
          return (
            <ListItem
              key={key}
              {...item}
              role={isSingle ? 'radio' : 'checkbox'}
              selected={selected.includes(key)}
              onClick={() => press(key)}
            />
          );
        })}
      </ScrollView>
    </View>
  );
}
