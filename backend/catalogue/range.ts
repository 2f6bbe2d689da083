import { type MotifName, motifs } from '../art/motifs';
import type { Look } from '../art/packs';
import type { Wording } from '../market';
import { type BrandKey, brands, flavourColours } from './brands';
import { type RangeSubCategory, subCategories } from './categories';
import { times, toCents } from './money';
import { type Pack, ranges } from './ranges';

/** A product of the manufacturer, the same for every store. */
export interface RangeProduct {
  id: number;
  brand: BrandKey;
  flavour: string;
  motif: MotifName;
  pack: Pack;
  subCategory: RangeSubCategory;
  /** "Solara Orange" */
  name: string;
  /** "1.5 L x 6" */
  size: string;
  /** Price of one piece in dollars, without tax. */
  price: number;
  /** The most important flavours and packs of every brand come first. */
  displayOrder: number;
  isNew: boolean;
}

const newBrands: BrandKey[] = ['mistrel', 'sunori', 'greenfold'];

function createRangeProducts(): RangeProduct[] {
  const rangeProducts = ranges.flatMap(
    ({ brand, subCategory: subCategoryKey, flavours, packs, premium }, rangeIndex) => {
      const subCategory = subCategories.find(({ key }) => key === subCategoryKey)!;
      return Object.entries(flavours).flatMap(([flavour, motif], flavourIndex) =>
        packs.map((pack, packIndex) => ({
          brand,
          flavour,
          motif,
          pack,
          subCategory,
          name: `${brands[brand].name} ${flavour}`,
          size: `${pack.size} x ${pack.perCase}`,
          price: toCents(times(pack.price, premium)),
          displayOrder: (flavourIndex + packIndex) * 1000 + flavourIndex * 100 + rangeIndex,
          isNew: newBrands.includes(brand),
        })),
      );
    },
  );
  return rangeProducts.map((product, index) => ({ id: 1001 + index, ...product }));
}

export const rangeProducts: readonly RangeProduct[] = createRangeProducts();

const rangeProductsById = new Map(rangeProducts.map((product) => [String(product.id), product]));

/** Distance between the ids of a product and of its copies, which only measurements use. */
const copyIdOffset = 100_000;

function copy(product: RangeProduct, number: number): RangeProduct {
  if (number === 0) return product;
  const { id, name, displayOrder } = product;
  return {
    ...product,
    id: id + number * copyIdOffset,
    name: `${name} No. ${number + 1}`,
    displayOrder: displayOrder + number * copyIdOffset,
  };
}

/**
 * Returns this many products, for measurements. Those beyond the range are copies under other
 * names.
 */
export function listRangeProducts(count: number): readonly RangeProduct[] {
  if (count === rangeProducts.length) return rangeProducts;
  return Array.from({ length: count }, (_, index) =>
    copy(rangeProducts[index % rangeProducts.length]!, Math.floor(index / rangeProducts.length)),
  );
}

export function findRangeProduct(id: unknown): RangeProduct | undefined {
  const number = Number(id);
  const product = rangeProductsById.get(String(number % copyIdOffset));
  return product && copy(product, Math.floor(number / copyIdOffset));
}

/** Cans and bottles of the same flavour can have the same size, so its text names the glass. */
export function describeSize({ pack, size }: RangeProduct): Wording {
  if (!pack.isReturnable) return size;
  return { en: `${size}, glass`, es: `${size}, vidrio`, ar: `${size}، زجاج` };
}

/** Finds a product by its label, such as "Solara Orange, 1.5 L x 6". */
export function getRangeProduct(label: string): RangeProduct {
  const product = rangeProducts.find(({ name, size }) => `${name}, ${size}` === label);
  if (!product) throw new Error(`The range has no "${label}"`);
  return product;
}

export function getLook({
  brand,
  motif,
  flavour,
}: Pick<RangeProduct, 'brand' | 'motif' | 'flavour'>): Look {
  const { name, ...print } = brands[brand];
  const look: Look = { ...print, brand: name, motif, flavour };
  const coloured = flavourColours[brand];
  return coloured ? { ...look, [coloured]: motifs[motif].colour } : look;
}

/** Returns the minimum number of cases in an order. */
export function getMinimumQuantity({ pack: { minimum = 1, step = 1 } }: RangeProduct): number {
  return Math.ceil(minimum / step) * step;
}

/** Returns the total content of a pack in grams or millilitres: "6 x 32 g" is 192. */
export function getContent({ pack }: RangeProduct): number {
  const [amount = '', unit = ''] = pack.size.replace(/^\d+ x /, '').split(' ');
  const pieces = Number(/^(\d+) x /.exec(pack.size)?.[1] ?? 1);
  return pieces * Number(amount) * (unit === 'L' ? 1000 : 1);
}

const sizes = [
  ...new Set(
    [...rangeProducts].sort((a, b) => getContent(a) - getContent(b)).map(({ pack }) => pack.size),
  ),
];

/** Returns a number by which sizes are sorted, from the smallest to the largest. */
export function getSizeId({ pack }: RangeProduct): number {
  return sizes.indexOf(pack.size) + 1;
}

/** Returns the product number of the legacy systems: padded with zeros to 18 digits. */
export function getExternalId(id: number): string {
  return String(id).padStart(18, '0');
}
