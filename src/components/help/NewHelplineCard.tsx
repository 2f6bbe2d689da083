import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { surface, thinBorder, widthPercent } from '#/utils/viewport';
import { HelplineLayout } from './HelplineLayout';
import { useSupportContacts } from './use-support-contacts';

interface NewHelplineCardProps {
  /** White with a border instead of light blue. */
  designWithBorderAndWhiteBG?: boolean;
  showHelplineEmail?: boolean;
  /** Shows the text for a store without deliveries. */
  helplineRouteTypeErrorText?: boolean;
  /** Called before the feedback form opens. */
  onCloseModal?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  helplineMainContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Shows the phone number and other ways to contact support, in the new design. */
export function NewHelplineCard({
  designWithBorderAndWhiteBG = false,
  showHelplineEmail = true,
  helplineRouteTypeErrorText,
  onCloseModal,
  containerStyle,
  helplineMainContainerStyle,
  textStyle,
}: NewHelplineCardProps) {
  const helpline = useSupportContacts({ helplineRouteTypeErrorText, onCloseModal });
  return (
    <View
      testID="vw_new_helpline_card"
      style={[styles.card, designWithBorderAndWhiteBG && styles.framed, containerStyle]}
    >
      <HelplineLayout
        helpline={showHelplineEmail ? helpline : { ...helpline, email: undefined }}
        isIconFirst
        accent={designWithBorderAndWhiteBG ? COLOR.PRIMARY_TEXT : COLOR.PRIMARY_BLUE}
        textStyle={[styles.text, textStyle]}
        titleStyle={styles.title}
        style={helplineMainContainerStyle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: widthPercent(4), ...surface(COLOR.LIGHT_GRAYISH_BLUE, 3) },
  framed: { ...thinBorder(COLOR.LIGHT_SILVER), backgroundColor: COLOR.WHITE },
  text: typography('NotoSansRegular', [3.3, 5], COLOR.SECONDARY_TEXT),
  title: typography('NotoSansBold', [3.8, 5.8]),
});
