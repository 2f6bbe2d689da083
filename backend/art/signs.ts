/*
 * Composes complete SVG images: a brand's disc, groups of up to three products and a store shelf.
 * Packs are drawn with an id prefix taken from their position, scaled and moved to their spot,
 * then joined behind a background and wrapped in an svg element. Ids such as "ground" are fixed,
 * so each result must stay a document of its own.
 */
import { drawPack, type Look, type PackName } from './packs';
import { darken, lighten, linear, place, svg, write } from './paint';

/** A brand's name on its colours. */
export function drawBrand({
  name,
  base,
  accent,
  ink,
}: Pick<Look, 'base' | 'accent' | 'ink'> & { name: string }): string {
  const size = 200;
  // The name may take 164 units. Five letters at size 48 need 5 * 48 * 0.6 = 144 and fit; six
  // would need 172.8, so they shrink to about 45.6.
  return svg(
    size,
    size,
    `${linear(
      'ground',
      [
        [0, lighten(base, 0.16)],
        [1, darken(base, 0.14)],
      ],
      [0, 0, 0, 1],
    )}<clipPath id="disc"><circle cx="100" cy="100" r="94"/></clipPath><g clip-path="url(#disc)"><rect width="200" height="200" fill="url(#ground)"/><path d="M0 136C50 116 120 166 200 122V200H0z" fill="${accent}" opacity=".9"/><path d="M0 128C50 108 120 158 200 114" stroke="${lighten(accent, 0.6)}" stroke-width="5" fill="none"/></g><circle cx="100" cy="100" r="94" fill="none" stroke="${darken(base, 0.3)}" stroke-opacity=".35" stroke-width="4"/>${write(name, { x: 100, y: 108, width: 164, size: 48, colour: ink, weight: 800, isItalic: true, outline: darken(base, 0.4) })}`,
  );
}

interface Pack {
  art: PackName;
  look: Look;
}

interface Spot {
  x: number;
  foot: number;
  /**
   * Side of the scaled canvas, not of the pack itself: 290 gives a scale of 0.725.
   */
  size: number;
  turn: number;
}

interface Stage {
  width: number;
  radius: number;
  /** Where the products stand, the foremost first. */
  spots: readonly Spot[];
}

const square: Stage = {
  width: 400,
  radius: 40,
  spots: [
    { x: 200, foot: 352, size: 290, turn: 0 },
    { x: 106, foot: 326, size: 205, turn: -5 },
    { x: 294, foot: 326, size: 205, turn: 5 },
  ],
};

/** Cards show only a strip of the image, some of them three times as wide as high. */
const wide: Stage = {
  width: 800,
  radius: 0,
  spots: [
    { x: 400, foot: 328, size: 270, turn: 0 },
    { x: 262, foot: 318, size: 228, turn: -4 },
    { x: 538, foot: 318, size: 228, turn: 4 },
  ],
};

/** Draws up to three products on a soft background in the first one's colour. */
function drawGroup(
  packs: readonly Pack[],
  background: string,
  { radius, spots, width }: Stage,
): string {
  // Cutting the list to the number of spots keeps the lookup below within range. Spots are
  // assigned before the order is reversed, so the first pack gets the foremost spot and is still
  // painted last, over its neighbours.
  const drawings = packs
    .slice(0, spots.length)
    .map(({ art, look }, index) => {
      const { x, foot, size, turn } = spots[index]!;
      return place(drawPack(art, look, `p${index}`), x, foot, size, turn);
    })
    .reverse();
  return svg(
    width,
    400,
    `${linear(
      'ground',
      [
        [0, lighten(background, 0.88)],
        [1, lighten(background, 0.58)],
      ],
      [0, 0, 0, 1],
    )}<rect width="${width}" height="400" rx="${radius}" fill="url(#ground)"/>${drawings.join('')}`,
  );
}

export const drawCategory = (packs: readonly Pack[], background: string) =>
  drawGroup(packs, background, square);

export const drawTarget = (packs: readonly Pack[], background: string) =>
  drawGroup(packs, background, wide);

/** Vertical positions of the shelves. */
const shelves = [190, 380, 570];
const packsPerShelf = 5;

/** Draws products side by side on shelves, like a store's photo. */
export function drawShelf(packs: readonly Pack[], background: string): string {
  const rows = shelves.map((foot, row) => {
    // Shelves take packs in turn and start again when the list is short: two packs give first,
    // second, first. The list must not be empty, since the remainder would be NaN and the
    // destructuring would throw.
    const { art, look } = packs[row % packs.length]!;
    const next = packs[(row + 1) % packs.length]!;
    const drawings = Array.from({ length: packsPerShelf }, (_, column) => {
      const pack = column < 3 ? { art, look } : next;
      // Row and column make the prefix unique, even where the same pack is repeated.
      const drawing = drawPack(pack.art, pack.look, `s${row}${column}`);
      return place(drawing, 60 + column * 90, foot, 165);
    });
    // The board comes before the packs, so they stand in front of its edge.
    return `<rect y="${foot - 2}" width="480" height="16" fill="${darken(background, 0.45)}"/>${drawings.join('')}`;
  });
  const wall = linear(
    'wall',
    [
      [0, darken(background, 0.15)],
      [1, lighten(background, 0.35)],
    ],
    [0, 0, 0, 1],
  );
  return svg(480, 600, `${wall}<rect width="480" height="600" fill="url(#wall)"/>${rows.join('')}`);
}
