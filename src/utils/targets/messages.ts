/** A part of a message with uniform style. */
export interface MessageSegment {
  /** Position of the segment in the message, from 1. */
  key: number;
  message: string;
  bold: boolean;
}

/**
 * Splits a text into words; those between two asterisks are bold. Each word is a segment, so that a
 * row can wrap them.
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

/** Changes "3 products" to "products 3", for right-to-left titles. */
export function reverseNumberAndWord(text: string): string {
  return text.replace(/^(\S*\d\S*)\s+(.+)$/, '$2 $1');
}
