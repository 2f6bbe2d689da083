/** The entries whose label holds what was typed, in whatever case. */
export function findOptions<Entry extends { label: string }>(
  options: readonly Entry[],
  typed: string,
): readonly Entry[] {
  const words = typed.toLowerCase();
  return options.filter(({ label }) => label.toLowerCase().includes(words));
}
