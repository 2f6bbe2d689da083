/** A run of a message that is rendered in one way. */
export interface MessageSegment {
  /** Place of the segment in the message, from 1. */
  key: number;
  message: string;
  bold: boolean;
}

/**
 * The words of a text, those between two stars in bold. Each is a segment of its own, so that a row
 * can wrap them.
 */
export function parseBoldMessageTemplateUtil(text: string, withBold = true): MessageSegment[] {
  const segments: MessageSegment[] = [];
  let isBold = false;
  for (const word of text.split(' ').filter(Boolean)) {
    const pieces = `${word} `.split('*');
    for (const [index, message] of pieces.entries()) {
      if (index > 0) isBold = !isBold;
      if (message) segments.push({ message, key: segments.length + 1, bold: withBold && isBold });
    }
  }
  return segments;
}

/** "3 products" as "products 3", for titles that run from right to left. */
export function reverseNumberAndWord(text: string): string {
  return text.replace(/^(\S*\d\S*)\s+(.+)$/, '$2 $1');
}
