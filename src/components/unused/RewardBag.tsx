import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { SourceSansProBold, SourceSansProRegular } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { appImages } from '#/resources/icons/app-images';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';

interface RewardBagProps {
  totalProductCount?: number;
  translate: TranslationResult['Translate'];
  /** The store is in the loyalty club. */
  ClubLoyalty_Program?: boolean;
  onBagPress: () => void;
  resetContainer?: StyleProp<ViewStyle>;
  /** Style of the count. */
  propTextStyle?: StyleProp<TextStyle>;
}

/** The bag of rewards with the number of its items. */
export function RewardBag({
  totalProductCount = 0,
  translate,
  ClubLoyalty_Program = false,
  onBagPress,
  resetContainer,
  propTextStyle,
}: RewardBagProps) {
  const Bag = ClubLoyalty_Program ? appImages.ClubBagIcon : appImages.RewardBagIcon;
  const unit =
    totalProductCount === 1 ? translate.Product_label : translate.Discover_products_header_label;
  const emptyNotice = ClubLoyalty_Program
    ? translate.Rewards_Club_Loyalty_No_Rewards
    : translate.No_products_label;
  const isEmpty = totalProductCount < 1;
  return (
    <TouchableWrapper
      onPress={() => onBagPress()}
      style={[styles.chip, resetContainer]}
      testID="btn_reward_bag"
    >
      <Bag
        width={widthPercent(6)}
        height={widthPercent(6)}
        color={ClubLoyalty_Program ? color._6C767F : theme.PRIMARY_COLOR}
      />
      <Text style={[styles.text, isEmpty ? styles.empty : [styles.count, propTextStyle]]}>
        {isEmpty ? emptyNotice : `${totalProductCount} ${unit}`}
      </Text>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...centeredRow,
    alignSelf: 'flex-end',
    gap: widthPercent(2),
    minHeight: 44,
    paddingHorizontal: widthPercent(3),
    ...surface(color._WHITE, 4),
  },
  text: { flexShrink: 1, fontSize: widthPercent(3.5), lineHeight: widthPercent(5) },
  count: { fontFamily: SourceSansProBold, color: theme.PRIMARY_TEXT_COLOR },
  empty: { fontFamily: SourceSansProRegular, color: color._6C767F },
});
