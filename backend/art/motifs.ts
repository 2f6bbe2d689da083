import { darken, lighten } from './paint';

// Small drawings of a product's flavour, for its pack. Each is 100 by 100.

interface Motif {
  /** Colour of the flavour, and of the content of a clear bottle. */
  colour: string;
  draw: string;
}

const leaf = (x: number, y: number, turn: number, colour = '#4f9a35') =>
  `<path transform="translate(${x} ${y}) rotate(${turn})" d="M0 0C6-14 24-16 34-6 26 8 10 10 0 0z" fill="${colour}"/><path transform="translate(${x} ${y}) rotate(${turn})" d="M3-1C12-6 20-7 29-6" stroke="${lighten(colour, 0.45)}" stroke-width="1.5" fill="none"/>`;

const shine = (x: number, y: number, r: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.6}" fill="#fff" opacity=".45" transform="rotate(-30 ${x} ${y})"/>`;

/** A halved citrus fruit in front of a whole one. */
function citrus(rind: string, flesh: string): string {
  const segments = Array.from(
    { length: 8 },
    (_, index) =>
      `<path transform="rotate(${index * 45} 40 58)" d="M40 55L31.5 32Q40 27 48.5 32z" fill="${flesh}"/>`,
  ).join('');
  return `<circle cx="66" cy="40" r="29" fill="${rind}"/><circle cx="66" cy="40" r="29" fill="${darken(rind, 0.25)}" opacity=".25"/>${shine(74, 26, 8)}${leaf(62, 14, -20)}<circle cx="40" cy="58" r="36" fill="${rind}"/><circle cx="40" cy="58" r="31.5" fill="#fff8e6"/>${segments}<circle cx="40" cy="58" r="3" fill="#fff8e6"/>`;
}

function fruit(colour: string, blush: string): string {
  return `<path d="M50 26C34 12 10 24 12 52c2 26 20 40 38 38 18 2 36-12 38-38 2-28-22-40-38-26z" fill="${colour}"/><path d="M50 26c18-12 40 0 38 26-2 26-20 40-38 38 22-8 24-44 0-64z" fill="${blush}" opacity=".55"/>${shine(30, 40, 9)}<path d="M50 28c0-10 3-16 8-20" stroke="#6b4523" stroke-width="4" fill="none" stroke-linecap="round"/>${leaf(56, 14, -8)}`;
}

function berries(colour: string): string {
  const places = [
    [50, 30],
    [34, 38],
    [66, 38],
    [26, 54],
    [50, 50],
    [74, 54],
    [38, 66],
    [62, 66],
    [50, 80],
  ];
  const balls = places
    .map(
      ([x = 0, y = 0]) =>
        `<circle cx="${x}" cy="${y}" r="13" fill="${colour}" stroke="${darken(colour, 0.3)}" stroke-width="1"/>${shine(x - 4, y - 5, 4)}`,
    )
    .join('');
  return `${balls}${leaf(50, 18, -150)}${leaf(50, 18, -28)}`;
}

function cherries(colour: string): string {
  return `<path d="M60 10C46 26 36 38 30 56M60 10c4 18 8 30 12 44" stroke="#5b7a2c" stroke-width="4" fill="none"/>${leaf(58, 12, 20)}<circle cx="29" cy="68" r="21" fill="${colour}"/><circle cx="72" cy="68" r="21" fill="${darken(colour, 0.15)}"/>${shine(22, 60, 6)}${shine(65, 60, 6)}`;
}

const melon =
  '<path d="M6 34h88c0 30-18 52-44 52S6 64 6 34z" fill="#2f8f46"/><path d="M12 34h76c0 26-15 45-38 45S12 60 12 34z" fill="#f4f8e2"/><path d="M16 34h68c0 23-13 40-34 40S16 57 16 34z" fill="#ee4256"/><path d="M34 44l3 7M50 46v8M66 44l-3 7M42 59l2 6M58 59l-2 6" stroke="#3b1c1c" stroke-width="4" stroke-linecap="round"/>';

const pineapple = `<path d="M50 30C38 18 40 8 34 2c10 2 14 8 16 14C52 8 56 2 66 2c-6 8-4 16-16 28z" fill="#3d8b3a"/><path d="M50 32C34 18 26 20 18 16c14 18 22 18 32 18s20 0 32-18c-8 4-16 2-32 16z" fill="#5aa846"/><ellipse cx="50" cy="64" rx="25" ry="32" fill="#f2b01e"/><path d="M30 46l42 38M26 62l30 30M42 34l32 30M70 46L28 84M74 62L44 92M58 34L26 64" stroke="#b97710" stroke-width="2.5"/>`;

const ice = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><rect width="34" height="34" rx="7" fill="#dff1fb" opacity=".85"/><rect x="4" y="4" width="14" height="9" rx="4" fill="#fff"/></g>`;
const fizz =
  '<g fill="#fff" opacity=".8"><circle cx="20" cy="24" r="4"/><circle cx="80" cy="18" r="5"/><circle cx="88" cy="56" r="3"/><circle cx="14" cy="62" r="3"/><circle cx="56" cy="12" r="3"/></g>';

const cola = `<circle cx="50" cy="52" r="40" fill="#3c130a"/><path d="M12 46c20-14 52 12 76-4 6 30-14 50-38 50S8 74 12 46z" fill="#6a2412"/>${ice(24, 26, -12)}${ice(52, 34, 16)}${fizz}`;

const ginger =
  '<path d="M12 60c2-14 18-18 26-14-4-14 4-26 14-24 8 2 8 12 6 20 12-8 30-4 30 8 0 10-12 14-22 10 4 12 0 26-12 26-10 0-12-10-10-18-14 8-34 6-32-8z" fill="#d9a55c"/><path d="M20 58c8 4 14 2 20-4M54 30c-6 8-6 16-2 22M78 52c-8-2-14 2-20 6M52 78c0-8-2-12-6-18" stroke="#a8763a" stroke-width="3" fill="none"/>';

const drop = (colour: string) =>
  `<path d="M50 6c20 28 30 42 30 56a30 30 0 0 1-60 0C20 48 30 34 50 6z" fill="${colour}"/><path d="M32 60c0 14 8 22 18 23" stroke="#fff" stroke-width="6" stroke-linecap="round" fill="none" opacity=".7"/>`;

const bolt = (colour: string) =>
  `<path d="M60 4L18 56h24L34 96l46-56H54z" fill="${colour}" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>`;

const tea = `${leaf(18, 58, -40, '#3f8f3a')}${leaf(44, 44, -78, '#5aa846')}${leaf(52, 62, -14, '#2f7d32')}<path d="M14 90C28 70 44 62 70 56" stroke="#4d6b2c" stroke-width="3" fill="none"/>`;

const bean = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><ellipse rx="15" ry="21" fill="#5a3118"/><path d="M-3-20C7-8-8 6 3 20" stroke="#2f1607" stroke-width="3.5" fill="none"/>${shine(-7, -8, 4)}</g>`;
const coffee = `${bean(34, 36, -30)}${bean(68, 44, 24)}${bean(42, 74, 70)}`;

/** A crisp, curved like a saddle. */
const crisp = (x: number, y: number, turn: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})"><path d="M-34 4C-32-18-8-28 12-24 32-20 40-4 32 12 22 28-2 26-16 22-28 18-36 14-34 4z" fill="#f6c445" stroke="#c98716" stroke-width="2"/><path d="M-26 6C-16-8 12-12 26-4" stroke="#fbe39a" stroke-width="5" fill="none" stroke-linecap="round"/><circle cx="-8" cy="12" r="2.5" fill="#d18d1b"/><circle cx="14" cy="8" r="2" fill="#d18d1b"/><circle cx="2" cy="-14" r="2" fill="#d18d1b"/></g>`;
const crisps = `${crisp(38, 34, -18)}${crisp(66, 52, 28)}${crisp(40, 72, 4)}`;

/** Two crisps below a small drawing of their flavour. */
const crispsWith = (small: string) =>
  `${crisp(36, 38, -18)}${crisp(52, 70, 12)}<g transform="translate(50 16) scale(.5)">${small}</g>`;

const salt =
  '<g fill="#fff" stroke="#9fb7c6" stroke-width="2"><rect x="20" y="18" width="22" height="22" rx="3" transform="rotate(18 31 29)"/><rect x="56" y="22" width="26" height="26" rx="3" transform="rotate(-22 69 35)"/><rect x="34" y="54" width="30" height="30" rx="3" transform="rotate(8 49 69)"/></g>';
const cheese =
  '<path d="M6 58L70 18c12 2 22 14 24 30v34H6z" fill="#f7b92c"/><path d="M6 58L94 48v34H6z" fill="#fcd45c"/><circle cx="30" cy="68" r="7" fill="#e09a15"/><circle cx="62" cy="66" r="9" fill="#e09a15"/><circle cx="80" cy="58" r="4" fill="#e09a15"/>';
const chilli =
  '<path d="M22 22c10 30 30 44 66 50-34 16-74 0-80-36-2-10 6-18 14-14z" fill="#d5231c"/><path d="M22 24C18 12 24 6 32 4" stroke="#3e8b35" stroke-width="7" fill="none" stroke-linecap="round"/><path d="M20 40c8 16 20 26 36 32" stroke="#ff8d78" stroke-width="4" fill="none" stroke-linecap="round"/>';
const onion =
  '<path d="M50 6c4 16 38 22 38 52 0 24-20 36-38 36S12 82 12 58C12 28 46 22 50 6z" fill="#f3ecd8" stroke="#cbb98a" stroke-width="2"/><path d="M50 10c-8 24-18 34-14 80M50 10c8 24 18 34 14 80M50 10v82" stroke="#b9d08b" stroke-width="3" fill="none"/>';
const herb = `${leaf(50, 84, -150, '#4c9140')}${leaf(50, 66, -30, '#62a84e')}${leaf(50, 52, -150, '#4c9140')}${leaf(50, 36, -40, '#62a84e')}<path d="M50 96V22" stroke="#3d6f2e" stroke-width="4"/>`;
const flame =
  '<path d="M52 4c6 20 32 30 32 58 0 20-14 34-34 34S16 82 16 62c0-14 8-22 14-32 4 8 8 10 12 10 2-14 2-24 10-36z" fill="#e2571c"/><path d="M52 44c4 12 16 16 16 30 0 12-8 20-18 20s-18-8-18-20c0-8 4-12 8-18 6 4 10-4 12-12z" fill="#ffc93c"/>';

const nacho = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M0-32Q4-34 7-29L32 18q2 6-5 7h-54q-7-1-5-7L-7-29q3-5 7-3z" fill="#efb336" stroke="#bd7c12" stroke-width="2"/><g fill="#c98718"><circle cx="-8" cy="6" r="2.5"/><circle cx="8" cy="-6" r="2"/><circle cx="12" cy="14" r="2.5"/><circle cx="-16" cy="16" r="2"/></g></g>`;
const nachos = `${nacho(36, 42, -16)}${nacho(68, 54, 30)}${nacho(42, 74, 184)}`;

const popped = (x: number, y: number, colour: string) =>
  `<g transform="translate(${x} ${y})"><circle cx="-10" cy="-2" r="12" fill="${colour}"/><circle cx="9" cy="-8" r="13" fill="${lighten(colour, 0.35)}"/><circle cx="4" cy="9" r="13" fill="${colour}"/><path d="M-4 2c4-6 8-6 10 0" stroke="#c48a2a" stroke-width="3" fill="none"/></g>`;
const popcorn = (colour: string) =>
  `${popped(30, 34, colour)}${popped(68, 30, colour)}${popped(50, 56, colour)}${popped(24, 74, colour)}${popped(74, 74, colour)}`;

const puff = (x: number, y: number, turn: number) =>
  `<path transform="translate(${x} ${y}) rotate(${turn})" d="M-30 4c0-14 12-16 22-12 8-8 34-8 36 6 2 12-12 14-20 12-14 10-38 8-38-6z" fill="#f5942c" stroke="#cd6b12" stroke-width="2"/>`;
const puffs = `${puff(40, 28, -14)}${puff(62, 52, 20)}${puff(38, 76, -4)}`;

function cookie(dough: string, bits: string): string {
  const dots = [
    [34, 34],
    [60, 26],
    [72, 50],
    [44, 56],
    [62, 74],
    [28, 66],
  ];
  return `<circle cx="50" cy="52" r="41" fill="${darken(dough, 0.2)}"/><circle cx="50" cy="49" r="40" fill="${dough}"/>${dots.map(([x = 0, y = 0]) => `<circle cx="${x}" cy="${y}" r="6.5" fill="${bits}"/>${shine(x - 2, y - 2, 2)}`).join('')}`;
}

const sandwich = (cream: string) =>
  `<circle cx="52" cy="60" r="36" fill="#5b3518"/><circle cx="50" cy="54" r="37" fill="${cream}"/><circle cx="48" cy="46" r="37" fill="#c98d4b"/><circle cx="48" cy="46" r="28" fill="none" stroke="#9d6329" stroke-width="3" stroke-dasharray="5 5"/><circle cx="48" cy="46" r="10" fill="#9d6329"/>`;

const cracker = (colour: string) =>
  `<g transform="rotate(-10 50 50)"><rect x="12" y="12" width="76" height="76" rx="10" fill="${darken(colour, 0.2)}"/><rect x="12" y="9" width="76" height="76" rx="10" fill="${colour}"/><g fill="${darken(colour, 0.35)}">${[30, 50, 70].map((x) => [28, 48, 68].map((y) => `<circle cx="${x}" cy="${y}" r="3.5"/>`).join('')).join('')}</g></g>`;

const oat =
  '<path d="M50 96C50 60 50 40 52 8" stroke="#b88a35" stroke-width="4" fill="none"/>' +
  [20, 36, 52, 68]
    .map(
      (y) =>
        `<path d="M51 ${y + 14}C34 ${y + 12} 28 ${y} 28 ${y - 10} 42 ${y - 8} 50 ${y} 51 ${y + 14}zM51 ${y + 14}C68 ${y + 12} 74 ${y} 74 ${y - 10} 60 ${y - 8} 52 ${y} 51 ${y + 14}z" fill="#e3b65b" stroke="#b88a35" stroke-width="1.5"/>`,
    )
    .join('');
const honey = `${oat}<path d="M78 50c8 12 12 18 12 25a12 12 0 0 1-24 0c0-7 4-13 12-25z" fill="#f0a41c"/>`;

const nut = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M0-30c14 0 18 12 12 22 0 4 0 6 2 12 4 12-2 26-14 26S-18 16-14 4c2-6 2-8 2-12-6-10-2-22 12-22z" fill="#d9a662" stroke="#9f6e31" stroke-width="2"/><path d="M-6-20v10M5-20v10M-7 10v10M6 10v10" stroke="#b5813f" stroke-width="2"/></g>`;
const peanuts = `${nut(36, 46, -28)}${nut(68, 54, 34)}`;
const almond = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M0-28c16 12 18 36 0 48-18-12-16-36 0-48z" fill="#a8622c"/><path d="M0-22v36M-7-12v22M7-12v22" stroke="#7d431a" stroke-width="2"/></g>`;
const almonds = `${almond(32, 42, -24)}${almond(64, 38, 18)}${almond(50, 74, 74)}`;
const cashew = (x: number, y: number, turn: number) =>
  `<path transform="translate(${x} ${y}) rotate(${turn})" d="M-26-8C-22 14 12 20 26-4c4-10-8-16-14-8-6 8-18 8-22-2-4-10-18-6-16 6z" fill="#f0d49a" stroke="#c69a52" stroke-width="2"/>`;
const cashews = `${cashew(38, 32, -10)}${cashew(64, 56, 40)}${cashew(36, 76, 170)}`;
const pistachio = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><ellipse rx="16" ry="24" fill="#e9d3a4" stroke="#bf9d62" stroke-width="2"/><path d="M0-22C12-10 12 10 0 22-6 10-6-10 0-22z" fill="#8fae3f"/></g>`;
const pistachios = `${pistachio(32, 38, -20)}${pistachio(68, 44, 24)}${pistachio(46, 74, 80)}`;

function chocolate(colour: string): string {
  const square = (x: number, y: number) =>
    `<rect x="${x}" y="${y}" width="26" height="26" rx="3" fill="${colour}"/><path d="M${x} ${y + 26}V${y}h26l-6 6h-14v14z" fill="#fff" opacity=".2"/>`;
  const squares = [10, 37, 64].map((x) => [10, 37, 64].map((y) => square(x, y)).join('')).join('');
  return `<g transform="rotate(-12 50 50)"><rect x="7" y="7" width="86" height="86" rx="5" fill="${darken(colour, 0.35)}"/>${squares}</g>`;
}

const motif = (colour: string, draw: string): Motif => ({ colour, draw });

export const motifs = {
  almond: motif('#8d4a1c', almonds),
  apple: motif('#8fc23c', fruit('#9ccb3b', '#d8352a')),
  apricot: motif('#f2994a', fruit('#f7a541', '#e8622c')),
  bacon: motif('#c0392b', crispsWith(flame)),
  barbecue: motif('#8e2f14', crispsWith(flame)),
  berry: motif('#b81f5a', berries('#cf2a63')),
  blackcurrant: motif('#4b1f5e', berries('#542a70')),
  caramel: motif('#c07a2c', drop('#c97f2e')),
  cashew: motif('#c69a52', cashews),
  cheese: motif('#f0a21c', crispsWith(cheese)),
  cherry: motif('#7a0f24', cherries('#c41230')),
  chicken: motif('#e0a11c', crispsWith(herb)),
  chilli: motif('#c8201a', crispsWith(chilli)),
  chocolate: motif('#5a2e17', chocolate('#6b3a1e')),
  chocolateChip: motif('#7a4a22', cookie('#d99d57', '#4a2410')),
  coffee: motif('#6b4226', coffee),
  cola: motif('#4a1a0c', cola),
  corn: motif('#e3a020', nachos),
  cracker: motif('#d8a24c', cracker('#ecc27a')),
  cranberry: motif('#b3172d', berries('#c81e3a')),
  cream: motif('#e9d9b8', sandwich('#fff3d6')),
  darkChocolate: motif('#35190c', chocolate('#3f2112')),
  energy: motif('#d7b21a', bolt('#ffd21f')),
  ginger: motif('#d9a55c', ginger),
  grapefruit: motif('#f0766b', citrus('#f58b5a', '#ef5a5f')),
  greenTea: motif('#7da63a', tea),
  hazelnut: motif('#8a5a2e', almonds),
  honey: motif('#e0991e', honey),
  iceBlue: motif('#2a8fd6', drop('#2f9be6')),
  jalapeno: motif(
    '#4d8f2b',
    crispsWith(chilli.replaceAll('#d5231c', '#4d9a2e').replaceAll('#ff8d78', '#b6e08a')),
  ),
  lemon: motif('#f2d22e', citrus('#f6d32d', '#f9e46b')),
  lime: motif('#9ccb3b', citrus('#7fb832', '#c3e07a')),
  mango: motif('#f5a623', fruit('#f8b133', '#e5572b')),
  milkChocolate: motif('#7a4524', chocolate('#8a5230')),
  mint: motif(
    '#2f9e77',
    `${chocolate('#3f2112')}${leaf(40, 40, -30, '#35a36f')}${leaf(60, 54, 20, '#2f8f60')}`,
  ),
  mixedNuts: motif('#9f6e31', `${nut(30, 44, -28)}${almond(64, 34, 18)}${cashew(60, 74, 20)}`),
  oat: motif('#c99a3f', oat),
  onion: motif('#7da63a', crispsWith(onion)),
  orange: motif('#f58a1f', citrus('#f5861f', '#fba53a')),
  passionfruit: motif('#f2b61e', citrus('#6d2a5c', '#f2b61e')),
  peach: motif('#f3a26d', fruit('#fbb45f', '#ee6a4b')),
  peanut: motif('#c48a45', peanuts),
  pineapple: motif('#f2c230', pineapple),
  pistachio: motif('#8fae3f', pistachios),
  pizza: motif('#d0462a', crispsWith(cheese)),
  popcorn: motif('#f1c766', popcorn('#f7e7b8')),
  caramelPopcorn: motif('#d08a34', popcorn('#e3a552')),
  puffs: motif('#f08a20', puffs),
  raspberry: motif('#d3174f', berries('#e02a5c')),
  rosemary: motif('#6f9450', crispsWith(herb)),
  salt: motif('#e9a92a', crisps),
  saltOnly: motif('#9fb7c6', salt),
  seaweed: motif('#2f6b4f', cracker('#f1e3c4')),
  sesame: motif('#c98f3a', cracker('#dca55a')),
  soda: motif(
    '#cfe8f5',
    `<circle cx="50" cy="52" r="38" fill="#bfe2f4"/>${ice(26, 30, -10)}${ice(50, 42, 18)}${fizz}`,
  ),
  sourCream: motif('#5c9a3c', crispsWith(herb)),
  strawberry: motif('#e23b52', sandwich('#f6a0ae')),
  tropical: motif('#f7931e', pineapple),
  vinegar: motif('#2f7fa8', crispsWith(drop('#4aa3cf'))),
  water: motif('#bfe4f7', drop('#4fb3e8')),
  watermelon: motif('#ee4256', melon),
  whiteChocolate: motif('#ead9b4', chocolate('#f3e6c8')),
} as const satisfies Record<string, Motif>;

export type MotifName = keyof typeof motifs;

export function drawMotif(name: MotifName, x: number, y: number, size: number): string {
  return `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 100})">${motifs[name].draw}</g>`;
}
