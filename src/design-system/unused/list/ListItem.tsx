import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar, type AvatarProps } from '#/design-system/components/Avatar';
import { Checkbox } from '#/design-system/components/Checkbox';
import { Icon, type IconProps } from '#/design-system/components/Icon';
import { TouchableWrapper } from '#/design-system/Touchable';
import { trevaloTheme } from '#/design-system/theme/themes';
import { layoutDirection } from '#/platform/layout-direction';
import { centered, centeredRow, fill, shrink, square, thinBorder } from '#/utils/viewport';
import { ContentGroup, type ContentGroupProps } from './ContentGroup';
import { RowAccessory, type RowAccessoryContent } from './RowAccessory';

const { colorTokens, elevation, spacing } = trevaloTheme;
const { background, border, icon, interaction } = colorTokens;

export interface ListItemProps {
  presentation?: 'box-shadow' | 'border' | 'no-background';
  contentGroup?: ContentGroupProps;
  disabled?: boolean;
  showImage?: boolean;
  image?: string;
  /** A line below the row. */
  separator?: boolean;
  onClick?: () => void;
  selected?: boolean;
  /** An arrow at the end. */
  showNavigationIcon?: boolean;
  rightAccessory?: RowAccessoryContent;
  showRightAccessory?: boolean;
  showCheckBox?: boolean;
  showRadio?: boolean;
  avatarProps?: AvatarProps;
  iconProps?: IconProps;
  /** Renders the pressed style. */
  pressed?: boolean;
  state?: 'default' | 'loading';
  /** Role for screen readers. */
  role?: 'checkbox' | 'radio';
}

const framed = { borderRadius: 8, backgroundColor: background.colorBackgroundLayer01 };

const looks: Record<string, { atRest: ViewStyle; selected?: ViewStyle; pressed?: ViewStyle }> = {
  'box-shadow': {
    atRest: { ...framed, ...elevation.elevation01 },
    selected: { borderWidth: 2, borderColor: interaction.colorInteractionActive },
    pressed: { ...thinBorder(interaction.colorInteractionHover), ...elevation.elevation03 },
  },
  border: {
    atRest: { ...framed, ...thinBorder(border.colorBorderDefault) },
    selected: { borderWidth: 2, borderColor: interaction.colorInteractionActive },
    pressed: { borderColor: interaction.colorInteractionHover, ...elevation.elevation03 },
  },
  'no-background': { atRest: {} },
};

/** A row with a title and optional content before and after it. The whole row can be pressed. */
export function ListItem({
  presentation = 'box-shadow',
  contentGroup,
  disabled = false,
  showImage = false,
  image,
  separator = false,
  onClick,
  selected = false,
  showNavigationIcon = false,
  rightAccessory,
  showRightAccessory = false,
  showCheckBox = false,
  showRadio = false,
  avatarProps,
  iconProps,
  pressed = false,
  state = 'default',
  role = 'checkbox',
}: ListItemProps) {
  const isLoading = state === 'loading';
  const look = looks[presentation];
  const stateLook = selected ? look?.selected : pressed && look?.pressed;
  const mark = { selected, disabled, isLoading };
  return (
    <TouchableWrapper
      // Screen readers focus the content, since a button may not contain another one.
      role="none"
      focusable={false}
      accessible={false}
      disabled={disabled}
      onPress={() => onClick?.()}
      style={[styles.row, look?.atRest, separator && styles.separator, stateLook]}
    >
      <TouchableWrapper
        role={role}
        aria-checked={selected}
        aria-label={isLoading ? 'Loading...' : contentGroup?.titleProps?.text}
        disabled={disabled}
        onPress={() => onClick?.()}
        style={styles.press}
      >
        {showCheckBox && <ChoiceMark {...mark} glyphs={boxes} />}
        {showRadio && <ChoiceMark {...mark} disabled={false} glyphs={circles} />}
        {iconProps && <Icon {...iconProps} />}
        {avatarProps && <Avatar {...avatarProps} disabled={disabled} />}
        {showImage && !!image && <Image source={{ uri: image }} style={styles.image} />}
        <View style={fill}>
          <ContentGroup
            {...contentGroup}
            disabled={disabled}
            isSelected={selected}
            skeleton={isLoading}
          />
        </View>
      </TouchableWrapper>
      <View style={styles.accessory}>
        {showRightAccessory && rightAccessory && (
          <RowAccessory content={rightAccessory} disabled={disabled} isLoading={isLoading} />
        )}
      </View>
      {showNavigationIcon && (
        <Icon
          name={layoutDirection.isRightToLeft() ? 'chevron-left' : 'chevron-right'}
          size="small"
          showSkeleton={isLoading}
          disabled={disabled}
        />
      )}
    </TouchableWrapper>
  );
}

const boxes = ['check-box-outline-blank', 'check-box'] as const;
const circles = ['radio-button-unchecked', 'radio-button-checked'] as const;

interface ChoiceMarkProps {
  glyphs: readonly [string, string];
  selected: boolean;
  disabled: boolean;
  isLoading: boolean;
}

/** Only the icon, since the whole row can be pressed. */
function ChoiceMark({ glyphs, selected, disabled, isLoading }: ChoiceMarkProps) {
  if (isLoading) return <Checkbox variant="skeleton" />;
  return (
    <Icon
      name={glyphs[selected ? 1 : 0]}
      size="small"
      color={selected ? interaction.colorInteractionActive : icon.colorIconDefault}
      disabled={disabled}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    ...centeredRow,
    minHeight: spacing.spacing48,
    marginBottom: spacing.spacing8,
    padding: spacing.spacing12,
  },
  press: { ...centeredRow, flex: 1, gap: spacing.spacing12 },
  separator: { borderBottomWidth: 1, borderBottomColor: border.colorBorderDefault },
  image: { ...square(64), borderRadius: 8 },
  accessory: { ...centered, ...shrink, marginEnd: spacing.spacing8 },
});
