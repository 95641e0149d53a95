import { makeObservable, observable, observableRef } from "mobx";
import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { showErrorsWhile, skipReadCache } from "@/base-models/service-base";
import { getValidator, type Rule, validate } from "@/base-models/validations";
import { nls } from "@/resources/nls/form";
import type { Alternatives } from "./any-of";
import { countEntry, heldIn } from "./held";
import { ungrouped } from "./ungrouped";
import type { CheckedField } from "./validation-tracker";

type Problem = string | false | null | undefined;

/** Where a control finds and leaves its value, as `field` gives it. */
export interface BindingProps<T> {
  name?: string;
  /** The value or a reader of it. */
  value: T | null | undefined | (() => T | null | undefined);
  onChange: (value: T) => void;
  /** To which the value belongs. */
  record?: object;
  /** Something follows from a new value, which may show more below. */
  leadsOn?: boolean;
}

export const fieldValue = <T>({ value }: Pick<BindingProps<T>, "value">): T | null | undefined =>
  typeof value === "function" ? (value as () => T | null | undefined)() : value;

/** What every field takes beside its own settings. */
export interface FieldProps<T> extends BindingProps<T> {
  label: string;
  /** Shown below the control. */
  help?: ReactNode;
  id?: string;
  /** As a text: what to say when nothing was entered. */
  required?: boolean | string;
  /** The name of a validation set, or its rules. */
  validator?: Parameters<typeof getValidator>[0] | readonly Rule[];
  /** What to say of an entry that the validator, or the kind of field with its limits, refuses. They have general words for it. */
  invalid?: string;
  /** Says what is wrong with the value, if anything. It may read other fields. */
  rule?: (value: T) => Problem;
  /** As `rule`, for what only the server knows. Asked on leaving the field and on submit. */
  check?: (value: T) => Promise<Problem>;
  /** Runs when the user leaves the field. */
  onLeave?: () => void;
  /** Says at once what is wrong with a value, such as a choice on which the rest of the form depends. */
  eager?: boolean;
  disabled?: boolean;
  readOnly?: boolean;
}

/** What a kind of control knows about its own values. */
export interface FieldKind<T> {
  /** Said of an empty field that is required. */
  missing?: string;
  /** What is wrong with an entry that isn't a value yet, such as half a date. */
  entry?: () => Problem;
  /** Makes a value of such an entry, and says whether it could. */
  finish?: () => boolean | Promise<boolean>;
  /** It has been mended since it was refused, and `finish` is still to make a value of it. */
  isMended?: () => boolean;
  rule?: (value: T) => Problem;
  /** Where nothing is more, or less, than an empty text, an unticked box or an empty list. */
  isEmpty?: (value: T) => boolean;
  /** What a cleared field holds, where that doesn't follow from its value. */
  empty?: T;
  /** Even a blank at its end counts, as in a password. */
  exact?: boolean;
  /** What isn't offered doesn't do, whoever has chosen it. */
  isChoice?: boolean;
}

const isUnentered = (value: unknown) =>
  value === false || (typeof value === "string" && !value.trim()) || (Array.isArray(value) && !value.length);

export const nothingLike = (value: unknown) =>
  typeof value === "string" ? "" : typeof value === "boolean" ? false : Array.isArray(value) ? [] : null;

/** What is typed into a field that was filled in only once the user had come to it takes the place of that. */
function fillIn(step: () => void): void {
  const next = document.activeElement;
  const wasEmpty = next instanceof HTMLInputElement && !next.value;
  flushSync(step);
  if (wasEmpty && next.value) next.select();
}

/** A field's value and what is wrong with it. An error appears on leaving the field or on submit, and goes as soon as the value is right. */
export class FieldState<T> implements CheckedField {
  props!: FieldProps<T>;
  kind!: FieldKind<T>;
  /** One of them will do in place of this one. */
  alternatives: Alternatives | null = null;
  private shown = false;
  private changed = false;
  /** The value that the user has left here, or that was checked. */
  private lastValue: T | null | undefined = undefined;
  /** What the server said about a value; `final` unless it could not be asked. */
  private answer: { value: T; problem: Problem; final: boolean } | null = null;

  constructor(readonly id: string) {
    makeObservable<this, "shown" | "lastValue" | "answer">(this, { shown: observable, lastValue: observableRef, answer: observableRef });
  }

  get value(): T | null | undefined {
    return fieldValue(this.props);
  }

  get error(): string {
    const isDue = this.shown || (this.props.eager && !this.isEmpty());
    return isDue && !this.isEmptied && !this.kind.isMended?.() ? this.problem : "";
  }

  /** The form has taken away what its user had entered. */
  private get isEmptied(): boolean {
    return this.isEmpty() && !this.isEmpty(this.lastValue ?? null);
  }

  isEmpty(value = this.value): boolean {
    return value == null || (this.kind.isEmpty ?? isUnentered)(value);
  }

  /** What the first of several says while all are empty. */
  private get lack(): string {
    if (!this.alternatives) return "";
    const { fields, missing = "" } = this.alternatives;
    const all = [...fields];
    return all[0] === this && all.every((field) => field.isEmpty()) ? missing : "";
  }

  private get problem(): string {
    const { props, kind, value, answer } = this;
    if (props.disabled || props.readOnly) return "";
    const unfinished = kind.entry?.();
    if (unfinished) return props.invalid ?? unfinished;
    return this.refusalOf(value as T) || (!this.isEmpty() && answer?.value === value && answer?.problem) || "";
  }

  /** What is wrong with it, unless the bank has held it so. */
  private refusalOf(entered: T): Problem {
    const isEmpty = this.isEmpty(entered);
    const held = this.kind.isChoice && !isEmpty ? undefined : heldIn(this.props);
    const counts = (problem: Problem) => !held?.allows(entered, problem) && problem;
    return counts(this.faultOf(entered)) || (!isEmpty && counts(this.conflictOf(entered)));
  }

  faultOf(entered: T): Problem {
    const { props, kind } = this;
    if (this.isEmpty(entered)) return props.required === true ? (kind.missing ?? nls.missing) : props.required || this.lack;
    const rules = typeof props.validator === "string" ? getValidator(props.validator) : props.validator;
    const refused = kind.rule?.(entered) || (rules && validate(rules, entered));
    return refused && (props.invalid ?? refused);
  }

  conflictOf(entered: T): Problem {
    return this.props.rule?.(entered);
  }

  /** The field is there. */
  come = () => heldIn(this.props)?.note(this);

  /** Nobody sees the blanks that a phone's keyboard or a copied text has put around an entry, and a number may come in groups. */
  private dropBlanks(): void {
    const { value, kind } = this;
    if (typeof value !== "string" || kind.exact || this.isEmpty() || !this.problem) return;
    const plain = ungrouped(value).trim() as T & string;
    if (plain !== value && !this.refusalOf(plain)) this.change(plain);
  }

  change = (value: T) => {
    countEntry();
    // The page can't tell it by itself where it was chosen beside the field, in a list or a calendar.
    document.getElementById(this.id)?.dispatchEvent(new Event("entry", { bubbles: true }));
    this.changed = true;
    this.answer = null; // a check may also have kept what it found, which goes with the value: it is asked again where that comes back
    this.lastValue = value;
    this.props.onChange(value);
    if (!this.problem) this.shown = false;
  };

  /** Takes the value away with the question that it answered. */
  clear() {
    this.props.onChange(this.kind.empty ?? (nothingLike(this.value) as T));
    this.shown = false;
    this.changed = false;
  }

  /** The user has left the field. One that was only passed through is left in peace until the form is sent. */
  leave = () => {
    if (this.props.onLeave) fillIn(this.props.onLeave);
    if (this.isEmptied && !this.kind.entry?.()) return; // by the very press that led out of it
    if (this.changed || !this.isEmpty() || this.kind.entry?.()) this.check(false);
  };

  /** What couldn't be asked is asked anew only once the form is sent. */
  check(isSent = true): boolean | Promise<boolean> {
    if (isSent && this.kind.finish) {
      const isValue = this.checkEntry();
      if (isValue !== true) return Promise.resolve(isValue).then((isDone) => isDone && this.check());
    }
    if (this.answer && !this.answer.final) {
      if (isSent) skipReadCache(); // the failure may still be shared
      this.answer = null;
    }
    this.come(); // what the bank has told since may have brought nothing new to show
    this.dropBlanks();
    this.shown = true;
    this.lastValue = this.value;
    if (this.problem) return false;
    const { value, answer } = this;
    const { check, disabled, readOnly } = this.props;
    if (!check || this.isEmpty() || answer?.value === value || disabled || readOnly) return true;
    return this.ask(check, value as T);
  }

  checkEntry(): boolean | Promise<boolean> {
    const { disabled, readOnly } = this.props;
    if (disabled || readOnly || !this.kind.entry?.()) return true;
    this.shown = true;
    return this.kind.finish?.() ?? false;
  }

  private async ask(check: NonNullable<FieldProps<T>["check"]>, value: T): Promise<boolean> {
    const counts = () => this.value === value;
    const answer = await showErrorsWhile(counts, () => check(value)).then(
      (problem) => ({ value, problem, final: true }),
      () => ({ value, problem: nls.notChecked, final: false }),
    );
    if (!counts()) return this.check(); // the answer is about what was typed before
    this.answer = answer;
    return !answer.problem;
  }
}
