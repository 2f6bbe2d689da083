import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { type ReplayProps, replayClass } from '#/utils/replay-class';
import { centeredRow, fill, surface, widthPercent } from '#/utils/viewport';

export interface ButtonCardProps extends ReplayProps {
  selected?: boolean;
  onPress?: () => void;
  /** Shows an edit link instead of `title`. */
  isEdit?: boolean;
  onPressEdit?: () => void;
  /** Label at the end of the card. */
  title?: string;
  translate?: Pick<TranslationResult['Translate'], 'All_Rewards_Address_Card_Edit'>;
  /** Renders the card with a shadow. */
  withCard?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One option of a choice, with any content. */
export function ButtonCard({
  selected = false,
  onPress,
  isEdit = false,
  onPressEdit,
  title,
  translate,
  withCard = true,
  style,
  containerStyle,
  fsClass,
  children,
}: ButtonCardProps) {
  return (
    <View
      {...replayClass(fsClass)}
      testID="vw_button_card_main_container"
      style={[styles.frame, selected && styles.selected, withCard && styles.shadow, style]}
    >
      <TouchableWrapper
        onPress={() => onPress?.()}
        aria-pressed={selected}
        activeOpacity={0.5}
        style={styles.entry}
      >
        <View testID="vw_button_card_child_container" style={[fill, containerStyle]}>
          {children}
        </View>
        {!isEdit && !!title && (
          <View testID="edit_phone_numbe_button_card" style={styles.mark}>
            <Text style={styles.markText}>{title}</Text>
          </View>
        )}
      </TouchableWrapper>
      {isEdit && (
        <SecondaryLinkButton
          title={translate?.All_Rewards_Address_Card_Edit}
          onPress={() => onPressEdit?.()}
          style={styles.edit}
          testID="edit_address_button"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', ...surface(color._WHITE, 3, COLOR.SNOW_WHITE) },
  selected: { borderColor: color._0073DA },
  shadow: { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)' },
  entry: { flex: 1, ...centeredRow, gap: widthPercent(2), minHeight: 48, padding: widthPercent(4) },
  mark: {
    maxWidth: '50%',
    paddingVertical: widthPercent(1),
    paddingHorizontal: widthPercent(2),
    ...surface(COLOR.PORCELAIN, 1),
  },
  markText: typography('NotoSansRegular', 'xSmall', COLOR.SECONDARY_TEXT),
  edit: { paddingHorizontal: widthPercent(4) },
});
