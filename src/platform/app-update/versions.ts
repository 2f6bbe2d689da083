const pattern = /^v?(\d+)\.(\d+)\.(\d+)(?:-([0-9a-z.-]+))?(?:\+[0-9a-z.-]+)?$/i;

interface Version {
  numbers: number[];
  /** "beta.2" of "1.0.0-beta.2"; empty for a release. */
  preview: string[];
}

function parse(text: string): Version {
  const match = pattern.exec(text.trim());
  if (!match) throw new Error(`Not a version: ${text}`);
  return { numbers: match.slice(1, 4).map(Number), preview: match[4]?.split('.') ?? [] };
}

function comparePreviewParts(left: string, right: string): number {
  const areNumbers = [left, right].map((part) => /^\d+$/.test(part));
  if (areNumbers[0] && areNumbers[1]) return Number(left) - Number(right);
  if (areNumbers[0] !== areNumbers[1]) return areNumbers[0] ? -1 : 1;
  return left < right ? -1 : Number(left > right);
}

function comparePreviews(left: string[], right: string[]): number {
  if (left.length === 0 || right.length === 0) return right.length - left.length;
  for (const [index, part] of left.entries()) {
    const other = right[index];
    if (other === undefined) return 1;
    const difference = comparePreviewParts(part, other);
    if (difference !== 0) return difference;
  }
  return left.length - right.length;
}

/** Compares two semantic versions. Throws for other texts. */
export function isLaterVersion(version: string, than: string): boolean {
  const left = parse(version);
  const right = parse(than);
  for (const [index, number] of left.numbers.entries()) {
    const difference = number - (right.numbers[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return comparePreviews(left.preview, right.preview) > 0;
}
