import { type RefObject, useEffect, useRef, useState } from 'react';
import { views } from '#/hooks/navigation/routes';
import { type HeaderHandle, RewardsHeader } from '#/screens/rewards/catalogue/RewardsHeader';
import { RewardsTopNavigatorCorvane } from './RewardsTopTabs';
import { ScreenStack, type StackScreen } from './ScreenStack';
import {
  ProductProofView,
  preloadCheckout,
  RewardDetailView,
  RewardProofView,
  searchPage,
} from './shared-screens';

const furtherScreens: StackScreen[] = [
  { name: views.rewardProof, source: RewardProofView },
  { name: views.productProof, source: ProductProofView },
  { name: views.rewardDetailView, source: RewardDetailView },
  searchPage,
];

/** The top tabs set the header's title, so both get the header's ref. */
function createFirstScreen(headerRef: RefObject<HeaderHandle | null>): StackScreen {
  return {
    name: views.rewards,
    source: function Rewards() {
      return <RewardsTopNavigatorCorvane headerRef={headerRef} />;
    },
    header: () => <RewardsHeader ref={headerRef} />,
  };
}

export function RewardsStackNavigatorCorvane() {
  'use no memo';
  const headerRef = useRef<HeaderHandle>(null);
  const [first] = useState(() => createFirstScreen(headerRef));
  useEffect(preloadCheckout, []);
  return <ScreenStack screens={[first, ...furtherScreens]} />;
}
