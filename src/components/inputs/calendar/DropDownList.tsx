import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { theme } from '#/components/theme/colors';
import { RadioButton } from '../RadioButton';

interface DropDownListProps {
  visible?: boolean;
  data: readonly (string | number)[];
  selected: number;
  onPress: (index: number) => void;
}

const rowHeight = 49;

/** Months or years, of which one is chosen. It opens at that one. */
export function DropDownList({ visible = false, ...list }: DropDownListProps) {
  return visible && <List {...list} />;
}

function List({ data, selected, onPress }: DropDownListProps) {
  // Shows up to two rows above the selected one.
  const [firstRow] = useState(() => Math.max(0, Math.min(selected - 2, data.length - 1)));
  return (
    <FlatList
      data={data}
      keyExtractor={String}
      initialScrollIndex={firstRow}
      getItemLayout={(_, index) => ({ index, length: rowHeight, offset: rowHeight * index })}
      bounces={false}
      showsVerticalScrollIndicator={false}
      renderItem={({ item, index }) => (
        <View style={styles.row}>
          <RadioButton
            title={String(item)}
            value={index === selected}
            onPress={() => onPress(index)}
            onTextPress={() => onPress(index)}
            testID={`radioButton_${item}`}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    height: rowHeight,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: theme.LANGUAGE_SELECTOR_SEPARATOR_COLOR,
  },
});
