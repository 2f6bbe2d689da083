import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useLoadOnVisit } from '#/hooks/stores/use-load-on-visit';
import type { LoadName } from '#/state/loads/reducer';

/** Loads the data of a single section, if there is no common request for all of them. */
export function useSectionLoad(name: LoadName, load: () => Promise<unknown>): void {
  const { enableSellMoreBFF } = useGBFeatureFlagHook();
  useLoadOnVisit(name, load, !enableSellMoreBFF);
}
