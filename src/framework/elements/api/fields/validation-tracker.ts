import { makeAutoObservable, observableShallow, when } from "mobx";
import { leadTo } from "./lead";

/** A field as its validation group sees it. */
export interface CheckedField {
  id: string;
  /** What it says is wrong with it. */
  readonly error?: string;
  /** Shows on the field what is wrong with it, and says whether it is right. A promise where the server must be asked. It changes no entry. */
  check(): boolean | Promise<boolean>;
  /** Runs where it was wrong, once all fields have been checked: what was entered may be taken away then. */
  refused?(): void;
  /** As `check`, but for an entry that isn't a value yet only, such as half a date. */
  checkEntry?(): boolean | Promise<boolean>;
  clear(): void;
}

/** The fields of a form, or of a part of one, that are checked together. */
export class ValidationTracker {
  private mandatory = 0;
  /** How many parts of the form are still on their way, with their fields. */
  private arriving = 0;
  /** How many parts of the form have found that there is nothing to send. */
  private closings = 0;
  /** How many parts of the form lack something without which it isn't even tried. */
  private blocks = 0;
  /** How often something was wrong when the fields were checked. */
  refusals = 0;
  private readonly fields = new Set<CheckedField>();
  /** How many groups in the page hold them. */
  private groups = 0;

  /** The fields of a part are checked with the whole form's, too. */
  constructor(private readonly whole?: ValidationTracker) {
    makeAutoObservable<this, "fields" | "whole">(this, { fields: observableShallow, whole: false }, { autoBind: true });
  }

  /** How many fields must be filled in. Where there are any, the others are marked as optional. */
  get required(): number {
    return this.whole?.required ?? this.mandatory;
  }
  set required(count: number) {
    if (this.whole) this.whole.required = count;
    else this.mandatory = count;
  }

  /** Counts something until it ends, for the whole form, too. */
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

  /** Nothing can be filled in that would let the form be sent. */
  close(): () => void {
    return this.begin("closings");
  }

  get blocked(): boolean {
    return this.blocks > 0;
  }

  /** The form's main button can't be pressed yet. */
  block(): () => void {
    return this.begin("blocks");
  }

  /** Something is on its way without which the fields can't be checked. */
  await(): () => void {
    return this.begin("arriving");
  }

  /** The fields are in the page. */
  show(): () => void {
    return this.begin("groups");
  }

  /** Waits for what is on its way, which may bring more that has to come. False where the user has left meanwhile: there is nothing to check then. */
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

  /** Whether a field still says what was wrong with it when they were checked. */
  get complains(): boolean {
    return this.refusals > 0 && [...this.fields].some(({ error }) => error);
  }

  /** Empties the fields, or those inside an element of the page. */
  clear(part: Element = document.body): void {
    for (const field of this.fields) if (part.contains(document.getElementById(field.id))) field.clear();
  }

  /** Checks every field, the ones that ask the server too, and takes the user to the first that is wrong. */
  async check(): Promise<boolean> {
    if (!(await this.arrived())) return false;
    const outcomes = new Map<CheckedField, boolean>();
    const checking = new Set<CheckedField>();
    const find = async (field: CheckedField) => {
      const outcome = field.check();
      if (outcome instanceof Promise) checking.add(field);
      outcomes.set(field, await outcome);
    };
    // What the server answers about one field may call for others.
    for (let next = [...this.fields]; next.length; next = [...this.fields].filter((field) => !outcomes.has(field)))
      await Promise.all(next.map(find));
    // It may also do without some that were wrong when the form was sent. Without such an answer, or with the whole form, no fault goes.
    const counts = (field: CheckedField) => this.fields.has(field) || !checking.size || !this.fields.size;
    const wrong = () => [...outcomes.keys()].filter((field) => !outcomes.get(field) && counts(field));
    if (checking.size) await Promise.all(wrong().map((field) => checking.has(field) || find(field)));
    return this.conclude(wrong());
  }

  /** Checks without waiting: a field whose answer is still on its way counts as wrong. */
  checkNow(): boolean {
    return this.conclude([...this.fields].filter((field) => field.check() !== true));
  }

  /** Whether all that was entered is there, right or wrong: no row is incomplete, no file on its way. */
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

/** Whether a form may go on. If not, its fields say why. */
export const showComponentValidationErrors = (tracker: ValidationTracker | null | undefined): boolean => !tracker || tracker.checkNow();
