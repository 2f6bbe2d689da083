import { trevaloTheme } from '../../theme/themes';
import { ButtonIcon, type ButtonIconProps } from '../ButtonIcon';

/** The bookmark of a card: bare beside texts, with a frame over pictures. */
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
