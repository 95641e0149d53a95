/**
 * True for pages of the bank's own site and for https pages of other sites. Browsers read "/\\shop.example" as another site, although it
 * looks like a path on this one.
 */
export function isSafeUrl(address: string): boolean {
  if (!/^(https?:|\/)/.test(address)) return false;
  try {
    const { protocol, origin } = new URL(address, location.origin);
    return origin === location.origin || (protocol === "https:" && !address.startsWith("/"));
  } catch {
    return false; // not an address. Some supported browsers lack `URL.canParse`
  }
}
