import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { RadioCard } from '#/components/inputs/RadioCard';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, thinBorder, widthPercent } from '#/utils/viewport';

export const ChoiceType = { PhoneNumber: 1, Beneficiary: 2 } as const;

interface ChoosePhoneNumberCardProps {
  heading?: string;
  subHeading?: string;
  isSelected?: boolean;
  onPress?: () => void;
  type?: number;
  showEditButton?: boolean;
  EditButtonTitle?: string;
  handleShowEditAlternateNumber?: () => void;
  editBeneficiaryTitle?: string;
  handleShowAlternateBeneficiary?: (isShown: boolean) => void;
  updateDeleteBeneficiaryModal?: (isShown: boolean) => void;
  style?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  headingStyle?: StyleProp<TextStyle>;
  subHeadingStyle?: StyleProp<TextStyle>;
  editButtonStyle?: StyleProp<ViewStyle>;
  editButtonTitleStyle?: StyleProp<TextStyle>;
  radioContainerStyle?: StyleProp<ViewStyle>;
}

/** A phone number or a person that the user can select for a reward order. */
export function ChoosePhoneNumberCard({
  heading,
  subHeading,
  isSelected,
  onPress,
  type = ChoiceType.PhoneNumber,
  showEditButton = false,
  ...props
}: ChoosePhoneNumberCardProps) {
  return (
    <RadioCard
      withCard
      selected={isSelected}
      texts={[heading, subHeading]}
      onPress={onPress}
      fsClass="fs-mask"
      style={props.style}
      containerStyle={[styles.texts, props.textContainerStyle]}
      radioContainerStyle={props.radioContainerStyle}
    >
      {!!heading && <Text style={[styles.heading, props.headingStyle]}>{heading}</Text>}
      {!!subHeading && <Text style={[styles.line, props.subHeadingStyle]}>{subHeading}</Text>}
      {showEditButton && type === ChoiceType.PhoneNumber && (
        <SecondaryLinkButton
          title={props.EditButtonTitle}
          onPress={() => props.handleShowEditAlternateNumber?.()}
          style={[styles.link, props.editButtonStyle]}
          propTextStyle={props.editButtonTitleStyle}
          testID="edit_alternate_number"
        />
      )}
      {showEditButton && type === ChoiceType.Beneficiary && (
        <BeneficiaryButtons
          title={props.editBeneficiaryTitle}
          onEdit={() => props.handleShowAlternateBeneficiary?.(true)}
          onDelete={() => props.updateDeleteBeneficiaryModal?.(true)}
        />
      )}
    </RadioCard>
  );
}

interface ButtonsProps {
  title?: string;
  onEdit: () => void;
  onDelete: () => void;
}

function BeneficiaryButtons({ title = '', onEdit, onDelete }: ButtonsProps) {
  const deleteWord = useAccessibilityLabel('remove');
  // A word longer than "Edit" gets a wider button.
  const minWidth = widthPercent(title.length > 5 ? 31 : 25);
  return (
    <View style={styles.buttons}>
      <TouchableWrapper
        onPress={onDelete}
        aria-label={deleteWord}
        style={styles.pill}
        testID="btn_delete_beneficiary"
      >
        <Icon
          type={Icon.Types.Feather}
          name="trash-2"
          size={18}
          color={theme.PRIMARY_COLOR}
          testID="icon_delete_beneficiary"
        />
      </TouchableWrapper>
      <TouchableWrapper
        onPress={onEdit}
        style={[styles.pill, { minWidth }]}
        testID="btn_edit_beneficiary"
      >
        <Icon
          type={Icon.Types.MaterialCommunityIcons}
          name="pencil-outline"
          size={20}
          color={theme.PRIMARY_COLOR}
          testID="icon_edit_beneficiary"
        />
        <Text style={styles.pillText}>{title}</Text>
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { alignItems: 'flex-start', gap: widthPercent(1.5) },
  heading: typography('SourceSansProSemiBold', 4.2, color._171717),
  line: typography('SourceSansProRegular', [4, 5.6], color._565E66),
  link: { marginTop: widthPercent(1) },
  buttons: { flexDirection: 'row', gap: widthPercent(2), marginTop: widthPercent(1) },
  pill: {
    minHeight: 44,
    minWidth: 56,
    ...centeredRow,
    justifyContent: 'center',
    gap: widthPercent(1.5),
    paddingHorizontal: widthPercent(3),
    ...thinBorder(theme.PRIMARY_COLOR),
    borderRadius: 22,
  },
  pillText: typography('SourceSansProSemiBold', 4, theme.PRIMARY_COLOR),
});
