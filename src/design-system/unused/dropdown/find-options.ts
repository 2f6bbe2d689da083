/** Returns the entries whose label contains the typed text, regardless of upper and lower case. */
export function findOptions<Entry extends { label: string }>(
  options: readonly Entry[],
  typed: string,
): readonly Entry[] {
  const words = typed.toLowerCase();
  return options.filter(({ label }) => label.toLowerCase().includes(words));
}
