import { Header } from '#/components/header/Header';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { ActivityView } from '#/screens/activities/ActivityView';
import { ActivityTopNavigator } from './ActivityTopTabs';
import { ScreenStack } from './ScreenStack';
import { LazyScreen } from './screen';

function ActivityHeader() {
  const { TabTranslation } = useTranslate();
  return (
    <Header
      headerText={TabTranslation.Activity_label}
      hideHeaderShadow
      isTextContainer
      isRightContainer
      showStoreSelector
      showPoints
    />
  );
}

const screens = [
  { name: views.activityView, source: ActivityView },
  { name: views.activity, source: ActivityTopNavigator, header: ActivityHeader },
  {
    name: views.sellMoreLearn,
    source: new LazyScreen(
      async () => (await import('#/screens/tips/ActivitySellMoreLearn')).ActivitySellMoreLearn,
    ),
  },
  {
    name: views.activitySellMoreLearnDetail,
    source: new LazyScreen(
      async () =>
        (await import('#/screens/tips/ActivitySellMoreLearnDetail')).ActivitySellMoreLearnDetail,
    ),
  },
];

export function ActivityStackNavigatorForNewDesign() {
  return <ScreenStack screens={screens} />;
}
