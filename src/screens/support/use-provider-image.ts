import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { appImages } from '#/resources/icons/app-images';

/** The new design has no logo for Dulvera, so its tickets show Quorna's there. */
const newLogos = new Map([
  ['crunela', appImages.CrunelaLogo],
  ['brelta', appImages.BreltaLogo],
  ['dulvera', appImages.QuornaLogo],
]);
const classicLogos = new Map([...newLogos, ['dulvera', appImages.DulveraLogo]]);

export function useProviderImage() {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const logos = isNewDesignEnabled ? newLogos : classicLogos;
  return {
    getProviderImage: (name: string | null | undefined) =>
      logos.get(name?.toLowerCase() ?? '') ?? null,
  };
}
