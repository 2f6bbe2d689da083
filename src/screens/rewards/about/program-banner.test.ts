import { getTierProgramBannerImageUri } from './program-banner';

test.each([
  ['es', 'es_MX', 'AAAA', 'data:image/jpeg;base64,AAAA'],
  ['es_MX', 'es', 'AAAA', 'data:image/jpeg;base64,AAAA'],
  ['en', 'es', 'AAAA', undefined],
  ['es', 'es', '', undefined],
])('the picture in %s of a tier that is described in %s', (wanted, held, data, expected) => {
  const tier = { languages: { [held]: { banner: { imageObject: { data } } } } };
  expect(getTierProgramBannerImageUri(tier, wanted)).toBe(expected);
  expect(getTierProgramBannerImageUri(undefined, wanted)).toBeUndefined();
});
