import { StyleSheet } from 'react-native';
import {
  Tag as DesignSystemTag,
  type TagProps as DesignSystemTagProps,
} from '#/design-system/components/Tag';
import { widthPercent } from '#/utils/viewport';

type TagProps = Pick<
  DesignSystemTagProps,
  | 'text'
  | 'type'
  | 'variant'
  | 'size'
  | 'textColor'
  | 'isRemovable'
  | 'isCopyable'
  | 'showLeading'
  | 'leadingIcon'
  | 'customStyle'
  | 'containerStyle'
  | 'textStyle'
  | 'testID'
>;

/** A tag. Without a type it has no background, so `containerStyle` must set one. */
export function Tag({ variant = 'default', size = 'small', containerStyle, ...rest }: TagProps) {
  return (
    <DesignSystemTag
      {...rest}
      variant={variant}
      size={size}
      containerStyle={[styles.container, containerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  container: {
    width: 'auto',
    alignSelf: 'flex-start',
    gap: widthPercent(1),
    minHeight: widthPercent(6),
  },
});
