import { appImages } from '#/resources/icons/app-images';

/** By the provider's name. Dulvera has no logo of its own, so its tickets show Quorna's. */
const logos = new Map([
  ['crunela', appImages.CrunelaLogo],
  ['brelta', appImages.BreltaLogo],
  ['dulvera', appImages.QuornaLogo],
]);

export function useProviderImage() {
  return {
    getProviderImage: (name: string | null | undefined) =>
      logos.get(name?.toLowerCase() ?? '') ?? null,
  };
}
