import type { ReactNode } from 'react';
import { SafeView } from '#/components/layout/SafeView';
import { LazyLoadScrollView } from '#/components/lists/LazyLoadScrollView';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { widthPercent } from '#/utils/viewport';

/** Layout of the pages about ways to earn points. */
export function OpportunitiesView({ children }: { children: ReactNode }) {
  const space = useTabBarSpace();
  return (
    <SafeView>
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
