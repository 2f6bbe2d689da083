import { readChannels, writeChannels } from './colors';

// Calculates all colours of a loyalty tier from the single colour that the server sends for it.

interface Hsl {
  /** Hue in whole degrees. */
  h: number;
  /** Saturation in whole percent, as is the lightness. */
  s: number;
  l: number;
}

export interface TierColors {
  /** Colour of the hexagon in the crown's icon. */
  outer: string;
  /** Colour of the crown. */
  inner: string;
  /** Colour of the hexagon's outline. */
  stroke: string;
  textColor: string;
}

export const defaultTierColor = '#FFDFB2';

/** Common tiers are recognised by their colour and have manually chosen icon colours. */
const presets = [
  { looks: [defaultTierColor], threshold: 10, hexagon: '#F8CB8B', crown: '#BE6F00' },
  {
    looks: ['#D9DCDE', '#D9D9D9', '#CCCCCC'],
    threshold: 15,
    hexagon: '#D9DCDE',
    crown: '#6C767F',
  },
  { looks: ['#FFF6C9', '#FDDA0D'], threshold: 15, hexagon: '#FFE76E', crown: '#CD9324' },
  {
    looks: ['#41474C', '#3A4045', '#484E54'],
    threshold: 15,
    hexagon: '#FFFFFF',
    crown: '#161819',
  },
];

/** Converts a colour from a server to one that can be rendered. */
export function ensureHashPrefix(value: unknown): string {
  const digits = typeof value === 'string' ? value.trim().replace(/^#/, '') : '';
  return /^[\da-f]{6}([\da-f]{2})?$/i.test(digits) ? `#${digits}` : defaultTierColor;
}

function hexToHSL(color: string): Hsl {
  const [r, g, b] = readChannels(color).map((value) => value / 255) as [number, number, number];
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const l = (max + min) / 2;
  const d = max - min;
  if (d === 0) return { h: 0, s: 0, l: Math.round(l * 100) };
  const s = d / (l > 0.5 ? 2 - max - min : max + min);
  const sixths =
    max === r ? (g - b) / d + (g < b ? 6 : 0) : max === g ? (b - r) / d + 2 : (r - g) / d + 4;
  return {
    h: Math.round((sixths / 6) * 360) % 360,
    s: Math.round(s * 100),
    l: Math.round(l * 100),
  };
}

function HSLToHex({ h, s, l }: Hsl): string {
  const lightness = l / 100;
  const chroma = (1 - Math.abs(2 * lightness - 1)) * (s / 100);
  const x = chroma * (1 - Math.abs(((h / 60) % 2) - 1));
  const sectors = [
    [chroma, x, 0],
    [x, chroma, 0],
    [0, chroma, x],
    [0, x, chroma],
    [x, 0, chroma],
    [chroma, 0, x],
  ];
  const darkest = lightness - chroma / 2;
  const channels = sectors[Math.floor(h / 60)] ?? [];
  return writeChannels(channels.map((value) => (value + darkest) * 255));
}

/** Returns true if texts on a colour are white, false if they are black. */
export function shouldUseWhiteText(color: string): boolean {
  const [red, green, blue] = readChannels(color).map((value) => {
    const share = value / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue < 0.5;
}

export const getTextColor = (color: string): string =>
  shouldUseWhiteText(color) ? '#FFFFFF' : '#000000';

function isColorSimilar(one: string, other: string, threshold: number): boolean {
  const [a, b] = [hexToHSL(one), hexToHSL(other)];
  const turn = Math.abs(a.h - b.h);
  const distance = 0.5 * Math.min(turn, 360 - turn) + Math.abs(a.s - b.s) + Math.abs(a.l - b.l);
  return distance <= threshold;
}

// Aliases that read like the limits that they apply.
const atMost = Math.min;
const atLeast = Math.max;

/**
 * Returns the colours of hexagon and crown, for a colour that is neither a preset nor very dark.
 */
function matchIcon({ h, s, l }: Hsl): { outer: Hsl; inner: Hsl } {
  if (h >= 20 && h <= 60) {
    return {
      outer: { h: 35, s: atMost(100, s + 25), l: atLeast(50, l - 15) },
      inner: { h: 32, s: 100, l: 37 },
    };
  }
  if ((h >= 180 && h <= 240) || s < 15) {
    return {
      outer: { h, s: atMost(15, s), l: atLeast(65, l - 10) },
      inner: { h, s: atMost(10, s), l: atLeast(35, l - 35) },
    };
  }
  if (h > 60 && h < 180) {
    return {
      outer: { h, s: atMost(80, s + 20), l: atLeast(40, l - 15) },
      inner: { h, s: atMost(90, s + 10), l: atLeast(25, l - 30) },
    };
  }
  return {
    outer: { h, s: atMost(90, s + 20), l: atLeast(40, l - 10) },
    inner: { h, s: atMost(95, s + 15), l: atLeast(25, l - 30) },
  };
}

/** All colours for a tier of the loyalty programme, from the one that the server has for it. */
export function generateTierColors(color: string): TierColors {
  const textColor = getTextColor(color);
  const preset = presets.find(({ looks, threshold }) =>
    looks.some((look) => isColorSimilar(color, look, threshold)),
  );
  if (preset) {
    return { outer: preset.hexagon, inner: preset.crown, stroke: preset.crown, textColor };
  }
  const background = hexToHSL(color);
  const { h, l } = background;
  const icon =
    l < 25 ? { outer: { h, s: 0, l: 90 }, inner: { h, s: 0, l: 10 } } : matchIcon(background);
  // On a very light colour, a similar crown would be indistinguishable from the hexagon.
  const inner = HSLToHex(l > 85 ? { ...icon.inner, l: 35 } : icon.inner);
  return { outer: HSLToHex(icon.outer), inner, stroke: inner, textColor };
}

/** A colour scaled towards black; a negative percentage makes it lighter. Not used by the app. */
export const darkenColor = (color: string, percent: number): string =>
  writeChannels(readChannels(color).map((value) => value * (1 - percent / 100)));

function shiftCrown({ h, s, l }: Hsl): Hsl {
  if (l < 30) return { h, s: atMost(100, s + 15), l: atMost(90, l + 35) };
  if (l > 70) return { h, s: atMost(100, s + 30), l: atLeast(25, l - 45) };
  if (s > 60) return { h, s: atMost(100, s + 10), l: atLeast(20, l - 30) };
  return { h, s: atMost(100, s + 40), l: atLeast(25, l - 25) };
}

function tintCrown(crown: Hsl, { h, s, l }: Hsl): Hsl {
  if (h >= 20 && h <= 60) return s < 50 && l > 60 ? { h: 30, s: 70, l: 35 } : crown;
  if ((h >= 180 && h <= 240) || s < 15) return { ...crown, s: atMost(15, crown.s) };
  if (h < 90 || h > 150) return crown;
  return { ...crown, s: atMost(70, crown.s), l: atLeast(25, crown.l - 10) };
}

/** Colour of a crown without a hexagon. Not used by the app. */
export function generateCrownColor(color: string): string {
  const background = hexToHSL(color);
  const crown = tintCrown(shiftCrown(background), background);
  if (background.l > 90 && background.s < 10) return HSLToHex({ h: crown.h, s: 20, l: 40 });
  return HSLToHex(background.s < 20 ? { ...crown, s: atMost(20, crown.s) } : crown);
}
