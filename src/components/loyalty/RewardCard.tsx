import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { Tag } from '#/components/new-design/Tag';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { TAG_TYPE } from '#/components/theme/ui-constants';
import { AppImagesId, RewardsType } from '#/constants';
import { getRedeemablePointsForReward, type RewardItem } from '#/domain/pricing/rewards';
import { useAppImage } from '#/hooks/app/use-app-image';
import { views } from '#/hooks/navigation/routes';
import type { OpenScreen } from '#/hooks/navigation/screen-params';
import type { TranslationResult } from '#/i18n/translation';
import { getLanguageWithFallback } from '#/utils/languages';
import { getThumbnailImageFromArray } from '#/utils/lists';
import { square, surface, thinBorder, widthPercent } from '#/utils/viewport';

interface RewardCardProps {
  reward: RewardItem;
  testID: string | number;
  currentLanguageCode: string;
  containerStyle?: StyleProp<ViewStyle>;
  translation: TranslationResult['AllRewardsTranslation'];
  /** Opens the reward's detail screen. */
  redirectToView?: OpenScreen;
  /** Called instead of opening the reward's detail screen. */
  redirectToViewHandler?: () => void;
  pointFormat: (points?: number) => string;
  /** The store's points minus those of the rewards in the bag. */
  remainingPoints: number;
  /** True if the store has two balances: `loyaltyPoints` and `engagementPoints`. */
  isZatcaEnabled?: boolean;
  loyaltyPoints?: number;
  engagementPoints?: number;
}

type TagLook = { box: ViewStyle; text: TextStyle };

const tagLooks = {
  affordable: StyleSheet.create<TagLook>({
    box: { backgroundColor: COLOR.GREEN_SHADE },
    text: { color: COLOR.PRIMARY_TEXT },
  }),
  tooDear: StyleSheet.create<TagLook>({
    box: { ...thinBorder(COLOR.BLACK_CORAL), backgroundColor: COLOR.WHITE },
    text: { color: COLOR.PRIMARY_TEXT },
  }),
  outOfStock: StyleSheet.create<TagLook>({
    box: { backgroundColor: color._E6E8EA },
    // The default grey of texts is illegible on this tag.
    text: { color: color._565E66 },
  }),
} as const;

/** A reward in a list; its tag says whether the store can order it. */
export function RewardCard({
  reward,
  testID,
  currentLanguageCode,
  containerStyle,
  translation,
  redirectToView,
  redirectToViewHandler,
  pointFormat,
  remainingPoints,
  isZatcaEnabled = false,
  loyaltyPoints,
  engagementPoints,
}: RewardCardProps) {
  const { getAppImagesById } = useAppImage();
  const { inStock = false, points = 0, thumbnailImage } = reward;
  const redeemablePoints = getRedeemablePointsForReward({
    isZatcaEnabled,
    reward,
    remainingPoints,
    loyaltyPoints,
    engagementPoints,
  });
  const stockedLook = points <= redeemablePoints ? tagLooks.affordable : tagLooks.tooDear;
  const look = inStock ? stockedLook : tagLooks.outOfStock;
  const open = () => {
    if (redirectToView) redirectToView(views.rewardDetailView, { reward });
    else redirectToViewHandler?.();
  };
  return (
    <TouchableWrapper
      onPress={open}
      style={[styles.card, containerStyle]}
      testID={`reward_card_${testID}`}
    >
      <FastImage
        imagePath={
          getThumbnailImageFromArray(thumbnailImage) ||
          getAppImagesById(AppImagesId.DefaultRewardImage)
        }
        outStock={!inStock}
        imageWrapperStyle={styles.picture}
        testID={`reward_card_${testID}`}
      />
      {reward.rewardType.toLowerCase() === RewardsType.PreOrderVoucher && (
        <Text style={styles.preOrder} testID={`txt_reward_card_preorder_${testID}`}>
          {translation.All_Rewards_Preorder}
        </Text>
      )}
      <Text numberOfLines={2} style={styles.title} testID={`txt_reward_card_title_${testID}`}>
        {getLanguageWithFallback(reward.title, currentLanguageCode)}
      </Text>
      <Tag
        type={TAG_TYPE.FILLED}
        text={
          inStock
            ? `${pointFormat(points)} ${translation.All_Rewards_Card_Points}`
            : translation.All_Rewards_Out_of_Stock
        }
        containerStyle={[styles.tag, look.box]}
        textStyle={[styles.tagText, look.text]}
        testID={`tag_reward_card_${testID}`}
      />
    </TouchableWrapper>
  );
}

const side = widthPercent(32);

const styles = StyleSheet.create({
  card: {
    gap: widthPercent(1.5),
    padding: widthPercent(3),
    ...surface(COLOR.WHITE, 3, COLOR.MIST_GRAY),
  },
  picture: { alignSelf: 'center', ...square(side), maxWidth: '100%' },
  preOrder: typography('NotoSansRegular', 'xSmall', COLOR.SECONDARY_TEXT),
  title: typography('NotoSansBold', 'small', COLOR.PRIMARY_TEXT),
  // Aligns the tags of a row, regardless of the length of the titles.
  tag: { marginTop: 'auto' },
  tagText: typography('NotoSansSemiBold', 3),
});
