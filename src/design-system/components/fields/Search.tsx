import type { TextInputProps } from 'react-native';
import { trevaloTheme } from '../../theme/themes';
import { ButtonIcon } from '../ButtonIcon';
import { Shimmer } from '../skeleton/Shimmer';
import { FieldBox, type FieldTouch } from './FieldBox';

const { colors, colorTokens } = trevaloTheme;

export interface SearchProps {
  disabled?: boolean;
  showSkeleton?: boolean;
  onSearchClick?: () => void;
  /** Value, change handler and any other props of the text input. */
  inputProps?: TextInputProps;
}

function getBorderColor({ isFocused, isPressed }: FieldTouch): string {
  if (isPressed) return colorTokens.interaction.colorInteractionFormBorderHover;
  return isFocused ? colors.primary[400] : colors.gray[200];
}

/** A search field with a button. The parent component runs the search. */
export function Search({ disabled = false, showSkeleton, onSearchClick, inputProps }: SearchProps) {
  if (showSkeleton) return <Shimmer width={296} height={40} radius={5} />;
  const placeholder = inputProps?.placeholder ?? 'Search...';
  return (
    <FieldBox
      aria-label={placeholder}
      inputMode="search"
      {...inputProps}
      placeholder={placeholder}
      disabled={disabled}
      getBorderColor={(touch) => (disabled ? undefined : getBorderColor(touch))}
    >
      <ButtonIcon
        icon="search"
        type="naked"
        size="medium"
        color={colors.gray[700]}
        disabled={disabled}
        onPress={onSearchClick}
      />
    </FieldBox>
  );
}
