import { appImages } from '#/resources/icons/app-images';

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
