import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { SectionHeader } from '#/components/display/SectionHeader';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SafeView } from '#/components/layout/SafeView';
import { LazyLoadScrollView } from '#/components/lists/LazyLoadScrollView';
import { stopNavigationTimer } from '#/hooks/app/monitoring';
import { views } from '#/hooks/navigation/routes';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { ActivitySections } from './ActivitySections';

export function ActivityView() {
  const { HeaderTranslation, Translate } = useTranslate();
  const isFocused = useIsFocused();
  const space = useTabBarSpace();
  useEffect(() => {
    if (isFocused) stopNavigationTimer(views.activity);
  }, [isFocused]);
  return (
    <SafeView>
      <ScreenHeader
        isHome
        headerText={HeaderTranslation.ActivitiesTab}
        showStoreSelector
        showPoints
      />
      <LazyLoadScrollView contentContainerStyle={{ paddingBottom: space + widthPercent(6) }}>
        <SectionHeader
          headerText={Translate.Opportunities_to_activities_title}
          subHeaderText={Translate.Opportunities_to_activities_subtitle}
        />
        <ActivitySections />
      </LazyLoadScrollView>
    </SafeView>
  );
}
