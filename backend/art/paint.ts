// Helper functions for all drawings. Images are SVG strings, which are created for each request.

/** Mixes two colours "#rrggbb". `share` is the part of the second one, from 0 to 1. */
export function mix(colour: string, other: string, share: number): string {
  const channel = (text: string, place: number) =>
    Number.parseInt(text.slice(place, place + 2), 16);
  const mixed = [1, 3, 5].map((place) => {
    const from = channel(colour, place);
    return Math.round(from + (channel(other, place) - from) * share)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${mixed.join('')}`;
}

export const darken = (colour: string, share: number) => mix(colour, '#000000', share);
export const lighten = (colour: string, share: number) => mix(colour, '#ffffff', share);

type Stop = [offset: number, colour: string, opacity?: number];

function stops(list: Stop[]): string {
  return list
    .map(
      ([offset, colour, opacity = 1]) =>
        `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('');
}

/**
 * Creates a linear gradient from left to right, or along the given line, in fractions of the
 * painted box.
 */
export function linear(id: string, list: Stop[], line = [0, 0, 1, 0]): string {
  const [x1, y1, x2, y2] = line;
  return `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops(list)}</linearGradient>`;
}

export function radial(id: string, list: Stop[]): string {
  return `<radialGradient id="${id}">${stops(list)}</radialGradient>`;
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

function escapeText(text: string): string {
  return text.replaceAll(/[&<>"]/g, (sign) => entities[sign]!);
}

interface TextStyle {
  x: number;
  /** Vertical position of the text's baseline. */
  y: number;
  /** Maximum width. Longer text gets smaller. */
  width: number;
  size: number;
  colour: string;
  weight?: number;
  isItalic?: boolean;
  spacing?: number;
  outline?: string;
}

/** Average width of a letter, as a share of its height. */
const letterWidth = 0.6;

/**
 * Draws a centred line of text. An SVG image can't include fonts, so the text is forced to its
 * calculated width.
 */
export function write(text: string, style: TextStyle): string {
  const { x, y, width, colour, weight = 700, isItalic, spacing = 0, outline } = style;
  const size = Math.min(style.size, width / (text.length * (letterWidth + spacing)));
  const length = Math.min(width, text.length * size * (letterWidth + spacing));
  const rim = outline
    ? ` stroke="${outline}" stroke-width="${(size / 7).toFixed(1)}" paint-order="stroke" stroke-linejoin="round"`
    : '';
  return `<text x="${x}" y="${y}" text-anchor="middle" font-family="'Trebuchet MS','Avenir Next','DejaVu Sans',Verdana,sans-serif" font-size="${size.toFixed(1)}" font-weight="${weight}"${isItalic ? ' font-style="italic"' : ''} fill="${colour}"${rim} textLength="${length.toFixed(1)}" lengthAdjust="spacingAndGlyphs">${escapeText(text)}</text>`;
}

export function svg(width: number, height: number, content: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`;
}

/** Moves a drawing of 400 by 400. The coordinates are those of its bottom centre. */
export function place(drawing: string, x: number, foot: number, size: number, turn = 0): string {
  const scale = size / 400;
  return `<g transform="translate(${x} ${foot}) rotate(${turn}) scale(${scale}) translate(-200 -388)">${drawing}</g>`;
}
