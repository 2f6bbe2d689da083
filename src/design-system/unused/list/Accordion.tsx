import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/design-system/components/Icon';
import { trevaloTheme } from '#/design-system/theme/themes';
import { spacedRow } from '#/utils/viewport';
import { AccordionItem, type AccordionItemProps, type AccordionVariant } from './AccordionItem';

const { colorTokens, spacing, typography } = trevaloTheme;

export interface AccordionProps {
  items?: readonly AccordionItemProps[];
  title?: string;
  /** Style of all items. */
  variant?: AccordionVariant;
  /** Called on a press of the plus beside the title. */
  onPress?: () => void;
}

const nothing = () => {};

/** A titled list of items that expand separately. */
export function Accordion({
  items = [],
  title = 'List Title',
  variant = 'shadow',
  onPress = nothing,
}: AccordionProps) {
  return (
    <View style={styles.list}>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Icon name="plus" size="medium" color="black" accessibilityLabel="Add" onPress={onPress} />
      </View>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: titles can repeat
        <View key={index} style={styles.list}>
          <AccordionItem {...item} variant={variant} />
          {variant === 'border' && <View style={styles.divider} />}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.spacing8 },
  heading: { ...spacedRow, gap: 8 },
  title: {
    ...typography.headingH6Bold,
    flexShrink: 1,
    color: colorTokens.text.colorTextPrimary,
  },
  divider: {
    alignSelf: 'center',
    width: '90%',
    height: 1,
    backgroundColor: colorTokens.border.colorBorderDefault,
  },
});
