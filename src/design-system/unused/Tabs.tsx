import {
  Children,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useState,
} from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type ViewStyle,
} from 'react-native';
import { Icon } from '#/design-system/components/Icon';
import { TouchableWrapper } from '#/design-system/Touchable';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, thinBorder, useViewportSize } from '#/utils/viewport';

const { colorTokens, spacing, typography } = trevaloTheme;
const { background, border, interaction, text } = colorTokens;

export interface TabProps {
  label?: string;
  iconLeading?: string;
  iconTrailing?: string;
  isActive?: boolean;
  disabled?: boolean;
  /** "line" underlines the active tab, "border" joins it to the content below. */
  type?: 'line' | 'border';
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function Tab({
  label,
  iconLeading,
  iconTrailing,
  isActive = false,
  disabled = false,
  type = 'line',
  onPress,
  style,
}: TabProps) {
  const isOn = isActive && !disabled;
  const isFolder = type === 'border';
  const color = disabled ? interaction.colorInteractionDisabled : text.colorTextPrimary;
  return (
    <TouchableWrapper
      role="tab"
      aria-selected={isActive}
      aria-label={label}
      disabled={disabled}
      onPress={() => onPress?.()}
      hitSlop={2}
      style={[
        styles.tab,
        isFolder ? styles.folder : styles.line,
        isOn && (isFolder ? styles.openFolder : styles.activeLine),
        style,
      ]}
    >
      {!!iconLeading && <Icon name={iconLeading} size="xSmall" color={color} />}
      <Text
        numberOfLines={1}
        style={[styles.label, isOn && typography.smallBold, disabled && { color }]}
      >
        {label}
      </Text>
      {!!iconTrailing && (
        // Catches the press, since this icon must not open the tab.
        <Pressable aria-hidden tabIndex={-1} onPress={() => {}}>
          <Icon name={iconTrailing} size="xSmall" color={color} />
        </Pressable>
      )}
    </TouchableWrapper>
  );
}

export interface TabsNavigationProps {
  /** The `Tab` elements. The bar sets which one is active, and their style. */
  children?: ReactNode;
  value?: number;
  onChange?: (index: number, label?: string) => void;
  type?: TabProps['type'];
  /**
   * Width of the bar. Up to three tabs share it equally; with more, each is as wide as its text.
   */
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** A tab bar. The parent component renders the content of the tabs. */
export function TabsNavigation({
  children,
  value = 0,
  onChange,
  type = 'line',
  width,
  style,
}: TabsNavigationProps) {
  const viewportWidth = useViewportSize().width;
  const [active, setActive] = useState({ index: value, prevValue: value });
  if (active.prevValue !== value) setActive({ index: value, prevValue: value });

  const tabs = Children.toArray(children).filter((child) =>
    isValidElement(child),
  ) as ReactElement<TabProps>[];
  const tabWidth = tabs.length <= 3 ? (width ?? viewportWidth - 8) / tabs.length : undefined;
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, style]}
    >
      {tabs.map((tab, index) =>
        cloneElement(tab, {
          type,
          isActive: index === active.index,
          style: { width: tabWidth },
          onPress: () => {
            setActive({ index, prevValue: value });
            onChange?.(index, tab.props.label);
          },
        }),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  tab: {
    ...centeredRow,
    justifyContent: 'center',
    gap: spacing.spacing8,
    minHeight: 40,
    paddingHorizontal: spacing.spacing8,
  },
  line: { borderBottomWidth: 1, borderBottomColor: border.colorBorderDefault },
  activeLine: { borderBottomWidth: 2, borderBottomColor: interaction.colorInteractionActive },
  folder: {
    ...thinBorder(border.colorBorderDefault),
    borderTopStartRadius: 8,
    borderTopEndRadius: 8,
    backgroundColor: background.colorBackgroundLayer01,
  },
  openFolder: { borderBottomColor: background.colorBackgroundLayer01 },
  label: { ...typography.smallRegular, flexShrink: 1, color: text.colorTextSecondary },
});
