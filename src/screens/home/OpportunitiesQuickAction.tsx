import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import { selectAccessList, selectStoreType } from '#/state/selectors';
import { widthPercent } from '#/utils/frame';
import { onlyOrders } from '#/utils/stores';

const OpportunitiesCarousel = lazy(async () => ({
  default: (await import('./OpportunitiesCarousel')).OpportunitiesCarousel,
}));

/** As high as the carousel, so that nothing jumps when the targets come. */
const place = <View style={{ height: widthPercent(76) }} />;

/** The store's ways to earn points. They are loaded, with their code, once somebody scrolls to them. */
export function OpportunitiesQuickAction({ isScrolled }: { isScrolled: boolean }) {
  const { enableSellMoreBFF, enableSellMoreBFFHomepage } = useGBFeatureFlagHook();
  const isOrderingOnly = useAppSelector((state) => onlyOrders(selectStoreType(state)));
  const hasTargets = useAppSelector((state) => selectAccessList(state)?.targets !== false);
  if (isOrderingOnly || !hasTargets) return null;
  const room = enableSellMoreBFF && enableSellMoreBFFHomepage ? place : null;
  return isScrolled ? (
    <Suspense fallback={room}>
      <OpportunitiesCarousel place={room} />
    </Suspense>
  ) : (
    room
  );
}
