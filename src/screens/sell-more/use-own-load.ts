import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useLoadOnVisit } from '#/hooks/stores/use-load-on-visit';
import type { LoadName } from '#/state/loads/reducer';

/** Loads what one section shows, where there is no common answer for all of them. */
export function useOwnLoad(name: LoadName, load: () => Promise<unknown>): void {
  const { enableSellMoreBFF } = useGBFeatureFlagHook();
  useLoadOnVisit(name, load, !enableSellMoreBFF);
}
