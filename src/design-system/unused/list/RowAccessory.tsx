import { StyleSheet, Text, View } from 'react-native';
import { AvatarGroup, type AvatarGroupProps } from '#/design-system/components/Avatar';
import { Button, type ButtonProps } from '#/design-system/components/Button';
import { Icon, type IconProps } from '#/design-system/components/Icon';
import { Link, type LinkProps } from '#/design-system/components/Link';
import { Tag, type TagProps } from '#/design-system/components/Tag';
import { trevaloTheme } from '#/design-system/theme/themes';
import { Toggle, type ToggleProps } from '../Toggle';

export type RowAccessoryContent =
  | { type: 'tag'; props?: TagProps }
  | { type: 'title' | 'details'; text?: string }
  | { type: 'iconButton'; props: IconProps }
  | { type: 'button'; props?: ButtonProps }
  | { type: 'link'; props?: LinkProps }
  | { type: 'toggle'; props?: ToggleProps }
  | { type: 'skeleton' }
  | { type: 'avatarGroup'; props?: AvatarGroupProps };

interface RowAccessoryProps {
  content: RowAccessoryContent;
  disabled?: boolean;
  isLoading?: boolean;
}

/** The content at the end of a row. */
export function RowAccessory({ content, disabled, isLoading }: RowAccessoryProps) {
  /** Returns the state of a control; `busy` is its name for "loading". */
  const getState = <Own, Busy>(own: Own, busy: Busy) => {
    if (disabled) return 'disabled';
    return isLoading ? busy : own;
  };
  switch (content.type) {
    case 'tag':
      return (
        <Tag
          {...content.props}
          state={getState(content.props?.state, 'loading' as const)}
          containerStyle={[styles.tag, content.props?.containerStyle]}
        />
      );
    case 'title':
    case 'details':
      return <Text style={styles.text}>{content.text}</Text>;
    case 'iconButton':
      return <Icon {...content.props} showSkeleton={isLoading} />;
    case 'button': {
      const { state, disabled: isDisabled } = content.props ?? {};
      return (
        <Button
          {...content.props}
          disabled={disabled || isDisabled}
          state={isLoading ? 'loading' : state}
        />
      );
    }
    case 'link':
      return (
        <Link
          {...content.props}
          disabled={disabled || content.props?.disabled}
          showSkeleton={isLoading}
        />
      );
    case 'toggle':
      return (
        <Toggle {...content.props} state={getState(content.props?.state, 'skeleton' as const)} />
      );
    case 'skeleton':
      return <View style={styles.block} />;
    case 'avatarGroup':
      return <AvatarGroup {...content.props} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  tag: { alignSelf: 'center' },
  text: { ...trevaloTheme.typography.smallRegular, flexShrink: 1 },
  block: { width: 100, height: 20, backgroundColor: '#E5E7EB' },
});
