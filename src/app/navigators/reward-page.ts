import { whenIdle } from '#/platform/interactions';
import { LazyScreen } from './screen';

export const PlaceRewardOrderView = new LazyScreen(
  async () =>
    (await import('#/screens/rewards/checkout/PlaceRewardOrderView')).PlaceRewardOrderView,
);

/**
 * Loads the code of the reward checkout in advance, since users who look at rewards may order one.
 */
export const preloadCheckout = () => whenIdle(PlaceRewardOrderView.preload);

/** The page of a reward, in countries where it can only be paid with points. */
export const RewardDetailView = new LazyScreen(async () => {
  preloadCheckout();
  return (await import('#/screens/rewards/detail/RewardDetailView')).RewardDetailView;
});

/** The page of a reward, in countries where a store can pay for missing points in cash. */
export const RewardProofView = new LazyScreen(async () => {
  preloadCheckout();
  return (await import('#/screens/rewards/detail/RewardProofView')).RewardProofView;
});
