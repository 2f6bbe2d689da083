import { StyleSheet, View } from 'react-native';
import { shrink } from '#/utils/viewport';
import { trevaloTheme } from '../theme/themes';
import { Button, type ButtonProps, type ButtonSize, type ButtonVariant } from './Button';

export interface ButtonHierarchyProps {
  type?: 'primary' | 'inverse' | 'danger';
  // These two override the props of the buttons.
  size?: ButtonSize;
  disabled?: boolean;
  orientation?: 'horizontal' | 'vertical';
  primaryButton?: ButtonProps;
  secondaryButton?: ButtonProps;
  tertiaryButton?: ButtonProps;
  auxiliaryButton?: ButtonProps;
  showPrimaryButton?: boolean;
  showSecondaryButton?: boolean;
  showTertiaryButton?: boolean;
  showAuxiliaryButton?: boolean;
}

const variants: Record<'primary' | 'inverse' | 'danger', readonly ButtonVariant[]> = {
  primary: ['primary', 'secondary', 'tertiary', 'auxiliary'],
  inverse: ['primaryInverse', 'secondaryInverse', 'tertiaryInverse', 'auxiliary'],
  danger: ['danger', 'secondary', 'tertiary', 'auxiliary'],
};

/** Up to four buttons, the most important one first. In a row, that one is at the end. */
export function ButtonHierarchy({
  type = 'primary',
  size,
  disabled,
  orientation,
  primaryButton,
  secondaryButton,
  tertiaryButton,
  auxiliaryButton,
  showPrimaryButton = true,
  showSecondaryButton = true,
  showTertiaryButton = true,
  showAuxiliaryButton = true,
}: ButtonHierarchyProps) {
  const ranks = [
    showPrimaryButton && primaryButton,
    showSecondaryButton && secondaryButton,
    showTertiaryButton && tertiaryButton,
    showAuxiliaryButton && auxiliaryButton,
  ];
  return (
    <View style={[styles.column, orientation === 'horizontal' && styles.row]}>
      {ranks.map((button, rank) => {
        const variant = variants[type][rank];
        return (
          button && (
            <Button
              key={variant}
              {...button}
              variant={variant}
              size={size}
              disabled={disabled}
              style={[shrink, button.style, orientation === 'vertical' && styles.wide]}
            />
          )
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: trevaloTheme.spacing.spacing12 },
  row: { flexDirection: 'row-reverse' },
  wide: { width: '100%', marginVertical: 4 },
});
