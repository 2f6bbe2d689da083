import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeView } from '#/components/layout/SafeView';
import { LazyLoadScrollView } from '#/components/lists/LazyLoadScrollView';
import { COLOR } from '#/components/theme/colors';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { widthPercent } from '#/utils/viewport';

/** Layout of the pages about ways to earn points. */
export function OpportunitiesView({ children }: { children: ReactNode }) {
  const space = useTabBarSpace();
  return (
    <SafeView style={styles.page}>
      <LazyLoadScrollView
        showsScrollToTopButton
        scrollToTopButtonStyle={{ bottom: space + widthPercent(4) }}
        contentContainerStyle={{ paddingBottom: space + widthPercent(6) }}
      >
        {children}
      </LazyLoadScrollView>
    </SafeView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: COLOR.WHITE } });
