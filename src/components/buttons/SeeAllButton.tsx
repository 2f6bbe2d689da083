import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { ButtonIconName } from '#/components/theme/ui-constants';
import { Button } from '#/design-system/components/Button';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';

interface SeeAllButtonProps {
  /** True while the list below shows all of its entries. */
  showAll?: boolean;
  setShowAll?: (showAll: boolean) => void;
  /** Opens a separate page instead of expanding the list. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Expands and collapses a short list. */
export function SeeAllButton({
  showAll = false,
  setShowAll,
  onPress,
  style,
  testID,
}: SeeAllButtonProps) {
  const { Translate } = useTranslate();
  return (
    <View testID={testID} style={[styles.container, style]}>
      <Button
        variant="tertiary"
        size="small"
        text={showAll ? Translate.Opportunities_hide_btn_title : Translate.HomeView_seeAll}
        leadingIcon={false}
        trailingIcon={
          showAll ? ButtonIconName.ArrowDropUpMobile : ButtonIconName.ArrowDropDownMobile
        }
        onPress={() => (onPress ? onPress() : setShowAll?.(!showAll))}
        aria-expanded={onPress ? undefined : showAll}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  button: {
    minHeight: 40,
    paddingHorizontal: widthPercent(2),
    borderRadius: 160,
    backgroundColor: COLOR.WHITE,
  },
});
