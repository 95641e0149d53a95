import { autorun, isObservable, makeObservable, observableRef } from "mobx";
import { isConcealed, isLost } from "./concealed";
import type { BindingProps } from "./field-state";

type Fields = Record<string, unknown>;
type Problem = string | false | null | undefined;

/** The part of a field that checks a stored value. */
interface Judge {
  readonly value: unknown;
  /** Returns what is wrong with an entry by itself, or that it's missing. */
  faultOf(entry: unknown): Problem;
  /** Returns what is wrong with an entry in combination with other fields. */
  conflictOf(entry: unknown): Problem;
}

const holdsNothing = (value: unknown) =>
  value == null || (Array.isArray(value) && !value.length) || (typeof value === "string" && !value.trim());

/** Number of entries that were made since the page was loaded. */
let entries = 0;

export const countEntry = (): void => {
  entries++;
};

/**
 * A value as stored at the bank, which may be missing, with the faults that its field found in it at the start. These faults are accepted.
 */
class Held {
  private isNoted = false;
  private fault: Problem = undefined;
  private conflict: Problem = undefined;
  private stop?: () => void;

  constructor(
    private readonly value: unknown,
    private readonly isWhole: boolean,
    private readonly since = entries,
  ) {
    makeObservable<this, "fault" | "conflict">(this, { fault: observableRef, conflict: observableRef });
  }

  /**
   * Notes the faults of the stored value. If something is missing before anything was entered, the bank has stored the record like that. If
   * an empty field appears only later, an entry has caused it, and it must be filled in.
   */
  note(field: Judge): void {
    const { value } = this;
    const isUntouched = entries === this.since;
    if (this.isNoted && !isUntouched) return;
    this.isNoted = true;
    this.stop?.();
    this.stop = undefined;
    const isEmpty = holdsNothing(value);
    if (isEmpty ? !(this.isWhole && isUntouched && holdsNothing(field.value)) : typeof value !== "string") return;
    this.fault = field.faultOf(value);
    this.conflict = !isEmpty && field.conflictOf(value);
    if (typeof value === "string" && (isEmpty ? this.fault : this.conflict)) this.follow(field);
  }

  /**
   * Stops accepting the faults as soon as another field has changed on which the rule depends. A postal code, for example, depends on the
   * country.
   */
  private follow(field: Judge): void {
    let last = field.value;
    this.stop = autorun((run) => {
      const isOther = this.stop && field.value === last;
      last = field.value;
      field.conflictOf(this.value); // only called so that this runs again when one of the values changes that the rule reads
      if (!isOther) return;
      run.dispose();
      if (holdsNothing(this.value)) this.fault = undefined;
      this.conflict = undefined;
    });
  }

  allows(entry: unknown, problem: Problem): boolean {
    if (holdsNothing(this.value)) return holdsNothing(entry) && !!this.fault;
    return entry === this.value && (problem === this.fault || problem === this.conflict);
  }
}

/** The members of a record as the bank returned them. */
class HeldRecord {
  private readonly since = entries;
  private readonly members = new Map<string, Held>();

  constructor(
    private readonly told: Fields,
    readonly isWhole: boolean,
  ) {}

  member(name: string): Held {
    const held = this.members.get(name) ?? new Held(this.told[name], this.isWhole, this.since);
    this.members.set(name, held);
    return held;
  }

  replace(name: string, value: unknown): void {
    this.members.set(name, new Held(value, false));
  }
}

const records = new WeakMap<object, HeldRecord>();

/**
 * Makes the fields of a record, and of the records in it, accept the values that are stored at the bank, even if they break the rules. New
 * entries are checked. A flow does this by itself for its initial values. `isWhole` stands for a flow's `allowsMissing`: required values
 * may then be missing, too, if the bank has none.
 */
export function acceptStored(record: object, told = record, isWhole = false): void {
  records.set(record, new HeldRecord({ ...told }, isWhole));
  const members = told as Fields;
  for (const [name, within] of Object.entries(record))
    if ((isObservable(within) || Array.isArray(within)) && typeof members[name] === "object" && members[name])
      acceptStored(within, members[name], isWhole);
}

/** Accepts the stored values in a copy, too, as rows are edited in copies. The second record is the one that contains the list. */
export function heldLike(copy: object, record: object | undefined): void {
  const held = record && records.get(record);
  if (held) acceptStored(copy, copy, held.isWhole);
}

/**
 * Accepts a value from the bank that fills a field while the form is open. Without a value, the field was cleared by another choice, and
 * has to be filled in again if it's required.
 */
export function heldSince(record: object, name: string, value?: unknown): void {
  const held = records.get(record) ?? new HeldRecord({}, false);
  records.set(record, held);
  held.replace(name, value);
}

export const heldIn = ({ record, name = "" }: Pick<BindingProps<unknown>, "record" | "name">): Held | undefined =>
  record && !isConcealed(record, name) && !isLost({ record, name }) ? records.get(record)?.member(name) : undefined;
