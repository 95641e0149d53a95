/**
 * By which version the user of a screen knows the bank's records, by address: the bank is told it with a change. A screen that is opened from another
 * begins with what is known there.
 */
export class Versions {
  private readonly given: Map<string, string>;
  private readonly known: Map<string, string>;
  private readonly outdated = new Set<string>();

  constructor(private readonly opener?: Versions) {
    this.given = new Map(opener?.known);
    this.known = new Map(this.given);
  }

  /** What a review has read by itself isn't what its user has changed. */
  restore(): void {
    for (const [address, version] of this.given) this.known.set(address, version);
  }

  clear(): void {
    for (const all of [this.given, this.known]) all.clear();
  }

  note(address: string, version: string | null): void {
    if (version) this.known.set(address, version);
    // Whoever is told to load a record again may do so by its list: what that shows now is what he changes.
    for (const one of this.outdated) if (isBelow(one, address) && this.outdated.delete(one) && one !== address) this.known.delete(one);
  }

  at(address: string): string | undefined {
    return this.known.get(address);
  }

  /** The bank has refused a change, as another has changed the record since. */
  refused(address: string): void {
    this.outdated.add(address);
  }

  /** The user himself has changed a record, and with it what it belongs to and what belongs to it. */
  forget(address: string): void {
    for (const all of [this.given, this.known])
      for (const one of all.keys()) if (isBelow(one, address) || isBelow(address, one)) all.delete(one);
    this.opener?.forget(address);
  }
}

const isBelow = (one: string, other: string) => pathOf(one).startsWith(pathOf(other));
const pathOf = (address: string) => address.split("?")[0]!.replace(/\/?$/, "/");
