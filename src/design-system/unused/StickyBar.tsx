import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ButtonProps } from '#/design-system/components/Button';
import { ButtonHierarchy } from '#/design-system/components/ButtonHierarchy';
import { trevaloTheme } from '#/design-system/theme/themes';

const { colorTokens, elevation, spacing } = trevaloTheme;

export interface StickyBarProps {
  /** "cta" renders the two buttons, "content" the children. */
  type?: 'cta' | 'content';
  barStyle?: 'border' | 'shadow' | 'none';
  position?: 'bottom' | 'top';
  showPrimaryButton?: boolean;
  primaryButton?: ButtonProps;
  showTertiaryButton?: boolean;
  tertiaryButton?: ButtonProps;
  children?: ReactNode;
  style?: { container?: StyleProp<ViewStyle> };
}

const line = colorTokens.border.colorBorderDefault;
const lineAbove = { borderTopWidth: 1, borderTopColor: line };
const lineBelow = { borderBottomWidth: 1, borderBottomColor: line };

/** Separates the bar from the content below it. */
const edges = {
  bottom: { border: lineAbove, shadow: elevation.elevation03, none: {} },
  top: { border: lineBelow, shadow: lineBelow, none: {} },
} as const;

/** A bar at the top or bottom edge of its parent component, above all other content. */
export function StickyBar({
  type = 'cta',
  barStyle = 'border',
  position = 'bottom',
  showPrimaryButton,
  primaryButton = {},
  showTertiaryButton,
  tertiaryButton = {},
  children,
  style,
}: StickyBarProps) {
  const share = (button: ButtonProps) => ({ ...button, style: [styles.half, button.style] });
  return (
    <View style={[styles.bar, style?.container, { [position]: 0 }, edges[position][barStyle]]}>
      {type === 'cta' ? (
        <ButtonHierarchy
          size="medium"
          orientation="horizontal"
          showPrimaryButton={showPrimaryButton}
          primaryButton={share(primaryButton)}
          showTertiaryButton={showTertiaryButton}
          tertiaryButton={share(tertiaryButton)}
        />
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Both need the same padding, or one of them would be wider.
  half: { flex: 1, paddingHorizontal: spacing.spacing16 },
  bar: {
    position: 'absolute',
    width: '100%',
    maxHeight: 120,
    alignItems: 'flex-end',
    justifyContent: 'center',
    padding: spacing.spacing16,
    backgroundColor: colorTokens.background.colorBackgroundLayer01,
    zIndex: 10,
  },
});
