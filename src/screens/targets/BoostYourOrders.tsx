import { useState } from 'react';
import { SeeAllButton } from '#/components/buttons/SeeAllButton';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTargetData, useTargetFormats } from '#/hooks/targets/use-target-data';
import { useAppSelector } from '#/state/hooks';
import { getOpportunityBadge } from '#/utils/targets/opportunity-badge';
import { OpportunityCard } from './OpportunityCard';
import { OpportunitySection, shownCards } from './OpportunitySection';

/** The sales targets of the store: those of the month first, then those for products. */
export function BoostYourOrders() {
  const formats = useTargetFormats();
  const flags = useLocalFeatureFlag();
  const { RedirectToView } = useNavigate();
  const { getSalesTargets } = useTargetData();
  const targets = getSalesTargets(useAppSelector((state) => state.target.targets)).map(
    (target) => ({ ...target, badgeText: getOpportunityBadge(target, formats, flags) }),
  );
  const [showAll, setShowAll] = useState(false);
  if (targets.length === 0) return null;
  return (
    <OpportunitySection
      title={formats.Translate.Opportunities_boost_your_orders}
      testID="opportunities_view_boostView"
    >
      {targets.slice(0, showAll ? undefined : shownCards).map((target) => (
        <OpportunityCard
          key={target.id}
          target={target}
          onPress={() => RedirectToView(views.targetDetailView, { targetId: target.id })}
        />
      ))}
      {targets.length > shownCards && (
        <SeeAllButton showAll={showAll} setShowAll={setShowAll} testID="see_all_boostView" />
      )}
    </OpportunitySection>
  );
}
