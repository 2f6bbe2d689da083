/** Returns red, green and blue, each from 0 to 255. */
export function readChannels(color: string): [number, number, number] {
  const digits = color.replace('#', '');
  const read = (start: number) => Number.parseInt(digits.slice(start, start + 2), 16);
  return [read(0), read(2), read(4)];
}

export function writeChannels(channels: readonly number[]): string {
  const write = (value: number) =>
    Math.min(255, Math.max(0, Math.round(value)))
      .toString(16)
      .padStart(2, '0');
  return `#${channels.map(write).join('')}`;
}

/** Mixes two colours. `share` is that of the first one, from 0 to 1. */
export function mixColors(color: string, other: string, share: number): string {
  const others = readChannels(other);
  return writeChannels(
    readChannels(color).map((value, index) => value * share + (others[index] ?? 0) * (1 - share)),
  );
}
