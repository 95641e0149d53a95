import { autorun, isObservable, makeObservable, observableRef } from "mobx";
import { isConcealed, isLost } from "./concealed";
import type { BindingProps } from "./field-state";

type Fields = Record<string, unknown>;
type Problem = string | false | null | undefined;

/** A field, as far as it judges what its record holds. */
interface Judge {
  readonly value: unknown;
  /** What is wrong with an entry by itself, or that there is none. */
  faultOf(entry: unknown): Problem;
  /** What is wrong with it beside others. */
  conflictOf(entry: unknown): Problem;
}

const holdsNothing = (value: unknown) =>
  value == null || (Array.isArray(value) && !value.length) || (typeof value === "string" && !value.trim());

/** How often anything was entered in this page. */
let entries = 0;

export const countEntry = (): void => {
  entries++;
};

/** A text that the bank holds, or that it holds none, and what its field had against that from the start. */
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
   * What is wrong before anything is entered, the bank has held so. An empty field that is shown only once something was entered is there for that entry,
   * and has to be filled in.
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

  /** It is judged again as soon as another field has changed that it is held against, as a postal code is against its country. */
  private follow(field: Judge): void {
    let last = field.value;
    this.stop = autorun((run) => {
      const isOther = this.stop && field.value === last;
      last = field.value;
      field.conflictOf(this.value); // only for what it reads: as soon as that changes, this runs again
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

/** The members of a record as the bank has told them. */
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
 * Has the fields of a record, and of those in it, take what the bank has told: it wasn't typed there. What is entered is judged. A flow does so by itself
 * with what its form begins with. `allowsMissing` says that all its fields are the record's, which may lack some of it.
 */
export function acceptStored(record: object, told = record, isWhole = false): void {
  records.set(record, new HeldRecord({ ...told }, isWhole));
  const members = told as Fields;
  for (const [name, within] of Object.entries(record))
    if ((isObservable(within) || Array.isArray(within)) && typeof members[name] === "object" && members[name])
      acceptStored(within, members[name], isWhole);
}

/** A row of such a record is changed in a copy. */
export function heldLike(copy: object, record: object | undefined): void {
  const held = record && records.get(record);
  if (held) acceptStored(copy, copy, held.isWhole);
}

/** What comes into a field from the bank once its form has begun. Of what follows from another choice that is nothing: it is asked for anew. */
export function heldSince(record: object, name: string, value?: unknown): void {
  const held = records.get(record) ?? new HeldRecord({}, false);
  records.set(record, held);
  held.replace(name, value);
}

export const heldIn = ({ record, name = "" }: Pick<BindingProps<unknown>, "record" | "name">): Held | undefined =>
  record && !isConcealed(record, name) && !isLost({ record, name }) ? records.get(record)?.member(name) : undefined;
