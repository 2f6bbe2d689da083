import { decodeCharacters } from '#/constants';

export interface HtmlElement {
  tag: string;
  /** Address of a link. */
  href?: string;
  children: HtmlNode[];
}

export type HtmlNode = string | HtmlElement;

/** Tags that texts of servers may hold. Any other is left out, and what stands in it is kept. */
const knownTags = new Set(
  'p h1 h2 h3 h4 h5 h6 span a strong b em i u li ul ol div s small br tr th td'.split(' '),
);
/** Tags that run on in a line; all others begin and end their lines. */
const inlineTags = new Set('span a strong b em i u s small th td'.split(' '));
const droppedWithContent = /<(script|style|iframe|object|template)\b[^>]*>[\s\S]*?<\/\1\s*>/gi;
const pieces = /<!--[\s\S]*?-->|<(\/?)([a-z][a-z0-9]*)\b([^>]*)>|[^<]+|</gi;

function readHref(attributes: string): string | undefined {
  const match = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/i.exec(attributes);
  const address = match?.[1] ?? match?.[2] ?? match?.[3];
  return address === undefined ? undefined : decodeCharacters(address);
}

/**
 * Reads markup into a tree of known tags. Nothing in the markup is ever run or put into the page as
 * it is.
 */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: '', children: [] };
  const open = [root];
  const current = () => open[open.length - 1] ?? root;
  // Blanks at the start of a line only lay out the markup.
  let isLineStart = true;

  for (const match of html.replace(droppedWithContent, '').matchAll(pieces)) {
    const [piece, slash, name, attributes = ''] = match;
    const tag = name?.toLowerCase();
    if (!tag) {
      const plain = piece.startsWith('<!--') ? '' : piece.replace(/\s+/g, ' ');
      const text = isLineStart ? plain.trimStart() : plain;
      if (!text) continue;
      current().children.push(decodeCharacters(text));
      isLineStart = false;
    } else if (!knownTags.has(tag)) {
      // The content of such a tag goes to the element around it.
    } else if (slash) {
      const index = open.findLastIndex((element) => element.tag === tag);
      if (index < 1) continue;
      open.length = index;
      isLineStart ||= !inlineTags.has(tag);
    } else {
      const element: HtmlElement = { tag, children: [] };
      if (tag === 'a') element.href = readHref(attributes);
      current().children.push(element);
      if (tag !== 'br' && !attributes.endsWith('/')) open.push(element);
      isLineStart ||= !inlineTags.has(tag);
    }
  }
  return root.children;
}
