import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Shimmer } from '#/design-system/components/skeleton/Shimmer';
import { TouchableWrapper } from '#/design-system/Touchable';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centered, thinBorder } from '#/utils/viewport';

const { colorTokens, spacing, typography } = trevaloTheme;

export interface SwitcherItem {
  /** Must be unique among the items. */
  label: string;
  selected?: boolean;
  skeleton?: boolean;
}

export interface SwitcherProps {
  items: SwitcherItem[];
  /** Called with the pressed segment in its state before the press. */
  onUpdate?: (item: SwitcherItem) => void;
  type?: 'default' | 'fullWidth';
}

/** A row of segments of which one is selected. */
export function Switcher({ items, onUpdate, type = 'default' }: SwitcherProps) {
  const [selected, setSelected] = useState(() => items.find((item) => item.selected)?.label);
  const isWide = type === 'fullWidth';
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={isWide && styles.wide}
    >
      {items.map((item, index) => {
        const isSelected = item.label === selected;
        return (
          <TouchableWrapper
            key={item.label}
            role="tab"
            aria-selected={isSelected}
            hitSlop={3}
            onPress={() => {
              onUpdate?.({ ...item, selected: isSelected });
              setSelected(item.label);
            }}
            style={[
              styles.segment,
              isWide && { width: `${100 / items.length}%`, flexGrow: 1 },
              index === 0 && styles.first,
              index === items.length - 1 && styles.last,
              isSelected && styles.selected,
            ]}
          >
            {item.skeleton ? (
              <Shimmer width={45} height={12} radius={4} />
            ) : (
              <Text numberOfLines={1} style={isSelected ? styles.selectedLabel : styles.label}>
                {item.label}
              </Text>
            )}
          </TouchableWrapper>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  wide: { width: '100%' },
  segment: {
    height: spacing.spacing40,
    paddingHorizontal: spacing.spacing16,
    ...centered,
    backgroundColor: colorTokens.background.colorBackgroundLayer02,
  },
  first: { borderStartStartRadius: 8, borderEndStartRadius: 8 },
  last: { borderStartEndRadius: 8, borderEndEndRadius: 8 },
  selected: {
    backgroundColor: colorTokens.background.colorBackgroundLayer01,
    ...thinBorder(colorTokens.interaction.colorInteractionActive),
    borderRadius: 8,
  },
  label: { ...typography.bodyRegular, color: colorTokens.text.colorTextPrimary },
  selectedLabel: { ...typography.bodyBold, color: colorTokens.text.colorTextPrimary },
});
