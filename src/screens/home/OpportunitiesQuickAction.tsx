import { View } from 'react-native';
import { lazyComponent } from '#/components/layout/lazy-component';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import { selectAccessList, selectStoreType } from '#/state/selectors';
import { onlyCollects, onlyOrders } from '#/utils/stores';
import { widthPercent } from '#/utils/viewport';

const OpportunitiesCarousel = lazyComponent(
  async () => (await import('./OpportunitiesCarousel')).OpportunitiesCarousel,
);

/** Keeps the place of the carousel, so that nothing jumps when the targets come. */
const place = <View style={{ height: widthPercent(76) }} />;

/**
 * The store's ways to earn points. They are loaded, with their code, once somebody scrolls to them. A
 * store that orders nothing has no products above them, so there they are in sight from the start.
 */
export function OpportunitiesQuickAction({ isScrolled }: { isScrolled: boolean }) {
  const { enableSellMoreBFF, enableSellMoreBFFHomepage } = useGBFeatureFlagHook();
  const storeType = useAppSelector(selectStoreType);
  const hasTargets = useAppSelector((state) => selectAccessList(state)?.targets !== false);
  if (onlyOrders(storeType) || !hasTargets) return null;
  const room = enableSellMoreBFF && enableSellMoreBFFHomepage ? place : null;
  return isScrolled || onlyCollects(storeType) ? (
    <OpportunitiesCarousel place={room} waiting={room} />
  ) : (
    room
  );
}
