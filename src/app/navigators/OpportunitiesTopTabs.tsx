import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { OpportunitiesActivityView } from '#/screens/activities/OpportunitiesActivityView';
import { TargetView } from '#/screens/targets/TargetView';
import { useAppSelector } from '#/state/hooks';
import { selectAccessList } from '#/state/selectors';
import { mayUse } from './access';
import { TabNavigator } from './TabNavigator';

const { ActivitiesIcon, CrownTagStroke } = appImages;

export function OpportunitiesTopNavigator() {
  const { Translate } = useTranslate();
  const has = mayUse(useAppSelector(selectAccessList));
  const hasActivities = has('games') || has('surveys') || has('videos');
  const targets = {
    name: views.TargetView,
    source: TargetView,
    tabBarLabel: Translate.RewardView_tab_target_tab,
    icon: <CrownTagStroke />,
  };
  const activities = {
    name: views.ActivitiesView,
    source: OpportunitiesActivityView,
    tabBarLabel: Translate.Opportunities_ActivityTab,
    icon: <ActivitiesIcon />,
  };
  const screens = [...(has('targets') ? [targets] : []), ...(hasActivities ? [activities] : [])];
  return (
    <TabNavigator
      key={screens.map(({ tabBarLabel }) => tabBarLabel).join('-')}
      screens={screens}
      noResultTitle={Translate.TargetProgress_target_emptyTargetsTitle}
    />
  );
}
