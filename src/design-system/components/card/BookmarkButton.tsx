import { trevaloTheme } from '../../theme/themes';
import { ButtonIcon, type ButtonIconProps } from '../ButtonIcon';

/** The bookmark of a card. Over an image, `type="default"` gives it a background. */
export function BookmarkButton(props: Partial<ButtonIconProps>) {
  return (
    <ButtonIcon
      icon="bookmark-outline"
      label="Bookmark"
      size="medium"
      type="naked"
      color={trevaloTheme.colors.primary[500]}
      {...props}
    />
  );
}
