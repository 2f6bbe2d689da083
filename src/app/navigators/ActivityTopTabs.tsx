import { View } from 'react-native';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { ActivityTutorial } from '#/screens/activities/ActivityTutorial';
import { fill } from '#/utils/viewport';
import { TabNavigator } from './TabNavigator';
import { useActivityTabs } from './use-activity-tabs';

export function ActivityTopNavigator() {
  const { ActivityTab } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { activityTopTabArray } = useActivityTabs();
  return (
    <View style={fill}>
      <TabNavigator
        key={currentLanguageCode}
        initialRouteName={views.sellMore}
        screens={activityTopTabArray}
        noResultTitle={ActivityTab.activityVideoTitle}
      />
      <ActivityTutorial tabs={activityTopTabArray} />
    </View>
  );
}
