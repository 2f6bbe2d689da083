/*
 * Builds the SVG markup of product packs on a canvas of 400 by 400 units, centred on x = 200. A
 * call of drawPack picks a function from a table; that function sets the outline, prints the label
 * inside a clip path and lays gradients over it, so that print and body share the same light. The
 * order within a string is the paint order, so moving a piece changes what covers what. The
 * results are fragments without an svg element, and their gradients and clips are found by ids
 * built from the caller's prefix.
 */
import { drawMotif, type MotifName, motifs } from './motifs';
import { darken, lighten, linear, mix, radial, write } from './paint';

/** The print on a pack. */
export interface Look {
  brand: string;
  /**
   * Must be written as "#rrggbb", because darker and lighter tints are parsed from fixed places in
   * the text. The same holds for the accent.
   */
  base: string;
  accent: string;
  /** Colour of the brand's name. */
  ink: string;
  pattern: keyof typeof patterns;
  /**
   * Also decides the colour behind the flavour and, except for water, that of a bottle's content.
   */
  motif: MotifName;
  flavour: string;
}

interface Field {
  x: number;
  y: number;
  width: number;
  height: number;
}

type Pattern = (field: Field, colour: string, light: string) => string;

/** Patterns behind a brand's name. Packs clip them at their edges. */
const patterns = {
  plain: () => '',
  // The pale wave starts 6% of the height above the coloured one, which is painted over it and
  // leaves a pale rim.
  wave: ({ x, y, width, height }, colour, light) => {
    // The curve is relative to its start at the left edge and ends depth * 0.6 higher, so a depth
    // of 46 rises 27.6 units across the field. The rest closes the area down to the lower edge.
    const line = (at: number, depth: number) =>
      `M${x} ${y + height * at}c${width * 0.3} ${-depth} ${width * 0.55} ${depth} ${width} ${-depth * 0.6}V${y + height}H${x}z`;
    return `<path d="${line(0.6, 46)}" fill="${light}"/><path d="${line(0.66, 46)}" fill="${colour}"/>`;
  },
  sun: ({ x, y, width, height }, colour) => {
    // Sixteen wedges at steps of 22.5 degrees make a full turn. They are as long as the field is
    // high, so the upright one passes the top edge and depends on the caller's clip.
    const rays = Array.from(
      { length: 16 },
      (_, index) =>
        `<path transform="rotate(${index * 22.5})" d="M0 0L${-width * 0.09} ${-height}H${width * 0.09}z"/>`,
    ).join('');
    // The wedges turn around 0,0, so the group moves that point to the sun's centre, 62% down the
    // field.
    return `<g transform="translate(${x + width / 2} ${y + height * 0.62})" fill="${colour}" opacity=".55">${rays}</g>`;
  },
  stripes: ({ x, y, width, height }, colour, light) =>
    `<path d="M${x} ${y + height * 0.86}L${x + width} ${y + height * 0.5}v${height * 0.16}L${x} ${y + height * 1.02}z" fill="${colour}"/><path d="M${x} ${y + height * 0.76}L${x + width} ${y + height * 0.4}v${height * 0.05}L${x} ${y + height * 0.81}z" fill="${light}"/>`,
  // The pale cap begins at the higher summit of the first path, at 70% of the width and 42% of the
  // height. Move the two together.
  peaks: ({ x, y, width, height }, colour, light) =>
    `<path d="M${x} ${y + height}V${y + height * 0.76}L${x + width * 0.28} ${y + height * 0.5}l${width * 0.16} ${height * 0.16}L${x + width * 0.7} ${y + height * 0.42}L${x + width} ${y + height * 0.72}V${y + height}z" fill="${colour}"/><path d="M${x + width * 0.7} ${y + height * 0.42}l${-width * 0.1} ${height * 0.1} ${width * 0.06} ${height * 0.02} ${width * 0.05} ${-height * 0.03} ${width * 0.07} ${height * 0.03}z" fill="${light}"/>`,
  arc: ({ x, y, width, height }, colour, light) =>
    `<ellipse cx="${x + width / 2}" cy="${y + height * 1.02}" rx="${width * 0.78}" ry="${height * 0.5}" fill="${light}"/><ellipse cx="${x + width / 2}" cy="${y + height * 1.05}" rx="${width * 0.78}" ry="${height * 0.5}" fill="${colour}"/>`,
  // Steps of 37 and 61, taken modulo 100, scatter the dots without chance, so a pack looks the
  // same each time. Dot 3 lands at 11% of the width and 83% of the height, with radius 9.
  dots: ({ x, y, width, height }, colour) =>
    `<g fill="${colour}" opacity=".6">${Array.from({ length: 24 }, (_, index) => `<circle cx="${x + ((index * 37) % 100) * 0.01 * width}" cy="${y + ((index * 61) % 100) * 0.01 * height}" r="${3 + (index % 4) * 2}"/>`).join('')}</g>`,
  // Scattered like the dots, by steps of 43 and 29. The move stands before the turn, so each leaf
  // turns around its own base.
  leaves: ({ x, y, width, height }, colour) =>
    `<g fill="${colour}" opacity=".55">${Array.from({ length: 10 }, (_, index) => `<path transform="translate(${x + ((index * 43 + 8) % 100) * 0.01 * width} ${y + ((index * 29 + 12) % 100) * 0.01 * height}) rotate(${index * 70})" d="M0 0C8-16 26-18 38-8 28 8 12 12 0 0z"/>`).join('')}</g>`,
} satisfies Record<string, Pattern>;

/**
 * Layout of one label in canvas units. It doesn't adapt to its field, so shapes with variable
 * sizes calculate their plan.
 */
interface PrintPlan {
  field: Field;
  /**
   * Vertical positions of the brand's name, the flavour and the drawing, from the top of the field.
   */
  name: number;
  nameSize: number;
  /**
   * Baseline of the text. The strip behind it reaches from 13 above to 5 below, which needs room
   * within the field.
   */
  flavour: number;
  drawing: number;
  drawingSize: number;
  /** Room at both sides. */
  margin?: number;
}

/** Draws a label: background, pattern, name, flavour and drawing. */
function print(look: Look, plan: PrintPlan): string {
  const { field, name, nameSize, flavour, drawing, drawingSize, margin = 10 } = plan;
  const { base, accent, ink, brand, motif } = look;
  const { x, y, width, height } = field;
  const middle = x + width / 2;
  const colour = motifs[motif].colour;
  const drawPattern: Pattern = patterns[look.pattern];
  const plate = mix(colour, '#000000', 0.12);
  const flavourWidth = width - margin * 2;
  // Paints from back to front: base, pattern, disc, motif, name, strip, flavour. Nothing is
  // clipped here, so callers wrap the result in the pack's clip path; otherwise patterns would
  // spill over its edges.
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${base}"/>${drawPattern(field, accent, lighten(accent, 0.55))}<circle cx="${middle}" cy="${y + drawing}" r="${drawingSize * 0.62}" fill="#fff" opacity=".9"/>${drawMotif(motif, middle, y + drawing, drawingSize)}${write(brand, { x: middle, y: y + name, width: flavourWidth, size: nameSize, colour: ink, weight: 800, isItalic: true, outline: darken(base, 0.35) })}<rect x="${x}" y="${y + flavour - 13}" width="${width}" height="18" fill="${plate}"/>${write(look.flavour, { x: middle, y: y + flavour, width: flavourWidth, size: 13, colour: '#ffffff' })}`;
}

/** The shadow below a pack. */
const shadow = (id: string, width: number, y = 384) =>
  `${radial(`${id}floor`, [
    [0, '#1b2733', 0.38],
    [0.6, '#1b2733', 0.14],
    [1, '#1b2733', 0],
  ])}<ellipse cx="200" cy="${y}" rx="${width / 2 + 18}" ry="11" fill="url(#${id}floor)"/>`;

/** Shading for round objects, with light from the left. */
const round = (id: string) =>
  linear(`${id}round`, [
    [0, '#000000', 0.4],
    [0.1, '#000000', 0.1],
    [0.22, '#ffffff', 0.5],
    [0.32, '#ffffff', 0.06],
    [0.62, '#000000', 0],
    [0.86, '#000000', 0.22],
    [1, '#000000', 0.5],
  ]);

/**
 * What sets one bottle apart from another. Width and label must agree with the body's path, as
 * neither is derived from it.
 */
interface Bottle {
  body: string;
  width: number;
  label: PrintPlan;
  /**
   * Finished markup, drawn last and outside the clip, so it can cover the open neck.
   */
  cap: string;
  isGlass?: boolean;
  /** Height at which the content starts. */
  fill: number;
}

/**
 * Layers shadow, tinted body, content, label, shading, outline and cap. The content is a plain
 * rectangle from fill down to y = 400, cut to shape by the clip. The shading follows the label, so
 * paper and liquid look equally round.
 */
function drawBottle(id: string, look: Look, { body, width, label, cap, isGlass, fill }: Bottle) {
  const inside = motifs[look.motif].colour;
  const liquid = look.motif === 'water' ? '#d9effa' : inside;
  const glass = isGlass ? '#5d3a1a' : '#e6f2f8';
  const { x, y, width: labelWidth, height } = label.field;
  // The round gradient stretches over the rectangle it paints, so that must be as wide as the
  // body. For a width of 126 it runs from x = 137 to 263, with its dark ends on the bottle's
  // sides.
  return `${shadow(id, width)}<clipPath id="${id}body"><path d="${body}"/></clipPath>${round(id)}
<path d="${body}" fill="${glass}" opacity="${isGlass ? 0.95 : 0.8}"/>
<g clip-path="url(#${id}body)"><rect x="100" y="${fill}" width="200" height="${400 - fill}" fill="${liquid}" opacity="${isGlass ? 0.35 : 0.88}"/><rect x="100" y="${fill}" width="200" height="5" fill="#fff" opacity=".5"/>${print(look, label)}<path d="M${x} ${y}h${labelWidth}M${x} ${y + height}h${labelWidth}" stroke="#000" stroke-opacity=".25" stroke-width="1.5"/>
<rect x="${200 - width / 2}" y="40" width="${width}" height="350" fill="url(#${id}round)"/></g>
<path d="${body}" fill="none" stroke="#24323d" stroke-opacity=".28" stroke-width="1.5"/>${cap}`;
}

/**
 * Draws a ribbed cap with x and y at its top left corner. The seven grooves keep 5 units from both
 * sides: a width of 46 sets them (46 - 10) / 6 = 6 apart.
 */
const screwCap = (
  id: string,
  colour: string,
  x: number,
  width: number,
  y: number,
  height: number,
) =>
  `${linear(`${id}cap`, [
    [0, darken(colour, 0.35)],
    [0.25, lighten(colour, 0.4)],
    [0.5, colour],
    [1, darken(colour, 0.45)],
  ])}<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="5" fill="url(#${id}cap)"/><path d="${Array.from({ length: 7 }, (_, index) => `M${x + 5 + (index * (width - 10)) / 6} ${y + 5}v${height - 9}`).join('')}" stroke="#000" stroke-opacity=".2" stroke-width="1.5"/>`;

/**
 * Symmetric around x = 200, from 137 to 263, with its foot at y = 384. The numbers in soda repeat
 * these edges.
 */
const petBody =
  'M181 46V66C181 88 137 98 137 146V214c0 6 5 8 5 14s-5 8-5 14V352c0 22 8 32 26 32h74c18 0 26-10 26-32V242c0-6-5-8-5-14s5-8 5-14V146C263 98 219 88 219 66V46z';

function soda(id: string, look: Look): string {
  // Label offsets count from the field's top at 150, so the name's baseline is at 194. The cap
  // ends at y = 48, below the neck's start at 46, so no gap shows.
  return drawBottle(id, look, {
    body: petBody,
    width: 126,
    fill: 84,
    label: {
      field: { x: 137, y: 150, width: 126, height: 160 },
      name: 44,
      nameSize: 31,
      flavour: 146,
      drawing: 92,
      drawingSize: 62,
    },
    cap: screwCap(id, look.base, 177, 46, 20, 28),
  });
}

function sport(id: string, look: Look): string {
  const body =
    'M170 74V86C170 100 142 108 142 138v40c0 10 10 16 10 30s-10 20-10 30v120c0 18 8 26 24 26h68c16 0 24-8 24-26V238c0-10-10-16-10-30s10-20 10-30v-40c0-30-28-38-28-52V74z';
  // The spout stands on the screw cap's upper edge at y = 50. The cap reaches down to 78 and hides
  // the neck's top at 74.
  const cap = `${screwCap(id, look.accent, 164, 72, 50, 28)}<path d="M182 50V36c0-8 4-10 8-12V12h20v12c4 2 8 4 8 12v14z" fill="${lighten(look.accent, 0.3)}" stroke="#000" stroke-opacity=".2"/><path d="M190 36v12" stroke="#fff" stroke-width="4" opacity=".6"/>`;
  // The body narrows by 10 units on both sides behind the label, so a margin of 14 keeps the text
  // clear of the clip.
  return drawBottle(id, look, {
    body,
    width: 116,
    fill: 96,
    label: {
      field: { x: 142, y: 134, width: 116, height: 206 },
      name: 62,
      nameSize: 29,
      flavour: 186,
      drawing: 122,
      drawingSize: 66,
      margin: 14,
    },
    cap,
  });
}

function glass(id: string, look: Look): string {
  const body =
    'M184 30V104C184 134 150 146 150 186V362c0 14 8 22 22 22h56c14 0 22-8 22-22V186C250 146 216 134 216 104V30z';
  // The wavy edge lies a little below the neck's top at y = 30, so the crown covers the opening.
  const cap = `<path d="M178 14h44l4 20q-4 5-8 0-4 5-8 0-4 5-9 0-4 5-8 0-4 5-8 0-4 5-8 0-4 4-7 0z" fill="${look.base}" stroke="#000" stroke-opacity=".3"/><path d="M184 17h22" stroke="#fff" stroke-width="3" opacity=".6"/>`;
  return drawBottle(id, look, {
    body,
    width: 100,
    isGlass: true,
    fill: 76,
    label: {
      field: { x: 150, y: 202, width: 100, height: 144 },
      name: 36,
      nameSize: 25,
      flavour: 132,
      drawing: 82,
      drawingSize: 56,
      margin: 8,
    },
    cap,
  });
}

/**
 * The foot stays at y = 382 while top moves the rim. The label's positions are shares of the
 * height, so cans of different sizes need no plans of their own.
 */
function can(id: string, look: Look, width = 136, top = 70): string {
  const left = 200 - width / 2;
  const right = 200 + width / 2;
  const body = `M${left + 13} ${top}H${right - 13}L${right} ${top + 24}V356L${right - 12} 382H${left + 12}L${left} 356V${top + 24}z`;
  const height = 382 - top;
  // The metal strips at both ends lie inside the clip, under the shading. The ellipses of the lid
  // come after the clipped group, because they rise up to 8 units above top and would be cut off.
  return `${shadow(id, width)}<clipPath id="${id}body"><path d="${body}"/></clipPath>${round(id)}${linear(
    `${id}lid`,
    [
      [0, '#8f9ba4'],
      [0.3, '#f4f7f9'],
      [0.6, '#b9c3ca'],
      [1, '#7d8890'],
    ],
  )}<g clip-path="url(#${id}body)">${print(look, {
    field: { x: left, y: top, width, height },
    name: height * 0.29,
    nameSize: 36,
    flavour: height * 0.86,
    drawing: height * 0.57,
    drawingSize: Math.min(width * 0.62, 82),
    margin: 12,
  })}<rect x="${left}" y="${top}" width="${width}" height="9" fill="url(#${id}lid)"/><rect x="${left}" y="372" width="${width}" height="12" fill="url(#${id}lid)"/><rect x="${left}" y="${top}" width="${width}" height="${height}" fill="url(#${id}round)"/></g><ellipse cx="200" cy="${top}" rx="${width / 2 - 12}" ry="8" fill="url(#${id}lid)" stroke="#66727b"/><ellipse cx="200" cy="${top}" rx="${width / 2 - 20}" ry="5" fill="#aab5bd"/><ellipse cx="204" cy="${top - 0.5}" rx="13" ry="2.6" fill="#eef2f4" stroke="#7d8890" stroke-width=".8"/>`;
}

/** A box that shows its front, its right side and its top. */
function box(
  id: string,
  look: Look,
  width: number,
  height: number,
  depth: number,
  lid = '',
): string {
  // Centres front and side together. With a width of 220 and a depth of 54, the front runs from x
  // = 63 to 283 and the side ends at 337.
  const left = 200 - (width + depth) / 2;
  const top = 384 - height;
  const right = left + width;
  // Side and top slant upwards by this much, about 23 units for a depth of 54, and make the
  // drawing taller than height.
  const rise = depth * 0.42;
  // The side is darker than the base colour and the top lighter, as if lit from above. Both share
  // the front's corners. The lid is added last, so it covers what lies behind it.
  return `${shadow(id, width + depth)}<clipPath id="${id}front"><rect x="${left}" y="${top}" width="${width}" height="${height}"/></clipPath>${linear(
    `${id}light`,
    [
      [0, '#ffffff', 0.22],
      [0.5, '#ffffff', 0],
      [1, '#000000', 0.16],
    ],
    [0, 0, 1, 1],
  )}<path d="M${right} ${top}l${depth} ${-rise}v${height - 4}L${right} 384z" fill="${darken(look.base, 0.38)}"/><path d="M${right + depth * 0.2} ${top + height * 0.3}l${depth * 0.6} ${-rise * 0.6}v${height * 0.34}l${-depth * 0.6} ${rise * 0.6}z" fill="#fff" opacity=".5"/><path d="M${left} ${top}l${depth} ${-rise}H${right + depth}L${right} ${top}z" fill="${lighten(look.base, 0.28)}"/><g clip-path="url(#${id}front)">${print(
    look,
    {
      field: { x: left, y: top, width, height },
      name: height * 0.24,
      nameSize: Math.min(width * 0.27, 44),
      flavour: height * 0.9,
      drawing: height * 0.56,
      drawingSize: Math.min(width, height) * 0.5,
      margin: 12,
    },
  )}<rect x="${left}" y="${top}" width="${width}" height="${height}" fill="url(#${id}light)"/></g><path d="M${right} ${top}V384" stroke="#fff" stroke-opacity=".35"/>${lid}`;
}

function carton(id: string, look: Look): string {
  // The extra l keeps the cap's gradient id apart from the box's ids. After the move the cap spans
  // y = 58 to 78, with its foot on the top face, which lies between about 75 and 94.
  const lid = `<g transform="translate(12 -10)">${screwCap(`${id}l`, '#f4f6f7', 180, 34, 68, 20)}</g>`;
  return box(id, look, 136, 290, 46, lid);
}

/**
 * The straw is drawn first, so the box's top face covers its lower end.
 */
const smallCarton = (id: string, look: Look) =>
  `<path d="M246 128L262 30l30-14" stroke="#f4f6f7" stroke-width="9" fill="none" stroke-linejoin="round"/><path d="M246 128L262 30l30-14" stroke="#b9c6cf" stroke-width="1.5" fill="none"/>${box(id, look, 124, 240, 44)}`;

/** The zigzag edge of a sealed bag. */
const teeth = (count: number, x: number, y: number, isUpright = false) =>
  `l${x} ${y}l${isUpright ? `${-x} ${y}` : `${x} ${-y}`}`.repeat(count);

/** A bag full of air, welded at both ends. */
function bag(id: string, look: Look): string {
  // Each of the 26 teeth advances 10 units and returns to its starting height, so the upper edge
  // runs from x = 70 to 330 and the lower one back. Another count needs other ends for the curves.
  const body = `M70 34${teeth(26, 5, -5)}C318 70 332 96 334 200 332 300 320 344 330 378${teeth(26, -5, 5)}C80 344 68 300 66 200 68 96 82 70 70 34z`;
  // Foil shades from left to right, fold from top to bottom. Weld lines and creases follow, so the
  // shading doesn't dull them. The printed field is slightly larger than the outline, which leaves
  // no bare edge.
  return `${shadow(id, 260)}<clipPath id="${id}body"><path d="${body}"/></clipPath>${linear(
    `${id}foil`,
    [
      [0, '#000000', 0.38],
      [0.1, '#ffffff', 0.25],
      [0.2, '#ffffff', 0.04],
      [0.5, '#ffffff', 0.1],
      [0.84, '#000000', 0.05],
      [0.93, '#ffffff', 0.2],
      [1, '#000000', 0.42],
    ],
  )}${linear(
    `${id}fold`,
    [
      [0, '#000000', 0.3],
      [0.12, '#ffffff', 0.2],
      [0.25, '#000000', 0],
      [0.8, '#000000', 0],
      [0.9, '#ffffff', 0.14],
      [1, '#000000', 0.36],
    ],
    [0, 0, 0, 1],
  )}<g clip-path="url(#${id}body)">${print(look, {
    field: { x: 62, y: 26, width: 276, height: 360 },
    name: 122,
    nameSize: 62,
    flavour: 312,
    drawing: 212,
    drawingSize: 136,
    margin: 42,
  })}<rect x="60" y="24" width="280" height="364" fill="url(#${id}foil)"/><rect x="60" y="24" width="280" height="364" fill="url(#${id}fold)"/><path d="M60 52h280M60 360h280" stroke="#fff" stroke-opacity=".4" stroke-width="2"/><path d="M60 45h280M60 367h280" stroke="#000" stroke-opacity=".2" stroke-width="1.5"/><path d="M100 66c10 24 6 44 14 66M292 72c-8 20-4 36-14 52M96 338c12-20 8-34 18-50M306 336c-12-16-10-30-20-44" stroke="#fff" stroke-opacity=".35" stroke-width="6" fill="none" stroke-linecap="round"/></g>`;
}

/** A standing pouch with a round foot. */
function pouch(id: string, look: Look): string {
  const body =
    'M88 40H312C306 90 318 140 320 210c1 70 0 120-8 160q-2 8-12 9c-60 7-140 7-200 0q-10-1-12-9C80 330 79 280 80 210 82 140 94 90 88 40z';
  // Uses the shading for round objects at 70% strength, for a softer curve.
  return `${shadow(id, 230)}<clipPath id="${id}body"><path d="${body}"/></clipPath>${round(id)}<g clip-path="url(#${id}body)">${print(
    look,
    {
      field: { x: 78, y: 38, width: 244, height: 348 },
      name: 118,
      nameSize: 50,
      flavour: 298,
      drawing: 200,
      drawingSize: 118,
      margin: 28,
    },
  )}<rect x="78" y="38" width="244" height="350" fill="url(#${id}round)" opacity=".7"/><path d="M80 72h240" stroke="#fff" stroke-opacity=".6" stroke-width="3"/><path d="M80 78h240" stroke="#000" stroke-opacity=".25" stroke-width="1.5"/><path d="M90 336c60 22 160 22 222 0" stroke="#000" stroke-opacity=".25" stroke-width="2" fill="none"/></g>`;
}

/** A wrapped bar, lying flat. */
function bar(id: string, look: Look): string {
  // Nine upright teeth go down 12 units each, from y = 236 to 344. Their points lie at x = 23 and
  // 377, so the field must reach beyond those.
  const body = `M28 236H372${teeth(9, 5, 6, true)}H28${teeth(9, -5, -6, true)}z`;
  const colour = motifs[look.motif].colour;
  const drawPattern: Pattern = patterns[look.pattern];
  const field = { x: 20, y: 230, width: 360, height: 120 };
  // Lays out its own label instead of calling print, since the name stands left of the picture.
  // The turn is around the body's centre at 200, 290 and takes the shadow with it.
  return `<g transform="rotate(-9 200 290)">${shadow(id, 330, 354)}<clipPath id="${id}body"><path d="${body}"/></clipPath>${linear(
    `${id}foil`,
    [
      [0, '#000000', 0.2],
      [0.16, '#ffffff', 0.5],
      [0.36, '#ffffff', 0.05],
      [0.7, '#000000', 0.04],
      [1, '#000000', 0.42],
    ],
    [0, 0, 0, 1],
  )}<g clip-path="url(#${id}body)"><rect x="20" y="230" width="360" height="120" fill="${look.base}"/>${drawPattern(field, look.accent, lighten(look.accent, 0.5))}<circle cx="304" cy="290" r="42" fill="#fff" opacity=".9"/>${drawMotif(look.motif, 304, 290, 66)}${write(look.brand, { x: 158, y: 296, width: 190, size: 50, colour: look.ink, weight: 800, isItalic: true, outline: darken(look.base, 0.35) })}<rect x="58" y="308" width="200" height="20" rx="10" fill="${darken(colour, 0.12)}"/>${write(look.flavour, { x: 158, y: 323, width: 180, size: 14, colour: '#fff' })}<rect x="20" y="230" width="360" height="120" fill="url(#${id}foil)"/><path d="M48 230v120M352 230v120" stroke="#fff" stroke-opacity=".5" stroke-width="2"/></g></g>`;
}

/** A block of chocolate, standing. */
function block(id: string, look: Look): string {
  const body = 'M96 44H304q6 0 6 6V376q0 8-8 8H98q-8 0-8-8V50q0-6 6-6z';
  // The light runs from corner to corner, which suits a flat front. The trim lines come after it
  // and keep their full colour.
  return `${shadow(id, 220)}<clipPath id="${id}body"><path d="${body}"/></clipPath>${linear(
    `${id}light`,
    [
      [0, '#ffffff', 0.35],
      [0.3, '#ffffff', 0],
      [0.75, '#000000', 0.05],
      [1, '#000000', 0.28],
    ],
    [0, 0, 1, 1],
  )}<g clip-path="url(#${id}body)">${print(look, {
    field: { x: 90, y: 44, width: 220, height: 340 },
    name: 76,
    nameSize: 46,
    flavour: 306,
    drawing: 184,
    drawingSize: 136,
    margin: 20,
  })}<rect x="90" y="44" width="220" height="340" fill="url(#${id}light)"/><path d="M90 62h220M90 368h220" stroke="#e9c46a" stroke-width="3"/></g>`;
}

/** Stacked crisps in a tube with a lid. */
function tube(id: string, look: Look): string {
  // Wider than the tube by 4 units on both sides, so it is added outside the clip. Its shading
  // needs the gradient defined with the tube.
  const lid = `<rect x="142" y="26" width="116" height="20" rx="6" fill="#eef3f6"/><rect x="142" y="26" width="116" height="20" rx="6" fill="url(#${id}round)" opacity=".6"/>`;
  return `${shadow(id, 110)}<clipPath id="${id}body"><rect x="146" y="40" width="108" height="344" rx="6"/></clipPath>${round(id)}<g clip-path="url(#${id}body)">${print(
    look,
    {
      field: { x: 146, y: 40, width: 108, height: 344 },
      name: 92,
      nameSize: 34,
      flavour: 284,
      drawing: 186,
      drawingSize: 82,
    },
  )}<rect x="146" y="40" width="108" height="344" fill="url(#${id}round)"/><rect x="146" y="374" width="108" height="10" fill="#c7d0d6"/></g>${lid}`;
}

/**
 * Shrinks around the point 200, 386 near the foot, so a small pack stays on the floor. With a
 * scale of 0.8, y = 26 moves to 386 - 360 * 0.8 = 98.
 */
const smaller = (drawing: string, scale: number) =>
  `<g transform="translate(200 386) scale(${scale}) translate(-200 -386)">${drawing}</g>`;

type Draw = (id: string, look: Look) => string;

/** Heights of the drawings, within a total height of 400. */
export const packHeights = {
  bag: 358,
  bar: 160,
  block: 342,
  box: 274,
  can: 320,
  carton: 330,
  flatBox: 190,
  glass: 372,
  pouch: 348,
  slimCan: 340,
  smallBag: 288,
  smallCan: 274,
  smallCarton: 340,
  smallSoda: 306,
  soda: 364,
  sport: 374,
  tube: 360,
};

/**
 * A pack without a height, or a height without a pack, is a type error here, so extend both tables
 * together.
 */
export const packs = {
  bag,
  bar,
  block,
  box: (id, look) => box(id, look, 220, 250, 54),
  can: (id, look) => can(id, look),
  carton,
  flatBox: (id, look) => box(id, look, 262, 168, 52),
  glass,
  pouch,
  // Narrower and taller than the plain can: its height is 382 - 52 = 330.
  slimCan: (id, look) => can(id, look, 106, 52),
  smallBag: (id, look) => smaller(bag(id, look), 0.8),
  smallCan: (id, look) => smaller(can(id, look, 112, 70), 0.86),
  smallCarton: (id, look) => smaller(smallCarton(id, look), 0.92),
  smallSoda: (id, look) => smaller(soda(id, look), 0.84),
  soda,
  sport,
  tube,
} satisfies Record<keyof typeof packHeights, Draw>;

export type PackName = keyof typeof packs;

/** Draws a pack. `id` is a prefix for its element ids, which must be unique in a document. */
export function drawPack(name: PackName, look: Look, id: string): string {
  const draw: Draw = packs[name];
  return draw(id, look);
}
