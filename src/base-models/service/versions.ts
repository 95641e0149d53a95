/**
 * The versions in which a screen's user has seen the bank's records, by address. They are sent with changes, so that the bank can refuse to
 * overwrite a newer record. A screen that is opened from another one starts with the versions known there.
 */
export class Versions {
  private readonly given: Map<string, string>;
  private readonly known: Map<string, string>;
  private readonly outdated = new Set<string>();

  constructor(private readonly opener?: Versions) {
    this.given = new Map(opener?.known);
    this.known = new Map(this.given);
  }

  /** Returns to the versions from before this screen: what a review has read itself isn't what its user has changed. */
  restore(): void {
    for (const [address, version] of this.given) this.known.set(address, version);
  }

  clear(): void {
    for (const all of [this.given, this.known]) all.clear();
  }

  note(address: string, version: string | null): void {
    if (version) this.known.set(address, version);
    // A user who is asked to reload a record may reload its list instead. The change then starts from what the list shows, so the old
    // version of the record is forgotten.
    for (const one of this.outdated) if (isBelow(one, address) && this.outdated.delete(one) && one !== address) this.known.delete(one);
  }

  at(address: string): string | undefined {
    return this.known.get(address);
  }

  /** Notes that the bank has refused a change, as another user has changed the record. */
  refused(address: string): void {
    this.outdated.add(address);
  }

  /** Forgets the versions of a record that the user has changed, and of all records above and below it. */
  forget(address: string): void {
    for (const all of [this.given, this.known])
      for (const one of all.keys()) if (isBelow(one, address) || isBelow(address, one)) all.delete(one);
    this.opener?.forget(address);
  }
}

const isBelow = (one: string, other: string) => pathOf(one).startsWith(pathOf(other));
const pathOf = (address: string) => address.split("?")[0]!.replace(/\/?$/, "/");
