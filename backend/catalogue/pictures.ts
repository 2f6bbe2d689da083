import type { CountryName } from '../../src/constants';
import { type Banner, drawBanner } from '../art/banners';
import { drawPack, packHeights } from '../art/packs';
import { svg } from '../art/paint';
import { drawBrand, drawCategory, drawShelf } from '../art/signs';
import { writeAmounts } from '../market';
import { type BrandKey, brands } from './brands';
import { campaigns } from './campaigns';
import { type CategoryKey, subCategories } from './categories';
import { findGood, type Good, getGood, getLook, goods } from './goods';

const toPack = (good: Good) => ({ art: good.pack.art, look: getLook(good) });

/** One product of each of up to three brands. */
function pickShowpieces(isWanted: (good: Good) => boolean): Good[] {
  const byBrand = new Map<BrandKey, Good>();
  const wanted = goods.filter(isWanted);
  for (const good of wanted) if (!byBrand.has(good.brand)) byBrand.set(good.brand, good);
  return [...new Set([...byBrand.values(), ...wanted])].slice(0, 3);
}

const isOf = (category: CategoryKey) => (good: Good) => good.place.category === category;
const categoryTests: Record<string, (good: Good) => boolean> = {
  all: ({ pack }) => ['soda', 'bag', 'block'].includes(pack.art),
  snacks: isOf('snacks'),
  beverages: isOf('beverages'),
  newIn: ({ isNew }) => isNew,
  lunchbox: ({ pack }) => ['smallCarton', 'smallBag', 'bar'].includes(pack.art),
  ...Object.fromEntries(
    subCategories.map(({ key }) => [key, (good: Good) => good.place.key === key]),
  ),
};

/** Pictures for news and welcome screens. */
const scenes: Record<string, Omit<Banner, 'packs'> & { goods: string[] }> = {
  welcome: {
    sign: '',
    ground: '#005cbc',
    goods: [
      'Brelta Cola, 1.5 L x 6',
      'Crunela Ready Salted, 150 g x 12',
      'Pomela Orange Juice, 1 L x 12',
      'Mavola Milk Chocolate, 100 g x 16',
      'Solara Orange, 1.5 L x 6',
    ],
  },
  summer: {
    sign: '',
    ground: '#f7a823',
    goods: [
      'Solara Passionfruit, 1.5 L x 6',
      'Aorani Sparkling Lime, 330 ml x 24',
      'Chalo Peach Iced Tea, 500 ml x 12',
      'Old Pier Traditional Lemonade, 330 ml x 24',
      'Solara Pineapple, 1.5 L x 6',
    ],
  },
  newRange: {
    sign: '',
    ground: '#7a5cc0',
    goods: [
      'Mistrel Vitamin Berry, 500 ml x 12',
      'Sunori Seaweed Rice Crackers, 90 g x 12',
      'Greenfold Mango Smoothie, 1 L x 12',
      'Sunori Plain Rice Crackers, 90 g x 12',
      'Mistrel Vitamin Lemon, 500 ml x 12',
    ],
  },
  snackTime: {
    sign: '',
    ground: '#c8201a',
    goods: [
      'Tortano Nacho Cheese Corn Chips, 150 g x 12',
      'Stackaro Original, 160 g x 14',
      'Crunela Sour Cream & Chives, 150 g x 12',
      'Nutmere Mixed Nuts, 150 g x 12',
      'Zippix Cheese Puffs, 150 g x 12',
    ],
  },
};

/** The glass bottle and the crate that the store pays a deposit for. */
const containers: Record<string, string> = {
  '9001': drawPack('glass', getLook({ brand: 'kiwanga', taste: 'Deposit', motif: 'soda' }), 'a'),
  '9002': `<ellipse cx="200" cy="372" rx="170" ry="12" fill="#1b2733" opacity=".2"/><path d="M40 190H360L344 366H56z" fill="#b3261e"/><path d="M40 190H360V222H40z" fill="#c9433a"/><g fill="#7d1510"><rect x="84" y="246" width="70" height="34" rx="8"/><rect x="166" y="246" width="70" height="34" rx="8"/><rect x="248" y="246" width="70" height="34" rx="8"/><rect x="92" y="300" width="66" height="34" rx="8"/><rect x="168" y="300" width="66" height="34" rx="8"/><rect x="244" y="300" width="66" height="34" rx="8"/></g><g fill="#5d3a1a">${[70, 122, 174, 226, 278, 330].map((x) => `<path d="M${x - 8} 190v-50q0-6 8-6t8 6v50z"/><rect x="${x - 9}" y="126" width="18" height="12" rx="3" fill="#e2b664"/>`).join('')}</g>`,
};

type Drawer = (name: string, country: CountryName) => string | undefined;

const folders: Record<string, Drawer> = {
  products(name) {
    const good = findGood(name);
    if (!good)
      return Object.hasOwn(containers, name) ? svg(400, 400, containers[name]!) : undefined;
    // All stand on the same line; alone in a picture each belongs in its middle.
    const lift = (380 - packHeights[good.pack.art]) / 2;
    const drawing = drawPack(good.pack.art, getLook(good), 'a');
    return svg(400, 400, `<g transform="translate(0 ${-lift})">${drawing}</g>`);
  },
  brands(name) {
    const brand = Object.hasOwn(brands, name) ? brands[name as BrandKey] : undefined;
    return brand && drawBrand(brand);
  },
  categories(name) {
    const test = Object.hasOwn(categoryTests, name) ? categoryTests[name] : undefined;
    const picked = test ? pickShowpieces(test) : [];
    const [first] = picked;
    return first && drawCategory(picked.map(toPack), brands[first.brand].base);
  },
  promotions(name, country) {
    const banner = campaigns.find(({ id }) => String(id) === name)?.banner;
    if (!banner) return undefined;
    const sign = writeAmounts(country, banner.sign);
    return drawBanner(banner.layout, { ...banner, sign, packs: banner.goods.map(toPack) });
  },
  scenes(name) {
    const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined;
    if (!scene) return undefined;
    return drawBanner('shelf', {
      ...scene,
      packs: scene.goods.map((label) => toPack(getGood(label))),
    });
  },
  shelves(name) {
    const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined;
    const packs = scene?.goods.map((label) => toPack(getGood(label)));
    return packs && drawShelf(packs, '#9aa5ad');
  },
};

/** The picture behind /media/FOLDER/NAME.svg. */
export function drawPicture(
  folder: string,
  name: string,
  country: CountryName,
): string | undefined {
  return Object.hasOwn(folders, folder) ? folders[folder]?.(name, country) : undefined;
}
