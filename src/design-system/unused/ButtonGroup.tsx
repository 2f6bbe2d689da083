import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { BaseButton, type BaseButtonProps } from '#/design-system/components/BaseButton';
import { trevaloTheme } from '#/design-system/theme/themes';
import { thinBorder } from '#/utils/viewport';

export interface ButtonGroupEntry {
  icon?: string;
  label?: string;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
}

export interface ButtonGroupItemProps extends BaseButtonProps {
  icon?: string;
  /** Position of the segment in a row. */
  isFirst?: boolean;
  isLast?: boolean;
  /** Position of the segment in a column. */
  isTop?: boolean;
  isBottom?: boolean;
  isColumnView?: boolean;
}

/** One segment. Neighbours share the line between them. */
export function ButtonGroupItem({
  icon,
  label,
  isFirst = false,
  isLast = false,
  isTop = false,
  isBottom = false,
  isColumnView = false,
  ...others
}: ButtonGroupItemProps) {
  return (
    <BaseButton
      size="medium"
      showLeadingIcon={Boolean(icon)}
      leadingIcon={icon}
      showLabel={Boolean(label)}
      label={label}
      showDropdown={false}
      style={[
        styles.segment,
        isColumnView ? !isBottom && styles.openBelow : !isLast && styles.openAtEnd,
        isFirst && styles.first,
        isLast && styles.last,
        isTop && styles.top,
        isBottom && styles.bottom,
      ]}
      {...others}
    />
  );
}

export interface ButtonGroupProps {
  items: readonly ButtonGroupEntry[];
  /** Number of buttons in the row; the others are in a menu. */
  itemCount?: number;
  groupDisabled?: boolean;
}

/** Buttons joined into a bar. */
export function ButtonGroup({ items, itemCount = 0, groupDisabled = false }: ButtonGroupProps) {
  const [isOpen, setOpen] = useState(false);
  const hasMenu = itemCount > 0 && items.length > itemCount;
  const inRow = hasMenu ? items.slice(0, itemCount) : items;
  const inMenu = hasMenu && isOpen ? items.slice(itemCount) : [];
  const getButtonProps = (item: ButtonGroupEntry) => ({
    ...item,
    disabled: groupDisabled || item.disabled,
  });
  return (
    <View style={[styles.group, isOpen && styles.above]}>
      <View style={styles.row}>
        {inRow.map((item, index) => (
          <ButtonGroupItem
            // biome-ignore lint/suspicious/noArrayIndexKey: labels can repeat
            key={index}
            {...getButtonProps(item)}
            isFirst={index === 0}
            isLast={!hasMenu && index === inRow.length - 1}
          />
        ))}
        {hasMenu && (
          <ButtonGroupItem
            icon={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
            aria-label="More"
            aria-expanded={isOpen}
            disabled={groupDisabled}
            isLast
            onPress={() => setOpen(!isOpen)}
          />
        )}
      </View>
      {inMenu.length > 0 && (
        <View style={styles.menu}>
          {inMenu.map((item, index) => (
            <ButtonGroupItem
              // biome-ignore lint/suspicious/noArrayIndexKey: labels can repeat
              key={index}
              {...getButtonProps(item)}
              isColumnView
              isTop={index === 0}
              isBottom={index === inMenu.length - 1}
              onPress={(event) => {
                setOpen(false);
                item.onPress?.(event);
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const corner = 4;

const styles = StyleSheet.create({
  group: { alignSelf: 'flex-start', maxWidth: '100%' },
  above: { zIndex: 1 },
  row: { flexDirection: 'row', maxWidth: '100%' },
  menu: { position: 'absolute', end: 0, top: '100%', marginTop: 4, zIndex: 99 },
  segment: {
    flexShrink: 1,
    paddingHorizontal: 8,
    ...thinBorder(trevaloTheme.colorTokens.buttonGroup.colorButtonGroupBorder),
  },
  openAtEnd: { borderEndWidth: 0 },
  openBelow: { borderBottomWidth: 0 },
  first: { borderStartStartRadius: corner, borderEndStartRadius: corner },
  last: { borderStartEndRadius: corner, borderEndEndRadius: corner },
  top: { borderTopLeftRadius: corner, borderTopRightRadius: corner },
  bottom: { borderBottomLeftRadius: corner, borderBottomRightRadius: corner },
});
