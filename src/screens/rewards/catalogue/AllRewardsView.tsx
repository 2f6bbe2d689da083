import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionHeader } from '#/components/display/SectionHeader';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { Loader } from '#/components/feedback/Loader';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { CountAndFilter } from '#/components/filters/CountAndFilter';
import { ListFilterSheet } from '#/components/filters/ListFilterSheet';
import { CreditBlockErrorCard } from '#/components/help/CreditBlockErrorCard';
import { FlatList } from '#/components/lists/FlatList';
import { RewardCard } from '#/components/loyalty/RewardCard';
import { COLOR } from '#/components/theme/colors';
import { ICON } from '#/components/theme/ui-constants';
import { AppImagesId } from '#/constants';
import { stopNavigationTimer } from '#/hooks/app/monitoring';
import { useAppImage } from '#/hooks/app/use-app-image';
import { views } from '#/hooks/navigation/routes';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { useAllRewards } from '#/hooks/rewards/use-all-rewards';
import { useTopUpPaymentConfig } from '#/hooks/rewards/use-top-up-payment-config';
import { useTabBarHeight } from '#/hooks/ui/use-tab-bar-space';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import { widthPercent } from '#/utils/viewport';
import { lowTitle } from '../low-title';
import { StoreRewardBag } from '../StoreRewardBag';
import { useAllRewardsFilter } from './use-all-rewards-filter';

/** All rewards that the store can get for its points. */
export function AllRewardsView() {
  const storeId = useAppSelector(selectStoreId);
  // The key resets the filters when the user switches stores.
  return <Catalogue key={storeId} />;
}

type Rewards = ReturnType<typeof useAllRewards>;
type Filter = ReturnType<typeof useAllRewardsFilter>;

/** Clears the filters when another screen sends the user to all rewards. */
function useResetOnRequest(reset: () => void): void {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { resetToDefault } = useScreenParams<'AllRewards'>();
  const handleRequest = useEffectEvent(() => {
    navigation.setParams({ resetToDefault: undefined });
    reset();
  });
  useEffect(() => {
    if (resetToDefault) handleRequest();
  }, [resetToDefault]);
}

function Catalogue() {
  const filter = useAllRewardsFilter();
  const rewards = useAllRewards(filter.request);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) stopNavigationTimer(views.rewards);
  }, [isFocused]);
  useResetOnRequest(() => {
    if (!rewards.isLoading) void filter.resetAndReloadData();
  });

  const { AllRewardsTranslation: texts, Translate } = rewards;
  return (
    <View style={styles.screen}>
      {isFocused && (
        <StoreRewardBag
          visible={rewards.visibleBottomSheet}
          onClose={rewards.handleBottomSheetToggle}
          onBrowse={rewards.handleBottomSheetToggle}
        />
      )}
      <SectionHeader
        headerText={texts.All_Rewards_Header}
        subHeaderText={texts.All_Rewards_Sub_Header}
        {...lowTitle}
      />
      {rewards.isStatusBlocked && (
        <CreditBlockErrorCard
          iconType={CreditBlockErrorCard.Types.Feather}
          iconName={ICON.NAME.ALERT_OCTAGON}
          title={texts.All_Rewards_Credit_Status_Description}
          buttonTitle={texts.All_Rewards_Store_Label}
          onPress={() => rewards.RedirectToView(views.myStores)}
          style={styles.blocked}
          testID="rewards-status-blocked"
        />
      )}
      <View style={styles.screen}>
        <RewardGrid rewards={rewards} filter={filter} />
        <Loader loading={rewards.isLoading || filter.isLoading} withModal={false} />
      </View>
      <ListFilterSheet
        filters={filter}
        title={texts.All_Rewards_Filter}
        clearButtonTitle={Translate.YourRewardsView_clear_filter}
        testID="all_rewards_filter_modal"
      />
    </View>
  );
}

interface PartProps {
  rewards: Rewards;
  filter: Filter;
}

function RewardGrid({ rewards, filter }: PartProps) {
  const tabBarHeight = useTabBarHeight();
  // If this is on, the store can also order rewards for more points than it has.
  const isTopUpEnabled = useTopUpPaymentConfig().enabled === true;
  const { currentLanguageCode, remainingPoints, rewardsList } = rewards;
  if (rewards.hasFailed && !filter.isLoading) return <LoadFailure onRetry={filter.reload} />;
  if (rewards.isLoading) return null;
  if (rewardsList.length === 0) return <NoRewards rewards={rewards} filter={filter} />;
  return (
    <FlatList
      data={rewardsList}
      extraData={`${currentLanguageCode} ${remainingPoints}`}
      numColumns={2}
      keyExtractor={({ id }) => String(id)}
      bounces={false}
      contentContainerStyle={{
        paddingHorizontal: gap / 2,
        paddingBottom: tabBarHeight + gap,
      }}
      ListHeaderComponent={<Head rewards={rewards} filter={filter} />}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          <RewardCard
            reward={item}
            testID={item.id}
            currentLanguageCode={currentLanguageCode}
            translation={rewards.AllRewardsTranslation}
            redirectToView={isTopUpEnabled ? undefined : rewards.RedirectToView}
            redirectToViewHandler={() =>
              rewards.RedirectToView(views.rewardProof, { reward: item })
            }
            pointFormat={rewards.pointFormat}
            remainingPoints={remainingPoints}
            isZatcaEnabled={rewards.isZatcaEnabled}
            loyaltyPoints={rewards.loyaltyPoints}
            engagementPoints={rewards.engagementPoints}
            containerStyle={styles.card}
          />
        </View>
      )}
      testID="vw_flatlist_all_rewards"
    />
  );
}

function NoRewards({ rewards, filter }: PartProps) {
  const { getAppImagesById } = useAppImage();
  const { Translate } = rewards;
  return (
    <View style={[styles.screen, styles.empty]} testID="arv_emptyResult">
      <Head rewards={rewards} filter={filter} />
      <EmptyResult
        imageSource={getAppImagesById(AppImagesId.EmptySearchImageV3)}
        noResultTitle={Translate.Search_No_Result_Text}
        noResultSubTitle={Translate.Search_No_Result_Subtext}
        imageContainerStyle={styles.emptyPicture}
      />
    </View>
  );
}

function Head({ rewards, filter }: PartProps) {
  const { AllRewardsTranslation: texts, rewardCount, rewardsList } = rewards;
  const { badgeCount, isNewDesignEnabled } = filter;
  return (
    <CountAndFilter
      count={rewardCount}
      resultText={
        rewardCount > 1 ? texts.All_Rewards_Header_Count : texts.All_Rewards_Header_Count_2
      }
      style={styles.head}
      testID="header_fltlst_all_rewards"
      filterTestID="reward-view_filter_type"
      title={texts.All_Rewards_Filter}
      badgeCount={badgeCount}
      selected={badgeCount > 0}
      disabled={badgeCount === 0 && isNewDesignEnabled && rewardsList.length === 0}
      onShowFilterContainer={filter.onShowFilterModal}
    />
  );
}

const gap = widthPercent(4);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  blocked: { marginHorizontal: gap },
  head: { paddingHorizontal: gap / 2 },
  cell: { flex: 1, padding: gap / 2 },
  card: { flex: 1 },
  empty: { paddingHorizontal: gap / 2 },
  emptyPicture: { marginTop: widthPercent(8), marginBottom: widthPercent(6) },
});
