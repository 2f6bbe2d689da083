import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { ButtonCard, type ButtonCardProps } from '#/components/inputs/ButtonCard';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';

interface DeliveryAddressButtonCardProps
  extends Pick<
    ButtonCardProps,
    'onPress' | 'style' | 'isEdit' | 'onPressEdit' | 'translate' | 'title'
  > {
  isSelected?: boolean;
  heading?: string;
  content?: string;
  textContainerStyle?: StyleProp<ViewStyle>;
}

/** An address that the user can select for a reward order, in the new design. */
export function DeliveryAddressButtonCard({
  isSelected = false,
  heading,
  content,
  textContainerStyle,
  ...rest
}: DeliveryAddressButtonCardProps) {
  return (
    <ButtonCard {...rest} selected={isSelected} containerStyle={textContainerStyle}>
      <Text testID="text_heading" style={[styles.heading, isSelected && styles.selectedHeading]}>
        {heading}
      </Text>
      <Text testID="text_sub_heading" style={styles.content}>
        {content}
      </Text>
    </ButtonCard>
  );
}

const styles = StyleSheet.create({
  heading: typography('NotoSansSemiBold', [4, 6], COLOR.BLACK_TITLE),
  selectedHeading: { color: COLOR.PRIMARY_BLUE },
  content: typography('NotoSansRegular', [3.5, 5.5], COLOR.SECONDARY_TEXT),
});
