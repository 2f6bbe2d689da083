import { Fragment, type ReactNode } from 'react';
import { PrivacyPolicyFooter } from '#/components/shared/PrivacyPolicyFooter';
import {
  EasyAndFrequentOrder,
  OpportunitiesQuickAction,
  TargetOcelis,
  TierBanner,
} from '#/pending';
import { AnnouncementItem } from './AnnouncementItem';
import { BrandAndCategoriesSection } from './BrandAndCategoriesSection';
import { CutOffBarSpace } from './CutOffBottomBar';
import { PromotionItem } from './PromotionItem';
import type { useHome } from './use-home';

interface HomeSection {
  key: string;
  /** Lower comes first; equals stay as they are listed. */
  displayOrder: number;
  component: ReactNode;
}

/** What the home screen offers below its greeting, each section under its own conditions. */
export function HomeSections(home: ReturnType<typeof useHome>) {
  return (
    <>
      {getHomeSections(home).map(({ key, component }) => (
        <Fragment key={key}>{component}</Fragment>
      ))}
      <CutOffBarSpace />
    </>
  );
}

export function getHomeSections({
  Translate,
  currentLanguageCode,
  RedirectToView,
  isSOLLMEnabled,
  isScroll,
}: ReturnType<typeof useHome>): HomeSection[] {
  const sections: HomeSection[] = [
    {
      key: 'TierBanner',
      displayOrder: 1,
      component: <TierBanner hideLearnMore showCloseButton />,
    },
    {
      key: 'OpportunitiesQuickAction',
      displayOrder: 3,
      // Stands below the fold: until somebody scrolls, its loads would only slow the others down.
      component: isScroll && <OpportunitiesQuickAction />,
    },
    isSOLLMEnabled
      ? {
          key: 'TargetOcelis',
          displayOrder: 2,
          component: (
            <TargetOcelis
              loading={false}
              Translate={Translate}
              currentLanguageCode={currentLanguageCode}
              index={0}
              RedirectToView={RedirectToView}
              fromHome
            />
          ),
        }
      : {
          key: 'EasyAndFrequentOrder',
          displayOrder: 2,
          component: <EasyAndFrequentOrder loadsData />,
        },
    { key: 'PromotionItem', displayOrder: 1, component: <PromotionItem /> },
    {
      key: 'BrandAndCategoriesSection',
      displayOrder: 4,
      component: <BrandAndCategoriesSection />,
    },
    { key: 'AnnouncementItem', displayOrder: 5, component: <AnnouncementItem /> },
    { key: 'PrivacyPolicyFooter', displayOrder: 6, component: <PrivacyPolicyFooter /> },
  ];
  return sections.sort((a, b) => a.displayOrder - b.displayOrder);
}
