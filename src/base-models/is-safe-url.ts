/** A page of the bank's own or a safe one of others. Browsers read "/\\shop.example" as another host's, though it begins like an own one. */
export function isSafeUrl(address: string): boolean {
  if (!/^(https?:|\/)/.test(address)) return false;
  try {
    const { protocol, origin } = new URL(address, location.origin);
    return origin === location.origin || (protocol === "https:" && !address.startsWith("/"));
  } catch {
    return false; // no address at all, which not all browsers that are served tell by `URL.canParse`
  }
}
