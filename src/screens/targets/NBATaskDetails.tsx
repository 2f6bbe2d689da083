import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { HelpBottomSheet } from '#/components/help/HelpBottomSheet';
import { LazyLoadScrollView } from '#/components/lists/LazyLoadScrollView';
import { COLOR } from '#/components/theme/colors';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { heightPercent, widthPercent } from '#/utils/viewport';
import { NBATaskList } from './NBATaskList';

/** All tasks that earn a reward together. */
export function NBATaskDetails() {
  const { Translate } = useTranslate();
  const space = useTabBarSpace();
  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.page}>
      <ScreenHeader headerText={Translate.Opportunities_tasks_title} />
      <View style={styles.page}>
        <LazyLoadScrollView
          showsScrollToTopButton
          scrollToTopButtonStyle={{ bottom: space + widthPercent(4) }}
          contentContainerStyle={{ paddingBottom: space + widthPercent(6) }}
        >
          <NBATaskList isDetailPage />
        </LazyLoadScrollView>
      </View>
      <HelpBottomSheet showTopics style={styles.help} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.WHITE },
  help: { end: widthPercent(6), bottom: heightPercent(18) },
});
