import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { trevaloTheme } from '#/design-system/theme/themes';
import { thinBorder } from '#/utils/viewport';

const { colors, colorTokens, cornerRadius, spacing, typography } = trevaloTheme;

export interface SlotComponentProps {
  showTitle?: boolean;
  title?: string;
  showSubTitle?: boolean;
  subTitle?: string;
  subTitleLines?: number;
  style?: {
    container?: StyleProp<ViewStyle>;
    title?: StyleProp<TextStyle>;
    subTitle?: StyleProp<TextStyle>;
  };
}

/** A placeholder for the caller's own content. */
export function SlotComponent({
  showTitle = true,
  title = 'Slot component',
  showSubTitle = true,
  subTitle = "Optional placeholder component. Replace it with any component using the 'Replace Content' Instance swapper, or hide it if not needed.",
  subTitleLines = 3,
  style,
}: SlotComponentProps) {
  return (
    <View style={[styles.container, style?.container]}>
      {showTitle && <Text style={[styles.title, style?.title]}>{title}</Text>}
      {showSubTitle && (
        <Text numberOfLines={subTitleLines} style={[styles.subTitle, style?.subTitle]}>
          {subTitle}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    minWidth: 150,
    alignItems: 'flex-start',
    paddingVertical: spacing.spacing16,
    paddingHorizontal: spacing.spacing12,
    ...thinBorder(colors.blue[800]),
    borderStyle: 'dashed',
    borderRadius: cornerRadius.cornerRadiusXSmall,
    backgroundColor: colorTokens.background.colorBackgroundLayer02,
  },
  title: { ...typography.headingH6Bold, color: colors.primary[500] },
  subTitle: { ...typography.bodyRegular, color: colors.primary[500] },
});
