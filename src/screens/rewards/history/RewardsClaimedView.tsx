import { StyleSheet, View } from 'react-native';
import { CountDisplayCard } from '#/components/common/CountDisplayCard';
import { EmptyResult } from '#/components/common/EmptyResult';
import { PagingFlatList } from '#/components/common/PagingFlatList';
import { SectionHeader } from '#/components/common/SectionHeader';
import { FilterSelector } from '#/components/filters/FilterSelector';
import { Header } from '#/components/header/Header';
import { Loader } from '#/components/kit/Loader';
import { SafeView } from '#/components/kit/SafeView';
import { Text } from '#/components/kit/Text';
import { COLOR } from '#/components/kit/theme/colors';
import { NotoSansSemiBold } from '#/components/kit/theme/fonts';
import { WavyBorder } from '#/components/kit/WavyBorder';
import { newBreakdownbatchSize } from '#/constants';
import type { ClaimedReward } from '#/hooks/rewards/claimed-reward';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { FailedHistory } from '#/screens/orders/NoOrderResults';
import { widthPercent } from '#/utils/frame';
import { ClaimedRewardCard } from './ClaimedRewardCard';
import { RewardsDrawer } from './RewardsDrawer';
import { RewardsFilterSheet } from './RewardsFilterSheet';
import { type RewardsHistory, useYourRewardsView } from './use-your-rewards-view';

interface Day {
  date: string;
  rewards: ClaimedReward[];
}

/** The rewards of one day stand together, where the first of them stands. */
export function restructureByDate(history: readonly ClaimedReward[]): Day[] {
  const days = new Map<string, ClaimedReward[]>();
  for (const reward of history) {
    const rewards = days.get(reward.displayOrderDate) ?? [];
    rewards.push(reward);
    days.set(reward.displayOrderDate, rewards);
  }
  return [...days].map(([date, rewards]) => ({ date, rewards }));
}

/** What the store has had for its points, in the new design. */
export function RewardsClaimedView() {
  const { Translate } = useTranslate();
  const history = useYourRewardsView({ limit: newBreakdownbatchSize, setNewRequestCheck: true });
  const { pointFormat, toggleRewardsDrawer } = history;
  return (
    <SafeView style={styles.screen}>
      <Header
        isLeftContainer
        isTextContainer
        isRightContainer
        headerText={Translate.rewards_claimed_title}
      />
      <SectionHeader
        headerText={Translate.rewards_claimed_title}
        subHeaderText={Translate.rewards_claimed_subTitle}
      />
      <View style={styles.page}>
        <PagingFlatList
          data={restructureByDate(history.rewardsHistory)}
          extraData={Translate}
          keyExtractor={({ date }) => date}
          bounces={false}
          showsVerticalScrollIndicator={false}
          onEndReached={() => void history.loadMoreRewardsHistory()}
          onEndReachedThreshold={0.5}
          ListHeaderComponent={<KeyHeader history={history} />}
          renderItem={({ item: { date, rewards } }) => (
            <View testID={`rewards_claimed_date_${date}`}>
              <Text role="heading" style={styles.date}>
                {date}
              </Text>
              {rewards.map((reward) => (
                <ClaimedRewardCard
                  key={reward.id}
                  item={reward}
                  pointFormat={pointFormat}
                  toggleRewardsDrawer={toggleRewardsDrawer}
                />
              ))}
            </View>
          )}
          ListEmptyComponent={<NoRewards history={history} />}
          isLoadingMore={history.loadMoreLoading}
          contentContainerStyle={styles.list}
          testID="rvc_flatlist"
        />
        <Loader loading={history.isLoading} withModal={false} />
      </View>
      <RewardsDrawer
        visible={history.showRewardDrawer}
        selectedReward={history.selectedReward}
        onClose={() => toggleRewardsDrawer()}
      />
      <RewardsFilterSheet history={history} />
    </SafeView>
  );
}

function KeyHeader({ history }: { history: RewardsHistory }) {
  const { Translate } = useTranslate();
  const { badgeCount, rewardsHistory, rewardsHistoryTotalCount } = history;
  const count = badgeCount > 0 ? rewardsHistory.length : rewardsHistoryTotalCount;
  return (
    <>
      <View style={styles.head}>
        <CountDisplayCard
          count={count}
          resultText={
            count > 1
              ? Translate.rewards_claimed_rewards_count
              : Translate.reward_claimed_rewards_count
          }
          containerStyle={styles.count}
          testID="header_fltlst_all_rewards"
        />
        <FilterSelector
          title={Translate.rewards_claimed_filterText}
          badgeCount={badgeCount}
          selected={badgeCount > 0}
          disabled={badgeCount === 0 && count === 0}
          onShowFilterContainer={history.onShowFilterModal}
        />
      </View>
      <WavyBorder style={styles.divider} />
    </>
  );
}

function NoRewards({ history }: { history: RewardsHistory }) {
  const { Translate } = useTranslate();
  if (history.isLoading || history.loadMoreLoading) return null;
  if (history.hasFailed) return <FailedHistory onRetry={history.getRewardsHistory} />;
  const isFiltered = history.badgeCount > 0;
  return (
    <EmptyResult
      imagePath={appImages.EmptySearchGlass}
      imageContainerStyle={styles.picture}
      noResultTitle={
        isFiltered ? Translate.No_Results_After_Filter_Title : Translate.Empty_Rewards_Claimed_Title
      }
      noResultSubTitle={
        isFiltered
          ? Translate.No_Results_After_Filter_Subtitle
          : Translate.Empty_Rewards_Claimed_SubTitle
      }
      showButton={!isFiltered}
      buttonTitle={Translate.Empty_Reward_Bag_BtnTitle}
      onButtonClick={history.redirectToRewardsCatalogue}
    />
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR.WHITE },
  page: { flex: 1 },
  list: { paddingHorizontal: widthPercent(4), paddingBottom: widthPercent(10) },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: widthPercent(3),
    paddingVertical: widthPercent(3),
  },
  count: { flexShrink: 1 },
  divider: { marginTop: 0, marginLeft: 0 },
  date: {
    paddingVertical: widthPercent(3),
    fontFamily: NotoSansSemiBold,
    fontSize: widthPercent(3.8),
    lineHeight: widthPercent(5.6),
    color: COLOR.SECONDARY_TEXT,
  },
  picture: { marginTop: widthPercent(8), marginBottom: widthPercent(6) },
});
