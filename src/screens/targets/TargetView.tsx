import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyResult } from '#/components/common/EmptyResult';
import { LoadFailure } from '#/components/common/LoadFailure';
import { SectionHeader } from '#/components/common/SectionHeader';
import { CardView } from '#/components/kit/CardView';
import { Icon } from '#/components/kit/Icon';
import { Spinner } from '#/components/kit/Spinner';
import { Text } from '#/components/kit/Text';
import { TouchableWrapper } from '#/components/kit/Touchable';
import { COLOR } from '#/components/kit/theme/colors';
import { NotoSansSemiBold } from '#/components/kit/theme/fonts';
import { TargetOcelis } from '#/components/loyalty/TargetOcelis';
import { AppImagesId } from '#/constants';
import { stopNavigationTimer } from '#/hooks/app/monitoring';
import { useAppImage } from '#/hooks/app/use-app-image';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { NBATaskList } from '#/screens/home/NBATaskList';
import { widthPercent } from '#/utils/frame';
import { BoostYourOrders } from './BoostYourOrders';
import { ImproveYourStore } from './ImproveYourStore';
import { OpportunitiesView } from './OpportunitiesView';
import { OpportunitySection } from './OpportunitySection';
import { useLoadAllTargets, useNextActions, useOpportunities } from './use-opportunities';

/** All that earns points for the store, besides activities. */
export function TargetView() {
  const { Translate } = useTranslate();
  const isFocused = useIsFocused();
  const opportunities = useOpportunities();
  const { hasTargets, targetsLoading, haveTargetsFailed, reloadTargets } = useLoadAllTargets();
  useNextActions();
  useEffect(() => {
    if (isFocused) stopNavigationTimer(views.OpportunitiesView);
  }, [isFocused]);
  const hasContent = opportunities.hasOpportunities || hasTargets;
  const isLoading =
    opportunities.loading || targetsLoading || (!hasContent && opportunities.isUnknown);
  const { haveOpportunitiesFailed, reloadOpportunities } = opportunities;
  const hasFailed = haveTargetsFailed || haveOpportunitiesFailed;
  const reload = () => {
    if (haveTargetsFailed) void reloadTargets();
    if (haveOpportunitiesFailed) void reloadOpportunities();
  };
  return (
    <OpportunitiesView>
      <SectionHeader
        headerText={Translate.RewardView_tab_target_tab}
        subHeaderText={Translate.Opportunities_to_earn_page_subtitle}
      />
      <Spinner loading={isLoading} style={styles.loader} />
      {!isLoading && hasFailed && <LoadFailure onRetry={reload} />}
      {!isLoading && hasContent && <Content {...opportunities} />}
      {!isLoading && !hasFailed && !hasContent && <NoOpportunities />}
    </OpportunitiesView>
  );
}

function NoOpportunities() {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { RedirectToView } = useNavigate();
  return (
    <EmptyResult
      imageSource={getAppImagesById(AppImagesId.EmptyOrdersImage)}
      noResultTitle={Translate.Opportunities_empty_state_title}
      noResultSubTitle={Translate.Opportunities_empty_state_description}
      showButton
      buttonTitle={Translate.Home_label}
      onButtonClick={() => RedirectToView(views.home)}
    />
  );
}

function Content({
  eligibleForOcelisTarget,
  sellMoreAccess,
  setShowAllImprovements,
  showAllImprovements,
  shownTasks,
}: ReturnType<typeof useOpportunities>) {
  const { Translate } = useTranslate();
  return (
    <>
      <NBATaskList />
      <BoostYourOrders />
      <OpportunitySection
        title={Translate.Opportunities_improve_your_store}
        testID="opportunities_view_improve"
      >
        {shownTasks.map((item) => (
          <TargetOcelis key={item.executionId} item={item} />
        ))}
      </OpportunitySection>
      {sellMoreAccess && (
        <ImproveYourStore
          enableSeeAll={eligibleForOcelisTarget}
          showAllImprovements={showAllImprovements}
          setShowAllImprovements={setShowAllImprovements}
        />
      )}
      <Recommendations />
    </>
  );
}

function Recommendations() {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  return (
    <OpportunitySection
      title={Translate.Opportunities_opportunities_our_recommendations}
      testID="opportunities_view_recommendations"
    >
      <Recommendation
        icon="fridge-outline"
        text={Translate.Opportunities_our_racks_and_coolers}
        onPress={() => RedirectToView(views.racksAndCoolerCatalogueView)}
      />
      <Recommendation
        icon="lightbulb-on-outline"
        text={Translate.Opportunities_key_and_tips}
        onPress={() => RedirectToView(views.KeyTipsView)}
      />
    </OpportunitySection>
  );
}

interface RecommendationProps {
  icon: string;
  text: string;
  onPress: () => void;
}

function Recommendation({ icon, text, onPress }: RecommendationProps) {
  return (
    <CardView style={styles.card}>
      <TouchableWrapper activeOpacity={1} onPress={() => onPress()} style={styles.row}>
        <View style={styles.sign}>
          <Icon
            type={Icon.Types.MaterialCommunityIcons}
            name={icon}
            size={widthPercent(6.5)}
            color={COLOR.PRIMARY_BLUE}
          />
        </View>
        <Text style={styles.text}>{text}</Text>
      </TouchableWrapper>
    </CardView>
  );
}

const sign = widthPercent(12);

const styles = StyleSheet.create({
  loader: { marginTop: widthPercent(20) },
  card: { padding: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthPercent(4),
    padding: widthPercent(4),
  },
  sign: {
    width: sign,
    height: sign,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: sign / 2,
    backgroundColor: COLOR.ALICE_BLUE,
  },
  text: {
    flex: 1,
    fontFamily: NotoSansSemiBold,
    fontSize: widthPercent(3.8),
    lineHeight: widthPercent(5.5),
    color: COLOR.PRIMARY_TEXT,
  },
});
