/** Returns the origin of a web address; undefined for any other address. */
export function getOrigin(address: string | undefined): string | undefined {
  try {
    const { protocol, origin } = new URL(address ?? '');
    return /^https?:$/.test(protocol) ? origin : undefined;
  } catch {
    return undefined;
  }
}
