import { LazyScreen } from './screen';

/** Opens from the home screen and from all rewards. */
export const RewardDetailView = new LazyScreen(
  async () => (await import('#/screens/rewards/detail/RewardDetailView')).RewardDetailView,
);

export const RewardProofView = new LazyScreen(
  async () => (await import('#/screens/rewards/detail/RewardProofView')).RewardProofView,
);
