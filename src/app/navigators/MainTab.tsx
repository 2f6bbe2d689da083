import { lazy, Suspense } from 'react';
import { AnimatedBottomTabNavigator } from './BottomTabs';

/** What the store's screens need is loaded once the first of them is there. */
const BackgroundLoads = lazy(async () => ({
  default: (await import('../BackgroundLoads')).BackgroundLoads,
}));

export function MainTab() {
  return (
    <>
      <AnimatedBottomTabNavigator />
      <Suspense>
        <BackgroundLoads />
      </Suspense>
    </>
  );
}
