import type { Answer } from "@/base-models/request";

/**
 * What the user of a screen has seen of the bank's records, by address. It is what he changes something by, and its version is what the bank is
 * told then. A screen that is opened from another begins with what was seen there.
 */
export class Seen {
  private readonly given: Map<string, Answer>;
  private readonly answers: Map<string, Answer>;
  private readonly outdated = new Set<string>();
  private kept = false;

  constructor(private readonly opener?: Seen) {
    this.given = new Map(opener?.answers);
    this.answers = new Map(this.given);
  }

  /** What is read from now on takes the place of nothing that was seen, until the function that this returns is called. */
  keep(): () => void {
    const { kept } = this;
    this.kept = true;
    return () => {
      this.kept = kept;
    };
  }

  /** What was read here takes the place of nothing that was seen before. */
  restore(): void {
    for (const [address, answer] of this.given) this.answers.set(address, answer);
  }

  note(address: string, answer: Answer): void {
    if (this.kept && this.answers.has(address)) return;
    this.answers.set(address, answer);
    // Who is told to load a record again may do so by its list: what that shows now is what he changes.
    for (const one of this.outdated) if (isBelow(one, address) && this.outdated.delete(one) && one !== address) this.answers.delete(one);
  }

  at(address: string): Answer | undefined {
    return this.answers.get(address);
  }

  /** The bank has refused a change, as another has changed the record since. */
  refused(address: string): void {
    if (!this.kept) this.outdated.add(address);
  }

  /** The user himself has changed a record, and with it what it belongs to and what belongs to it. */
  forget(address: string): void {
    for (const all of [this.given, this.answers])
      for (const one of all.keys()) if (isBelow(one, address) || isBelow(address, one)) all.delete(one);
    this.opener?.forget(address);
  }
}

const isBelow = (one: string, other: string) => pathOf(one).startsWith(pathOf(other));
const pathOf = (address: string) => address.split("?")[0]!.replace(/\/?$/, "/");
