import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/buttons/Button';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScrollView } from '#/components/layout/ScrollView';
import { Carousel } from '#/components/lists/carousel/Carousel';
import { ProductSummary } from '#/components/products/ProductSummary';
import { COLOR } from '#/components/theme/colors';
import { NotoSansSemiBold, typography } from '#/components/theme/fonts';
import { AdditionalDetails, AppImagesId, RewardView } from '#/constants';
import type { RewardItem } from '#/domain/pricing/rewards';
import { formatDay } from '#/hooks/app/format-day';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { getLanguageWithFallback } from '#/utils/languages';
import { widthPercent } from '#/utils/viewport';
import { RedemptionBlock } from './RedemptionBlock';
import { useRewardNavigation, type useRewardPage } from './use-reward-page';

interface RewardPageProps {
  reward: RewardItem;
  page: Pick<
    ReturnType<typeof useRewardPage>,
    'currentLanguageCode' | 'redemption' | 'pointFormat' | 'toggleBag' | 'Translate'
  >;
  /** Warnings why the reward can't be ordered. */
  notices?: ReactNode;
  isAddDisabled?: boolean;
  onAdd: () => void;
  /** The bag, and other pop-ups. */
  children?: ReactNode;
}

export function RewardPage({
  reward,
  page,
  notices,
  isAddDisabled = false,
  onAdd,
  children,
}: RewardPageProps) {
  const { translateTo, AllRewardsTranslation } = useTranslate();
  const tabBarSpace = useTabBarSpace();
  const { currentLanguageCode: language, pointFormat, toggleBag, Translate } = page;
  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.screen}>
      <ScreenHeader
        isShopButton
        handleShopButton={toggleBag}
        headerText={translateTo(RewardView.details_header_text)}
        testID="reward_header"
      />
      <ScrollView contentContainerStyle={styles.content} testID="scroll_reward">
        <Pictures reward={reward} />
        <View style={styles.texts}>
          <Text role="heading" style={styles.title} testID="txt_reward_title">
            {getLanguageWithFallback(reward.title, language)}
          </Text>
          <Text style={styles.points} testID="txt_reward_points">
            {reward.topUpAmount
              ? reward.pointsDisplay
              : `${pointFormat(reward.points)} ${AllRewardsTranslation.All_Rewards_Card_Points}`}
          </Text>
          {!reward.inStock && (
            <Text style={styles.soldOut}>{AllRewardsTranslation.All_Rewards_Out_of_Stock}</Text>
          )}
          {reward.isDepositProduct && (
            <Text style={styles.text}>{Translate.Rewards_Catalogue_deposit_info_text}</Text>
          )}
          {notices}
          <Descriptions reward={reward} language={language} />
          <MoreDetails reward={reward} language={language} />
        </View>
      </ScrollView>
      <View style={[styles.order, { marginBottom: tabBarSpace }]}>
        <Button
          title={translateTo(RewardView.add_to_bag)}
          disabled={isAddDisabled}
          onPress={onAdd}
          textStyle={{ fontFamily: NotoSansSemiBold }}
          testID="btn_reward_add_to_bag"
        />
      </View>
      <RedemptionBlock {...page.redemption} />
      {children}
    </SafeAreaView>
  );
}

/** Shown after a reload in the browser, since the screen then has no parameters. */
export function NoReward() {
  const { Translate, translateTo } = useTranslate();
  const { onBackToRewardsCatalogue } = useRewardNavigation();
  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.screen}>
      <ScreenHeader
        headerText={translateTo(RewardView.details_header_text)}
        testID="reward_header"
      />
      <EmptyResult
        noResultTitle={Translate.Search_No_Result_Text}
        showButton
        buttonTitle={Translate.Empty_Reward_Bag_BtnTitle}
        onButtonClick={onBackToRewardsCatalogue}
      />
    </SafeAreaView>
  );
}

function Pictures({ reward }: { reward: RewardItem }) {
  const { getAppImagesById } = useAppImage();
  const { additionalImages = [], thumbnailImage = '' } = reward;
  const addresses = [...new Set([thumbnailImage, additionalImages].flat())].filter(Boolean);
  return (
    <Carousel
      type={Carousel.Types.CAROUSEL_TYPE}
      data={addresses.length > 0 ? addresses : ['']}
      isPagination={addresses.length > 1}
      inactiveDotOpacity={0.6}
      carouselItem={({ item, index }) => (
        <FastImage
          imagePath={item || getAppImagesById(AppImagesId.DefaultRewardImage)}
          outStock={!reward.inStock}
          imageWrapperStyle={styles.picture}
          testID={`reward_${index}`}
        />
      )}
    />
  );
}

interface TextProps {
  reward: RewardItem;
  language: string;
}

function Descriptions({ reward, language }: TextProps) {
  const short = getLanguageWithFallback(reward.shortDescription, language);
  const long = getLanguageWithFallback(reward.longDescription, language);
  return (
    <>
      {Boolean(short) && (
        <Text isHtml style={styles.text}>
          {short}
        </Text>
      )}
      {Boolean(long) && long !== short && (
        <Text isHtml style={styles.text}>
          {long}
        </Text>
      )}
    </>
  );
}

const labels: Partial<Record<string, string>> = AdditionalDetails;

function MoreDetails({ reward: { details, expirationDate }, language }: TextProps) {
  const { translateTo } = useTranslate();
  const known = Object.entries(details ?? {}).map(([key, text]) => [
    key,
    getLanguageWithFallback(text, language) ?? '',
  ]);
  const lastDay = formatDay(expirationDate);
  const rows = [...known, ['expirationDate', lastDay]].filter(([, text]) => text);
  if (rows.length === 0) return null;
  return (
    <View testID="vw_reward_additional_details">
      <Text role="heading" style={styles.heading}>
        {translateTo(RewardView.additional_details)}
      </Text>
      {rows.map(([key = '', text]) => (
        <ProductSummary
          key={key}
          title={labels[key] ? translateTo(labels[key]) : key}
          value={text}
          hideColon
          rowContainerStyle={styles.row}
          valueContainerStyle={styles.value}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { paddingTop: widthPercent(4), paddingBottom: widthPercent(6) },
  picture: { alignSelf: 'center', width: widthPercent(70), height: widthPercent(60) },
  texts: { gap: widthPercent(3), padding: widthPercent(4) },
  title: typography('NotoSansBold', 'h4', COLOR.PRIMARY_TEXT),
  points: typography('NotoSansSemiBold', [4.5, 6], COLOR.PRIMARY_BLUE),
  soldOut: typography('NotoSansSemiBold', [3.8, 5.2], COLOR.ERROR),
  text: typography('NotoSansRegular', [3.8, 5.8], COLOR.SECONDARY_TEXT),
  heading: typography('NotoSansBold', [4, 6], COLOR.PRIMARY_TEXT),
  row: { justifyContent: 'space-between' },
  value: { flexShrink: 1, fontSize: widthPercent(4) },
  order: {
    padding: widthPercent(4),
    borderTopWidth: 1,
    borderTopColor: COLOR.MIST_GRAY,
    backgroundColor: COLOR.WHITE,
  },
});
