import { type MotifName, motifs } from '../art/motifs';
import type { Look } from '../art/packs';
import type { Wording } from '../market';
import { type BrandKey, brands, flavourColours } from './brands';
import { type SubCategoryPlace, subCategories } from './categories';
import { times, toCents } from './money';
import { type Pack, ranges } from './ranges';

/** A product of the manufacturer, the same for every store. */
export interface Good {
  id: number;
  brand: BrandKey;
  flavour: string;
  motif: MotifName;
  pack: Pack;
  place: SubCategoryPlace;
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

function createGoods(): Good[] {
  const goods = ranges.flatMap(({ brand, subCategory, flavours, packs, premium }, rangeIndex) => {
    const place = subCategories.find(({ key }) => key === subCategory)!;
    return Object.entries(flavours).flatMap(([flavour, motif], flavourIndex) =>
      packs.map((pack, packIndex) => ({
        brand,
        flavour,
        motif,
        pack,
        place,
        name: `${brands[brand].name} ${flavour}`,
        size: `${pack.size} x ${pack.perCase}`,
        price: toCents(times(pack.price, premium)),
        displayOrder: (flavourIndex + packIndex) * 1000 + flavourIndex * 100 + rangeIndex,
        isNew: newBrands.includes(brand),
      })),
    );
  });
  return goods.map((good, index) => ({ id: 1001 + index, ...good }));
}

export const goods: readonly Good[] = createGoods();

const goodsById = new Map(goods.map((good) => [String(good.id), good]));

const copyIds = 100_000;

function copy(good: Good, number: number): Good {
  if (number === 0) return good;
  const { id, name, displayOrder } = good;
  return {
    ...good,
    id: id + number * copyIds,
    name: `${name} No. ${number + 1}`,
    displayOrder: displayOrder + number * copyIds,
  };
}

/**
 * Returns this many products for measurements. After the whole range it is repeated under other
 * names.
 */
export function listGoods(count: number): readonly Good[] {
  if (count === goods.length) return goods;
  return Array.from({ length: count }, (_, index) =>
    copy(goods[index % goods.length]!, Math.floor(index / goods.length)),
  );
}

export function findGood(id: unknown): Good | undefined {
  const number = Number(id);
  const good = goodsById.get(String(number % copyIds));
  return good && copy(good, Math.floor(number / copyIds));
}

/** Cans and bottles of the same flavour can have the same size, so its text names the glass. */
export function describeSize({ pack, size }: Good): Wording {
  if (!pack.isReturnable) return size;
  return { en: `${size}, glass`, es: `${size}, vidrio`, ar: `${size}، زجاج` };
}

/** Finds a product by its label, such as "Solara Orange, 1.5 L x 6". */
export function getGood(label: string): Good {
  const good = goods.find(({ name, size }) => `${name}, ${size}` === label);
  if (!good) throw new Error(`The range has no "${label}"`);
  return good;
}

export function getLook({
  brand,
  motif,
  flavour,
}: Pick<Good, 'brand' | 'motif' | 'flavour'>): Look {
  const { name, ...print } = brands[brand];
  const look: Look = { ...print, brand: name, motif, flavour };
  const coloured = flavourColours[brand];
  return coloured ? { ...look, [coloured]: motifs[motif].colour } : look;
}

/** Returns the minimum number of cases in an order. */
export function getLeastQuantity({ pack: { minimum = 1, step = 1 } }: Good): number {
  return Math.ceil(minimum / step) * step;
}

/** Returns the total content of a pack in grams or millilitres: "6 x 32 g" is 192. */
export function getContent({ pack }: Good): number {
  const [amount = '', unit = ''] = pack.size.replace(/^\d+ x /, '').split(' ');
  const pieces = Number(/^(\d+) x /.exec(pack.size)?.[1] ?? 1);
  return pieces * Number(amount) * (unit === 'L' ? 1000 : 1);
}

const sizes = [
  ...new Set([...goods].sort((a, b) => getContent(a) - getContent(b)).map(({ pack }) => pack.size)),
];

/** Places of the sizes from the smallest on, by which services sort them. */
export function getSizeId({ pack }: Good): number {
  return sizes.indexOf(pack.size) + 1;
}

/** Returns the product number of the legacy systems: padded with zeros to 18 digits. */
export function getExternalId(id: number): string {
  return String(id).padStart(18, '0');
}
