/** Service and port of a web address; nothing for any other kind of address. */
export function getOrigin(address: string | undefined): string | undefined {
  try {
    const { protocol, origin } = new URL(address ?? '');
    return /^https?:$/.test(protocol) ? origin : undefined;
  } catch {
    return undefined;
  }
}
