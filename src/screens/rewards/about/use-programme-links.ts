import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';

export function useProgrammeLinks() {
  const { RedirectToView } = useNavigate();
  return {
    openHistory: () => RedirectToView(views.pointsBreakdown),
    openRewardsFaq: () => RedirectToView(views.faq, { filter: 'rewards' }),
    RedirectToRewardCatalogueView: () =>
      RedirectToView(views.rewardsCatalogue, { resetToDefault: true }),
    RedirectToTargetView: () => RedirectToView(views.TargetView),
    redirectToSellMore: () => RedirectToView(views.sellMore),
  };
}
