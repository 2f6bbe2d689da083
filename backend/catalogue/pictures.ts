import { createHash } from 'node:crypto';
import type { CountryName } from '../../src/constants';
import { normalizeText } from '../../src/utils/texts';
import { drawBanner } from '../art/banners';
import { drawPack, packHeights } from '../art/packs';
import { svg } from '../art/paint';
import { drawBrand, drawCategory, drawShelf, drawTarget } from '../art/signs';
import { convertAmounts } from '../market';
import { type BrandKey, brands } from './brands';
import { campaigns } from './campaigns';
import { type CategoryKey, subCategories } from './categories';
import {
  findRangeProduct,
  getLook,
  getRangeProduct,
  type RangeProduct,
  rangeProducts,
} from './range';

const toPack = (product: RangeProduct) => ({ art: product.pack.art, look: getLook(product) });

/** Returns one product for each brand, up to three. */
function pickExamples(isWanted: (product: RangeProduct) => boolean): RangeProduct[] {
  const byBrand = new Map<BrandKey, RangeProduct>();
  const wanted = rangeProducts.filter(isWanted);
  for (const product of wanted) {
    if (!byBrand.has(product.brand)) byBrand.set(product.brand, product);
  }
  return [...new Set([...byBrand.values(), ...wanted])].slice(0, 3);
}

const isOf = (category: CategoryKey) => (product: RangeProduct) =>
  product.subCategory.category === category;
const categoryTests: Record<string, (product: RangeProduct) => boolean> = {
  all: ({ pack }) => ['soda', 'bag', 'block'].includes(pack.art),
  snacks: isOf('snacks'),
  beverages: isOf('beverages'),
  newIn: ({ isNew }) => isNew,
  lunchbox: ({ pack }) => ['smallCarton', 'smallBag', 'bar'].includes(pack.art),
  ...Object.fromEntries(
    subCategories.map(({ key }) => [
      key,
      (product: RangeProduct) => product.subCategory.key === key,
    ]),
  ),
};

/** Products on the shelves in the photos of a store. */
const shelves: Record<string, string[]> = {
  summer: [
    'Solara Passionfruit, 1.5 L x 6',
    'Aorani Sparkling Lime, 330 ml x 24',
    'Chalo Peach Iced Tea, 500 ml x 12',
    'Old Pier Traditional Lemonade, 330 ml x 24',
    'Solara Pineapple, 1.5 L x 6',
  ],
  snackTime: [
    'Tortano Nacho Cheese Corn Chips, 150 g x 12',
    'Stackaro Original, 160 g x 14',
    'Crunela Sour Cream & Chives, 150 g x 12',
    'Nutmere Mixed Nuts, 150 g x 12',
    'Zippix Cheese Puffs, 150 g x 12',
  ],
};

interface Drawing {
  /** The content of the image, from which its file name is created. */
  title: string;
  content: string;
}

/** The returnable glass bottle and the crate. */
const containers: Record<string, Drawing> = {
  '9001': {
    title: 'glass bottle',
    content: drawPack(
      'glass',
      getLook({ brand: 'kiwanga', flavour: 'Deposit', motif: 'soda' }),
      'a',
    ),
  },
  '9002': {
    title: 'crate',
    content: `<ellipse cx="200" cy="372" rx="170" ry="12" fill="#1b2733" opacity=".2"/><path d="M40 190H360L344 366H56z" fill="#b3261e"/><path d="M40 190H360V222H40z" fill="#c9433a"/><g fill="#7d1510"><rect x="84" y="246" width="70" height="34" rx="8"/><rect x="166" y="246" width="70" height="34" rx="8"/><rect x="248" y="246" width="70" height="34" rx="8"/><rect x="92" y="300" width="66" height="34" rx="8"/><rect x="168" y="300" width="66" height="34" rx="8"/><rect x="244" y="300" width="66" height="34" rx="8"/></g><g fill="#5d3a1a">${[70, 122, 174, 226, 278, 330].map((x) => `<path d="M${x - 8} 190v-50q0-6 8-6t8 6v50z"/><rect x="${x - 9}" y="126" width="18" height="12" rx="3" fill="#e2b664"/>`).join('')}</g>`,
  },
};

function find<Entry>(table: Record<string, Entry>, name: string): Entry | undefined {
  return Object.hasOwn(table, name) ? table[name] : undefined;
}

interface Folder {
  /** Names of all its images. */
  names: string[];
  /** Width of its files: two to three times the size in lists and on cards. */
  width: number;
  draw(name: string): Drawing | undefined;
}

const folders: Record<string, Folder> = {
  products: {
    names: [...rangeProducts.map(({ id }) => String(id)), ...Object.keys(containers)],
    width: 400,
    draw(name) {
      const product = findRangeProduct(name);
      if (!product) {
        const container = find(containers, name);
        return container && { ...container, content: svg(400, 400, container.content) };
      }
      // All packs are drawn with the same baseline. A single one is centred vertically.
      const lift = (380 - packHeights[product.pack.art]) / 2;
      const look = getLook(product);
      const drawing = drawPack(product.pack.art, look, 'a');
      return {
        title: `${look.brand} ${look.flavour} ${product.pack.art}`,
        content: svg(400, 400, `<g transform="translate(0 ${-lift})">${drawing}</g>`),
      };
    },
  },
  brands: {
    names: Object.keys(brands),
    width: 400,
    draw(name) {
      const brand = find(brands, name);
      return brand && { title: brand.name, content: drawBrand(brand) };
    },
  },
  categories: {
    names: Object.keys(categoryTests),
    width: 800,
    draw(name) {
      const test = find(categoryTests, name);
      const picked = test ? pickExamples(test) : [];
      const [first] = picked;
      if (!first) return undefined;
      return { title: name, content: drawCategory(picked.map(toPack), brands[first.brand].base) };
    },
  },
  targets: {
    names: ['all', ...Object.keys(brands)],
    width: 800,
    draw(name) {
      const isCounted =
        name === 'all' ? categoryTests.all : (product: RangeProduct) => product.brand === name;
      const picked = isCounted ? pickExamples(isCounted) : [];
      const [first] = picked;
      return (
        first && { title: name, content: drawTarget(picked.map(toPack), brands[first.brand].base) }
      );
    },
  },
  shelves: {
    names: Object.keys(shelves),
    width: 960,
    draw(name) {
      const packs = find(shelves, name)?.map((label) => toPack(getRangeProduct(label)));
      return packs && { title: name, content: drawShelf(packs, '#9aa5ad') };
    },
  },
};

/**
 * An image that is the same in every country. Its file is created in advance, like the photos of
 * real services.
 */
export interface Picture {
  /**
   * Path in `backend/media`. A changed drawing gets a new name, so that no outdated file is used.
   */
  file: string;
  drawing: string;
  width: number;
}

/** Converts "Solara Orange smallCan" to "solara-orange-small-can" for file names. */
const toFileName = (title: string) =>
  normalizeText(title)
    .split(/[^A-Za-z0-9]+|(?=[A-Z])/)
    .join('-')
    .toLowerCase();

/** Returns the image for /media/FOLDER/NAME.webp. */
export function findPicture(folder: string, name: string): Picture | undefined {
  const { width, draw } = find(folders, folder) ?? {};
  const drawing = draw?.(name);
  if (!width || !drawing) return undefined;
  const { title, content } = drawing;
  const hash = createHash('sha256').update(`${width} ${content}`).digest('hex').slice(0, 8);
  return { file: `${folder}/${toFileName(title)}-${hash}.webp`, drawing: content, width };
}

/** Lists all images without duplicates: packs of different sizes can look the same. */
export function listPictures(): Picture[] {
  const pictures = Object.entries(folders).flatMap(([folder, { names }]) =>
    names.map((name) => findPicture(folder, name)!),
  );
  return [...new Map(pictures.map((picture) => [picture.file, picture])).values()];
}

/** Draws the image for /media/promotions/ID.svg, with amounts in the country's currency. */
export function drawPromotion(id: string, country: CountryName): string | undefined {
  const banner = campaigns.find((campaign) => String(campaign.id) === id)?.banner;
  if (!banner) return undefined;
  const label = convertAmounts(country, banner.label);
  return drawBanner(banner.layout, { ...banner, label, packs: banner.products.map(toPack) });
}
