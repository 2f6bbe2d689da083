import { rewardsCatalogueTab, stackViews, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';

const targets = {
  screen: stackViews.rewardsTab,
  params: { screen: views.rewards, params: { screen: views.target } },
};
const tasks = {
  screen: stackViews.activityTab,
  params: { screen: views.activity, params: { screen: views.sellMore } },
};

/** Where the pages about the programme lead. */
export function useProgrammeWays() {
  const { RedirectToView } = useNavigate();
  return {
    openHistory: () => RedirectToView(views.pointsBreakdown),
    openRewardsFaq: () => RedirectToView(views.faq, { filter: 'rewards' }),
    RedirectToRewardCatalogueView: () => RedirectToView(views.MainTab, rewardsCatalogueTab),
    RedirectToTargetView: () => RedirectToView(views.MainTab, targets),
    redirectToSellMore: () => RedirectToView(views.MainTab, tasks),
  };
}
