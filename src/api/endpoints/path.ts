type PathValue = string | number | boolean;

function encode(value: PathValue | readonly PathValue[] | null | undefined): string {
  return [value ?? []].flat(2).map(encodeURIComponent).join(',');
}

/** Builds a path with encoded values. A list becomes one value, separated by commas. */
export function path(
  texts: TemplateStringsArray,
  ...values: (PathValue | readonly PathValue[] | null | undefined)[]
): string {
  return String.raw({ raw: texts }, ...values.map(encode));
}
