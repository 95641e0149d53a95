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

/** Connects a control with its value: what `field(record, "name")` returns. */
export interface BindingProps<T> {
  name?: string;
  /** The value, or a function that returns it. */
  value: T | null | undefined | (() => T | null | undefined);
  onChange: (value: T) => void;
  /** The record that contains the value. */
  record?: object;
  /** True if a change of the value has further effects, e.g. shows more fields below. */
  leadsOn?: boolean;
}

export const fieldValue = <T>({ value }: Pick<BindingProps<T>, "value">): T | null | undefined =>
  typeof value === "function" ? (value as () => T | null | undefined)() : value;

/** Props that all fields have in common. */
export interface FieldProps<T> extends BindingProps<T> {
  label: string;
  /** Shown below the control. */
  help?: ReactNode;
  id?: string;
  /** True if the field must be filled in. A text replaces the usual error for an empty field. */
  required?: boolean | string;
  /** The name of a set of input rules, such as "EMAIL", or the rules themselves. */
  validator?: Parameters<typeof getValidator>[0] | readonly Rule[];
  /**
   * The error for an entry that `validator` or the type of field refuses, e.g. because of its limits. By default, they have general texts.
   */
  invalid?: string;
  /** Returns what is wrong with the value, if anything. It may depend on other fields. */
  rule?: (value: T) => Problem;
  /** Like `rule`, but asks the server. Runs when the user leaves the field, and when the form is submitted. */
  check?: (value: T) => Promise<Problem>;
  /** Runs when the user leaves the field. */
  onLeave?: () => void;
  /** Runs when the user leaves the field with a value, and when the form is submitted. */
  onCheck?: () => void;
  /** Shows errors at once instead of when the user leaves the field, e.g. for a choice on which the rest of the form depends. */
  eager?: boolean;
  disabled?: boolean;
  readOnly?: boolean;
}

/** The rules and texts that each type of field defines for its own values. */
export interface FieldKind<T> {
  /** The error for an empty field that is required. */
  missing?: string;
  /** Returns what is wrong with an entry that isn't a value yet, such as an incomplete date. */
  entry?: () => Problem;
  /** Tries to turn such an entry into a value, and returns true if that worked. */
  finish?: () => boolean | Promise<boolean>;
  /**
   * True if nothing seems wrong with such an entry any more, though `finish` hasn't turned it into a value yet. Its error is then hidden.
   */
  isMended?: () => boolean;
  rule?: (value: T) => Problem;
  /** Returns true if a value counts as empty. By default, these are blank texts, unticked boxes and empty lists. */
  isEmpty?: (value: T) => boolean;
  /** The value of a cleared field. By default, it's the empty value of the same type. */
  empty?: T;
  /** True if spaces around an entry count, as in a password. */
  exact?: boolean;
  /** True for a choice from a list. Only the list decides which values are accepted, even if another one is stored at the bank. */
  isChoice?: boolean;
}

const isUnentered = (value: unknown) =>
  value === false || (typeof value === "string" && !value.trim()) || (Array.isArray(value) && !value.length);

export const nothingLike = (value: unknown) =>
  typeof value === "string" ? "" : typeof value === "boolean" ? false : Array.isArray(value) ? [] : null;

/**
 * Runs a step that may fill in the field to which the user has just moved. If that was empty, its new content is selected, so that typing
 * replaces it.
 */
function fillIn(step: () => void): void {
  const next = document.activeElement;
  const wasEmpty = next instanceof HTMLInputElement && !next.value;
  flushSync(step);
  if (wasEmpty && next.value) next.select();
}

/**
 * A field's value and what is wrong with it. An error appears when the user leaves the field or submits the form, and disappears as soon as
 * the value is right.
 */
export class FieldState<T> implements CheckedField {
  props!: FieldProps<T>;
  kind!: FieldKind<T>;
  /** The group to which the field belongs, if filling in one of its fields is enough. */
  alternatives: Alternatives | null = null;
  private shown = false;
  private changed = false;
  /** The last value that was entered or checked. */
  private lastValue: T | null | undefined = undefined;
  /** The server's response about a value. `final` is false if it couldn't be asked. */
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

  /** True if the form has cleared what the user had entered. */
  private get isEmptied(): boolean {
    return this.isEmpty() && !this.isEmpty(this.lastValue ?? null);
  }

  isEmpty(value = this.value): boolean {
    return value == null || (this.kind.isEmpty ?? isUnentered)(value);
  }

  /** The error of a group in which one field is enough. Only its first field shows it, while all are empty. */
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
    return this.refusalOf(value as T) || (!this.isEmpty() && props.check && answer?.value === value && answer?.problem) || "";
  }

  /** Returns what is wrong with an entry, apart from faults that the value stored at the bank already has. */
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

  /** Called after each rendering, so that faults of the stored value are noted before the user enters anything. */
  come = () => heldIn(this.props)?.note(this);

  /**
   * If an entry is refused only because of spaces around it, or between the digits of a number, removes them. Phone keyboards and copied
   * texts add them unnoticed.
   */
  private dropBlanks(): void {
    const { value, kind } = this;
    if (typeof value !== "string" || kind.exact || this.isEmpty() || !this.problem) return;
    const plain = ungrouped(value).trim() as T & string;
    if (plain !== value && !this.refusalOf(plain)) this.change(plain);
  }

  change = (value: T) => {
    countEntry();
    // Tells the page about the entry. A choice from a list or calendar causes no input event in the field.
    document.getElementById(this.id)?.dispatchEvent(new Event("entry", { bubbles: true }));
    this.changed = true;
    this.answer = null; // if the same value returns, `check` runs again, as what it had stored may be gone
    this.lastValue = value;
    this.props.onChange(value);
    if (!this.problem) this.shown = false;
  };

  /** Clears the field, as its question isn't asked any more. */
  clear() {
    this.props.onChange(this.kind.empty ?? (nothingLike(this.value) as T));
    this.shown = false;
    this.changed = false;
  }

  /** Called when the user leaves the field. If they only passed through an empty field, it isn't checked until the form is submitted. */
  leave = () => {
    if (this.props.onLeave) fillIn(this.props.onLeave);
    if (this.isEmptied && !this.kind.entry?.()) return; // cleared by the same click that left the field
    if (this.changed || !this.isEmpty() || this.kind.entry?.()) this.check(false);
  };

  /**
   * Checks the field and returns true if it's valid. If the server couldn't be asked before, it's really asked again only when the form is
   * submitted.
   */
  check(isSent = true): boolean | Promise<boolean> {
    this.props.onCheck?.();
    if (isSent && this.kind.finish) {
      const isValue = this.checkEntry();
      if (isValue !== true) return Promise.resolve(isValue).then((isDone) => isDone && this.check());
    }
    if (this.answer && !this.answer.final) {
      if (isSent) skipReadCache(); // the failure may still be cached
      this.answer = null;
    }
    this.come(); // the stored values may have arrived without causing a rendering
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
    if (!counts()) return this.check(); // the response is about an earlier entry
    this.answer = answer;
    return !answer.problem;
  }
}
