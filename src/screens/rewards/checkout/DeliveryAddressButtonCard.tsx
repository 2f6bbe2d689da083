import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { ButtonCard, type ButtonCardProps } from '#/components/inputs/ButtonCard';
import { COLOR } from '#/components/theme/colors';
import { NotoSansRegular, NotoSansSemiBold } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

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
  heading: {
    fontFamily: NotoSansSemiBold,
    fontSize: widthPercent(4),
    lineHeight: widthPercent(6),
    color: COLOR.BLACK_TITLE,
  },
  selectedHeading: { color: COLOR.PRIMARY_BLUE },
  content: {
    fontFamily: NotoSansRegular,
    fontSize: widthPercent(3.5),
    lineHeight: widthPercent(5.5),
    color: COLOR.SECONDARY_TEXT,
  },
});
