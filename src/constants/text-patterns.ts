export const SYSTEM_INFO_REGEX = /<[^>]+>/gi;
/** Whether a reward's proof holds markup. */
export const REWARD_PROOF_REGEX = /<\/?[^>]*>|&#/;
export const REWARD_PROOF_BULLET_REGEX = /<li\b[^>]*>/;

export const TYPOGRAPHIC_APOSTROPHES_REGEX = /[\u2018\u2019]/g;
export const TYPOGRAPHIC_QUOTES_REGEX = /[\u201C\u201D]/g;
export const DASHES_REGEX = /[\u2013\u2014]/g;

export const DECIMAL_SANITIZE_REGEX = /[^\d.]/g;

/** Whether an address ends in a file's name. */
export const FILE_EXTENSION_REGEX = /\/[^/?]+\.[^/]+$/;

// A label is one repetition that begins and ends with a letter or digit. A repeated group inside a
// repeated group would take minutes on a long text that is no address.
const label = '[a-z\\d](?:[a-z\\d-]{0,61}[a-z\\d])?';

export const VALID_URL_REGEX = new RegExp(
  `^(?:https?:\\/\\/)?(?:(?:${label}\\.)+[a-z]{2,}|\\d{1,3}(?:\\.\\d{1,3}){3})(?::\\d+)?` +
    '(?:\\/[-a-z\\d%_.~+]*)*(?:\\?[;&a-z\\d%_.~+=-]*)?(?:#[-a-z\\d_]*)?$',
  'i',
);

/** Posts the page's height, so that the app can make the web view as high as its content. */
export const WebViewInjectedJS =
  'window.ReactNativeWebView.postMessage(String(document.documentElement.clientHeight));true;';

export function escapeRegExp(text: string): string {
  return text.replace(/[.*+?^=!:${}()|[\]/\\]/g, '\\$&');
}

/** Cuts the text at every tag and keeps the tags as pieces of their own. */
export function splitByHtmlTags(text: string): string[] {
  return text.split(/(<[^>]+>)/);
}

const namedCharacters: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00A0',
  euro: '€',
  copy: '©',
  reg: '®',
  trade: '™',
  hellip: '…',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  bull: '•',
  middot: '·',
  times: '×',
  deg: '°',
};

function characterOf(reference: string, name: string): string {
  if (!name.startsWith('#')) return namedCharacters[name] ?? reference;
  const isHex = name[1] === 'x' || name[1] === 'X';
  const code = Number.parseInt(name.slice(isHex ? 2 : 1), isHex ? 16 : 10);
  return code > 0 && code <= 0x10_ff_ff ? String.fromCodePoint(code) : reference;
}

/** "&amp;" and its like as the characters that they stand for. */
export function decodeCharacters(text: string): string {
  return text.replace(/&(#?\w+);/g, characterOf);
}

/** The plain text of a piece of HTML, found by reading it; nothing in it ever runs. */
export function removeHtmlTags(html: string): string {
  return decodeCharacters(
    html
      .replace(/<(script|style)\b[^>]*>[\s\S]*?<\/\1\s*>/gi, '')
      .replace(/<!--[\s\S]*?-->/g, '')
      .replace(/<[^>]+>/g, ''),
  );
}
