import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '#/design-system/components/Button';
import {
  DropdownListItem,
  ItemType,
  type Option,
  type OptionId,
  optionList,
} from '#/design-system/components/dropdown/DropdownListItem';
import { trevaloTheme, useTheme } from '#/design-system/theme/themes';
import { InputItem } from '../InputItem';
import { findOptions } from './find-options';

const { spacing } = trevaloTheme;

interface MenuProps {
  options: readonly Option[];
  showSearch?: boolean;
  separator?: boolean;
  isDark?: boolean;
}

interface SingleMenuProps extends MenuProps {
  selection: 'single';
  header?: string;
  selectId?: OptionId;
  /** Called with an empty string when the selected option is pressed again. */
  handleSelectId?: (id: OptionId) => void;
}

interface MultipleMenuProps extends MenuProps {
  selection: 'multiple';
  selectIds?: readonly OptionId[];
  /** Called with the selected ids when the user saves them. */
  handleSelectIds: (ids: OptionId[]) => void;
  /** Called when the menu should close, whether or not the selection was saved. */
  toggleDropdown: () => void;
}

export type FilterDropdownMenuListProps = SingleMenuProps | MultipleMenuProps;

/** A menu for one option, or for several that are applied when the user saves them. */
export function FilterDropdownMenuList(props: FilterDropdownMenuListProps) {
  const { options, showSearch, separator, isDark = false } = props;
  const [typed, setTyped] = useState('');
  const [ids, setIds] = useState<readonly OptionId[]>(
    props.selection === 'multiple' ? (props.selectIds ?? []) : [],
  );
  const { colors } = useTheme(isDark);
  const shown = findOptions(options, typed);
  const toggle = (id: OptionId) =>
    setIds(ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]);
  const row = { separator, isDark };

  return (
    <View
      style={[
        styles.menu,
        { maxHeight: props.selection === 'multiple' ? 296 : 220 },
        isDark
          ? { borderColor: colors.gray[800], backgroundColor: colors.gray[700] }
          : { borderColor: colors.gray[100], backgroundColor: colors.blue[50] },
      ]}
    >
      {showSearch && <InputItem placeholder="Search" onUpdate={setTyped} isDark={isDark} />}
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
        {props.selection === 'single' ? (
          <>
            {!!props.header && <DropdownListItem {...row} text={props.header} header separator />}
            <View {...optionList} aria-label={props.header ?? 'Options'}>
              {shown.map(({ id, label }) => (
                <DropdownListItem
                  key={id}
                  {...row}
                  text={label}
                  leadingIcon={id === props.selectId}
                  onPress={() => props.handleSelectId?.(id === props.selectId ? '' : id)}
                />
              ))}
            </View>
          </>
        ) : (
          <>
            {ids.length > 0 && (
              <DropdownListItem
                {...row}
                separator
                type={ItemType.BADGE}
                options={options.filter(({ id }) => ids.includes(id))}
                onRemove={toggle}
              />
            )}
            {shown.map(({ id, label }) => (
              <DropdownListItem
                key={id}
                {...row}
                type={ItemType.CHECKBOX}
                text={label}
                checked={ids.includes(id)}
                onUpdate={() => toggle(id)}
              />
            ))}
          </>
        )}
      </ScrollView>
      {props.selection === 'multiple' && (
        <View style={styles.buttons}>
          <Button
            {...menuButton}
            text="Cancel"
            variant="secondary"
            onPress={props.toggleDropdown}
          />
          <Button
            {...menuButton}
            text="Save"
            onPress={() => {
              props.handleSelectIds([...ids]);
              props.toggleDropdown();
            }}
          />
        </View>
      )}
    </View>
  );
}

const menuButton = { size: 'small', showLeading: false, showTrailing: false } as const;

const styles = StyleSheet.create({
  menu: {
    width: 225,
    maxWidth: '100%',
    gap: spacing.spacing8,
    padding: spacing.spacing8,
    borderWidth: 1,
    borderRadius: spacing.spacing4,
  },
  list: { flexGrow: 0, flexShrink: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.spacing4 },
});
