import type { Look } from '../art/packs';

type Brand = Pick<Look, 'base' | 'accent' | 'ink' | 'pattern'> & { name: string };

/** Flavours are distinguished by the colour of the whole pack, or of the pattern on it. */
export const flavourColours: Partial<Record<string, 'base' | 'accent'>> = {
  barrowby: 'accent',
  chalo: 'accent',
  crunela: 'base',
  dulvera: 'accent',
  greenfold: 'accent',
  haverly: 'accent',
  kiwanga: 'accent',
  mavola: 'accent',
  nutmere: 'accent',
  pomela: 'accent',
  quorna: 'accent',
  ridgeway: 'accent',
  solara: 'base',
  stackaro: 'base',
  sunori: 'accent',
  tortano: 'accent',
  voltari: 'accent',
};

const brand = (
  name: string,
  base: string,
  accent: string,
  pattern: Look['pattern'],
  ink = '#ffffff',
): Brand => ({ name, base, accent, ink, pattern });

export const brands = {
  brelta: brand('Brelta', '#b3261e', '#ffffff', 'wave'),
  solara: brand('Solara', '#f7941d', '#ffd34d', 'sun'),
  kiwanga: brand('Kiwanga', '#1f5a4a', '#e2b664', 'stripes'),
  oldPier: brand('Old Pier', '#f4df72', '#3f8f5a', 'arc', '#2b5f3b'),
  pomela: brand('Pomela', '#2f8a46', '#f9c846', 'leaves'),
  greenfold: brand('Greenfold', '#f6f0dc', '#a9cf6b', 'leaves', '#3d7a34'),
  aorani: brand('Aorani', '#2b83c6', '#bfe3f5', 'peaks'),
  mistrel: brand('Mistrel', '#7a5cc0', '#f3b6d8', 'dots'),
  voltari: brand('Voltari', '#15181d', '#d7e021', 'stripes', '#e8f04a'),
  ignaro: brand('Ignaro', '#8c1414', '#ff7a1a', 'wave', '#ffd34d'),
  pacera: brand('Pacera', '#0f5fae', '#35c6e8', 'stripes'),
  chalo: brand('Chalo', '#c98a2b', '#f3e3b3', 'leaves'),
  morrow: brand('Morrow', '#4a2f22', '#d9b48a', 'arc', '#f3dcc0'),
  crunela: brand('Crunela', '#f0a81c', '#c8201a', 'arc'),
  ridgeway: brand('Ridgeway', '#2c3a45', '#c9a24b', 'peaks', '#f0d491'),
  stackaro: brand('Stackaro', '#0f8a86', '#f6d23b', 'stripes'),
  tortano: brand('Tortano', '#c43a1d', '#f7b52c', 'sun', '#ffe9a8'),
  zippix: brand('Zippix', '#f5d000', '#e1431b', 'dots', '#d8301a'),
  poppel: brand('Poppel', '#e7417a', '#ffd0df', 'dots'),
  quorna: brand('Quorna', '#00703c', '#e8c56a', 'leaves'),
  dulvera: brand('Dulvera', '#5b2a86', '#f2a0c4', 'wave'),
  haverly: brand('Haverly', '#1e4a7a', '#e7b34a', 'arc'),
  sunori: brand('Sunori', '#f7f3e8', '#d94b3a', 'wave', '#b8322a'),
  nutmere: brand('Nutmere', '#7a4a22', '#efc26d', 'stripes', '#ffe3ad'),
  mavola: brand('Mavola', '#3b2a6b', '#d8b04a', 'wave', '#f5dc95'),
  barrowby: brand('Barrowby', '#d96a1f', '#ffe0a3', 'arc'),
} satisfies Record<string, Brand>;

export type BrandKey = keyof typeof brands;

/** Services identify brands by number. */
export function getBrandId(key: BrandKey): number {
  return 301 + Object.keys(brands).indexOf(key);
}
