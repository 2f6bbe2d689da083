import { views } from '#/hooks/navigation/routes';
import { HomeView } from '#/screens/home/HomeView';
import { ProductProofView } from './product-page';
import { RewardDetailView, RewardProofView } from './reward-page';
import { ScreenStack } from './ScreenStack';
import { searchPage } from './search-page';

const screens = [
  { name: views.home, source: HomeView },
  { name: views.productProof, source: ProductProofView },
  { name: views.rewardProof, source: RewardProofView },
  { name: views.rewardDetailView, source: RewardDetailView },
  searchPage,
];

export function HomeStackNavigator() {
  return <ScreenStack screens={screens} />;
}
