import { StyleSheet, View } from 'react-native';
import { CloseButton } from '#/components/buttons/CloseButton';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { getDisplayText } from '#/components/filters/display-text';
import { AddToBasketButton } from '#/components/loyalty/AddToBasketButton';
import { Tag } from '#/components/new-design/Tag';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { TAG_TYPE } from '#/components/theme/ui-constants';
import { AppImagesId, RewardsType } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import type { BagReward } from '#/hooks/rewards/use-common-reward';
import { useRewardCart } from '#/hooks/rewards/use-reward-cart';
import { useTranslate } from '#/i18n/use-translate';
import { getThumbnailImageFromArray } from '#/utils/lists';
import { centeredRow, square, surface, widthPercent } from '#/utils/viewport';

interface RewardCouponItemProps {
  cartReward: BagReward;
  currentLanguageCode: string;
  testID: string | number;
  pointFormat: (points?: number) => string;
  /** The word for points, behind the price of one reward. */
  pointsText: string;
  /** True if this is the only reward in the bag. */
  isLastItem?: boolean;
}

/** One reward in the bag of `RewardBag`, with its quantity and a delete button. */
export function RewardCouponItem({
  cartReward,
  currentLanguageCode,
  testID,
  pointFormat,
  pointsText,
  isLastItem = false,
}: RewardCouponItemProps) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { handleDeleteItem, handleEmptyCart } = useRewardCart();
  const { id, points, rewardType = '', thumbnailImage, totalPointDisplay } = cartReward;
  const kind = rewardType.toLowerCase();
  return (
    <View style={styles.card} testID={`reward_coupon_${testID}`}>
      <FastImage
        imagePath={
          getThumbnailImageFromArray(thumbnailImage) ||
          getAppImagesById(AppImagesId.DefaultRewardImage)
        }
        imageWrapperStyle={styles.picture}
        testID={`reward_coupon_${testID}`}
      />
      <View style={styles.content}>
        <View style={styles.row}>
          <Text numberOfLines={2} style={styles.title}>
            {getDisplayText(cartReward.title, currentLanguageCode)}
          </Text>
          <CloseButton
            onPress={() => (isLastItem ? handleEmptyCart() : handleDeleteItem({ id }))}
            size={widthPercent(5)}
            color={COLOR.SECONDARY_TEXT}
            isRemoval
            testID={`btn_reward_coupon_remove_${testID}`}
          />
        </View>
        <View style={styles.row}>
          <Text style={styles.price}>{`${pointFormat(points)} ${pointsText}`}</Text>
          <Text style={styles.total} testID={`txt_reward_coupon_total_${testID}`}>
            {totalPointDisplay}
          </Text>
        </View>
        <View style={styles.row}>
          <View style={styles.tag}>
            {kind === RewardsType.PreOrderVoucher && (
              <Tag type={TAG_TYPE.OUTLINED} text={Translate.All_Rewards_Preorder} />
            )}
          </View>
          <AddToBasketButton
            id={id}
            item={cartReward}
            isInputEditable={false}
            disableAdd={cartReward.disableAdd}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: widthPercent(3),
    padding: widthPercent(3),
    ...surface(COLOR.WHITE, 3, COLOR.LIGHT_GRAY),
  },
  picture: square(widthPercent(16)),
  content: { flex: 1, gap: widthPercent(2) },
  row: { ...centeredRow, gap: widthPercent(2) },
  title: {
    flex: 1,
    alignSelf: 'flex-start',
    ...typography('NotoSansBold', [3.8, 5.2], COLOR.PRIMARY_TEXT),
  },
  price: { flex: 1, ...typography('NotoSansRegular', [3.2, 4.8], COLOR.SECONDARY_TEXT) },
  total: typography('NotoSansSemiBold', [3.8, 5.2], COLOR.PRIMARY_TEXT),
  tag: { flex: 1 },
});
