import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { useActivityTabs } from '#/pending';
import { TabNavigator } from './TabNavigator';

export function ActivityTopNavigator() {
  const { ActivityTab } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { activityTopTabArray } = useActivityTabs();
  return (
    <TabNavigator
      key={currentLanguageCode}
      initialRouteName={views.sellMore}
      screens={activityTopTabArray}
      noResultTitle={ActivityTab.activityVideoTitle}
    />
  );
}
