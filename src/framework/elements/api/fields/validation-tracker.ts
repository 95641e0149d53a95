import { makeAutoObservable, observableShallow, when } from "mobx";
import { leadTo } from "./lead";

/** A field as its validation group sees it. */
export interface CheckedField {
  id: string;
  /** The error that the field shows at present. */
  readonly error?: string;
  /**
   * Shows what is wrong with the field, and returns true if it's valid. Returns a promise if the server must be asked. Entries must not be
   * cleared here, but in `refused`.
   */
  check(): boolean | Promise<boolean>;
  /** Runs after all fields have been checked, if this one was invalid. It may clear the entry. */
  refused?(): void;
  /** Like `check`, but only for an entry that isn't a value yet, such as an incomplete date. */
  checkEntry?(): boolean | Promise<boolean>;
  clear(): void;
}

/** The fields of a form, or of a part of one, that are checked together. */
export class ValidationTracker {
  private mandatory = 0;
  /** Number of parts of the form that are still loading. */
  private arriving = 0;
  /** Number of parts of the form that have found that there is nothing to send. */
  private closings = 0;
  /** Number of parts of the form that disable its main button. */
  private blocks = 0;
  /** Number of checks that have found something wrong. */
  refusals = 0;
  private readonly fields = new Set<CheckedField>();
  /** Number of validation groups in the page that show these fields. */
  private groups = 0;

  /** If the fields are a part of a form, `whole` is the form's own tracker, which checks them, too. */
  constructor(private readonly whole?: ValidationTracker) {
    makeAutoObservable<this, "fields" | "whole">(this, { fields: observableShallow, whole: false }, { autoBind: true });
  }

  /** Number of required fields. If there are any, the others are marked as optional. */
  get required(): number {
    return this.whole?.required ?? this.mandatory;
  }
  set required(count: number) {
    if (this.whole) this.whole.required = count;
    else this.mandatory = count;
  }

  /** Increases a counter, also for the whole form. Returns a function that decreases it again. */
  private begin(what: "arriving" | "closings" | "blocks" | "groups"): () => void {
    const end = this.whole?.begin(what);
    this[what]++;
    return () => {
      this[what]--;
      end?.();
    };
  }

  get closed(): boolean {
    return this.closings > 0;
  }

  /** Removes the form's main button, as no entry would make it possible to send the form. The returned function undoes this. */
  close(): () => void {
    return this.begin("closings");
  }

  get blocked(): boolean {
    return this.blocks > 0;
  }

  /** Disables the form's main button until the returned function is called. */
  block(): () => void {
    return this.begin("blocks");
  }

  /** Delays checks until the returned function is called, as something is loading that the fields need. */
  await(): () => void {
    return this.begin("arriving");
  }

  /** Called when the fields appear in the page. The returned function is called when they disappear. */
  show(): () => void {
    return this.begin("groups");
  }

  /**
   * Waits for everything that is loading, and for what starts to load then. Returns false if the user has left in the meantime, as there is
   * nothing to check then.
   */
  private async arrived(): Promise<boolean> {
    const isShown = this.groups > 0;
    do await when(() => !this.arriving);
    while (this.arriving);
    return !isShown || this.groups > 0;
  }

  add(field: CheckedField): () => void {
    this.fields.add(field);
    const leave = this.whole?.add(field);
    return () => {
      this.fields.delete(field);
      leave?.();
    };
  }

  /** True if a check has failed, and a field still shows an error. */
  get complains(): boolean {
    return this.refusals > 0 && [...this.fields].some(({ error }) => error);
  }

  /** Clears the fields, or only those inside an element of the page. */
  clear(part: Element = document.body): void {
    for (const field of this.fields) if (part.contains(document.getElementById(field.id))) field.clear();
  }

  /**
   * Checks all fields, including those that ask the server, and moves the focus to the first one that is invalid. Returns true if there is
   * none.
   */
  async check(): Promise<boolean> {
    if (!(await this.arrived())) return false;
    const outcomes = new Map<CheckedField, boolean>();
    const checking = new Set<CheckedField>();
    const find = async (field: CheckedField) => {
      const outcome = field.check();
      if (outcome instanceof Promise) checking.add(field);
      outcomes.set(field, await outcome);
    };
    // The server's response about one field may make others appear.
    for (let next = [...this.fields]; next.length; next = [...this.fields].filter((field) => !outcomes.has(field)))
      await Promise.all(next.map(find));
    // It may also remove fields that were invalid when the form was sent. They no longer count, unless the server wasn't asked or all
    // fields are gone.
    const counts = (field: CheckedField) => this.fields.has(field) || !checking.size || !this.fields.size;
    const wrong = () => [...outcomes.keys()].filter((field) => !outcomes.get(field) && counts(field));
    if (checking.size) await Promise.all(wrong().map((field) => checking.has(field) || find(field)));
    return this.conclude(wrong());
  }

  /** Checks without waiting: a field that has to ask the server counts as invalid. */
  checkNow(): boolean {
    return this.conclude([...this.fields].filter((field) => field.check() !== true));
  }

  /** Returns true if all entries are complete, even if they are invalid: no row is unfinished, and no file is still being sent. */
  async checkEntries(): Promise<boolean> {
    if (!(await this.arrived())) return false;
    const fields = [...this.fields];
    const outcomes = await Promise.all(fields.map((field) => field.checkEntry?.() ?? true));
    return this.conclude(fields.filter((_, at) => !outcomes[at]));
  }

  private conclude(wrong: CheckedField[]): boolean {
    const controls = wrong.map(({ id }) => document.getElementById(id)).filter((control) => control !== null);
    const [first] = controls.sort((a, b) => (a.compareDocumentPosition(b) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1));
    if (first) leadTo(first);
    for (const field of wrong) field.refused?.();
    if (wrong.length) this.refusals++;
    return wrong.length === 0;
  }
}

/** Returns true if a form may continue. If not, its fields show the errors. */
export const showComponentValidationErrors = (tracker: ValidationTracker | null | undefined): boolean => !tracker || tracker.checkNow();
