import type { RefObject } from 'react';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { AllRewardsView } from '#/screens/rewards/catalogue/AllRewardsView';
import type { HeaderHandle } from '#/screens/rewards/catalogue/RewardsHeader';
import { useAppSelector } from '#/state/hooks';
import { selectAccessList } from '#/state/selectors';
import { mayUse } from './access';
import { LazyScreen } from './screen';
import { TabNavigator } from './TabNavigator';

const { AllOffersIcon, AllRewardsIcon } = appImages;

const OffersView = new LazyScreen(
  async () => (await import('#/screens/rewards/offers/OffersView')).OffersView,
);

export function RewardsTopNavigatorCorvane({
  headerRef,
}: {
  headerRef: RefObject<HeaderHandle | null>;
}) {
  const { AllRewardsTranslation, OffersViewTranslation } = useTranslate();
  const { Rewards_Offers } = useFeatureFlagHook();
  const has = mayUse(useAppSelector(selectAccessList));
  const rewards = {
    name: views.AllRewards,
    source: AllRewardsView,
    tabBarLabel: AllRewardsTranslation.All_Rewards_Top_Tab_Text,
    icon: <AllRewardsIcon />,
  };
  const offers = {
    name: views.offers,
    source: OffersView,
    tabBarLabel: OffersViewTranslation.Offers_Tab_Name,
    icon: <AllOffersIcon />,
  };
  return (
    <TabNavigator
      key={`${rewards.tabBarLabel}-${offers.tabBarLabel}`}
      screens={[
        ...(has('rewards_catalogue') ? [rewards] : []),
        ...(has('offers') && Rewards_Offers ? [offers] : []),
      ]}
      showLabelOnFocused
      screenListeners={{ state: (event) => headerRef.current?.screenListeners?.(event) }}
    />
  );
}
