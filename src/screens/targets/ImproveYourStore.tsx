import { SeeAllButton } from '#/components/buttons/SeeAllButton';
import { MustHaveProgressBars } from './MustHaveProgressBars';
import { OpportunityFrame } from './OpportunityFrame';
import { OpportunitySection, shownCards } from './OpportunitySection';
import { useImproveYourStore } from './use-improve-your-store';

interface ImproveYourStoreProps {
  /** True if there are photo tasks on the page, which "see all" expands as well. */
  enableSeeAll?: boolean;
  showAllImprovements: boolean;
  setShowAllImprovements: (showAll: boolean) => void;
}

/** The tasks for the store's shelves, racks and coolers. */
export function ImproveYourStore({
  enableSeeAll = false,
  showAllImprovements,
  setShowAllImprovements,
}: ImproveYourStoreProps) {
  const tasks = useImproveYourStore();
  if (tasks.length === 0) return null;
  return (
    <OpportunitySection testID="opportunities_view_ImproveYourStore">
      {tasks.slice(0, showAllImprovements ? undefined : shownCards).map(({ key, open, task }) => (
        <OpportunityFrame
          key={key}
          label={task.label}
          title={task.title}
          imageUrl={task.targetImageURL}
          badgeText={task.badgeText}
          status={task.status}
          endDate={task.endDate}
          onPress={open}
          testID={`improve_your_store_${key}`}
        >
          <MustHaveProgressBars task={task} testID={key} />
        </OpportunityFrame>
      ))}
      {(enableSeeAll || tasks.length > shownCards) && (
        <SeeAllButton
          showAll={showAllImprovements}
          setShowAll={setShowAllImprovements}
          testID="see_all_improvements"
        />
      )}
    </OpportunitySection>
  );
}
