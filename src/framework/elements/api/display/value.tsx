import { observer } from "mobx-react-lite";
import { createElement, isValidElement, type ReactElement } from "react";
import { formatCurrency, formatDate, numberText, rateText } from "@/base-models/formatters";
import type { Amount, Identifier } from "@/base-models/values";
import { maskedNumberOf } from "@/records/namesakes";
import { awaited, type Option, toSelectOption } from "./options";
import styles from "./value.module.css";

type Single = string | number | Date | Identifier | Amount | null | undefined | false;

/** A value that a row or a cell can show. Amounts, identifiers and dates, also as the bank returns them, are shown in the user's format. */
export type Value = Single | readonly Single[] | ReactElement;

/** How to show a value, if that doesn't follow from the value itself. */
export interface ValueFormat {
  /** The labels for codes. */
  options?: readonly Option[];
  /** The date format, if it isn't the usual one. */
  date?: Parameters<typeof formatDate>[1];
  /** The number of decimal places, so that numbers below each other can be compared. */
  decimals?: number;
  /** True if a number is a percentage. */
  percentage?: boolean;
}

const isoDate = /^\d{4}-\d\d-\d\d(T[\d:.]+(Z|[+-][\d:]+)?)?$/;

export const isDate = (value: unknown): value is Date | string =>
  value instanceof Date || (typeof value === "string" && isoDate.test(value));

export const isAmount = (value: unknown): value is Amount => typeof value === "object" && value !== null && "currency" in value;

/** Returns true for a list of amounts, e.g. in several currencies. They are shown below each other. */
const areAmounts = (value: unknown): boolean => Array.isArray(value) && value.length > 0 && value.every(isAmount);

/** Returns true for figures. They are aligned at their end, so that they can be compared. */
export const isNumeric = (value: Value): boolean => typeof value === "number" || isAmount(value) || areAmounts(value);

/** Returns a single value as text. Empty if there is none, or while its label is loading. */
export function valueAsText(value: Single, { options, date, decimals, percentage }: ValueFormat = {}): string {
  if (value == null || value === false || value === "") return "";
  if (options === awaited) return "";
  if (options) return options.map(toSelectOption).find((option) => option.value === value)?.label ?? String(value);
  if (isAmount(value)) return value.amount == null ? "" : formatCurrency(value.amount, value.currency);
  if (isDate(value)) return formatDate(value, date);
  if (typeof value === "number") return (percentage ? rateText : numberText)(decimals === undefined ? value : value.toFixed(decimals))!;
  return typeof value === "object" ? (value.displayValue ? maskedNumberOf(value) : (value.value ?? "")) : String(value);
}

export const textsOf = (value: Value, manner?: ValueFormat): string[] =>
  isValidElement(value)
    ? []
    : [value as Single | Single[]]
        .flat()
        .map((single) => valueAsText(single, manner))
        .filter(Boolean);

export const isEmptyValue = (value: Value): boolean => !isValidElement(value) && !textsOf(value).length;

/** Lets a long email address wrap after its @ and, if the name before that is long, also after its dots, but not within a word. */
const mayBreak = <wbr />;

const isNumbered = (value: Single): boolean => typeof value === "object" && value !== null && "displayValue" in value;

export function FormattedValue({ value, ...manner }: ValueFormat & { value: Value }) {
  if (isValidElement(value)) return value;
  const isAccount = [value as Single | Single[]].flat().some(isNumbered);
  return createElement(isAccount ? ObservedText : Text, { value, ...manner });
}

/** Returns true for the number of a card or an account, whose groups must stay on one line. */
const isNumber = (text: string): boolean => /^[\dX ]+$/i.test(text);

function Text({ value, ...manner }: ValueFormat & { value: Value }) {
  const text = textsOf(value, manner).join("\n");
  const plain = isNumber(text) ? styles.number : styles.text;
  const single = isAmount(value) ? styles.amount : isDate(value) ? (manner.date ? styles.moment : styles.date) : plain;
  const [start, ...rest] = text.split(/\S{24,}@/.test(text) ? /(?<=[@.])(?=\S)/ : /(?<=@)/);
  return createElement(
    "span",
    { className: areAmounts(value) ? styles.amounts : single, "data-lines": (!areAmounts(value) && text.includes("\n")) || undefined },
    start,
    ...rest.flatMap((part) => [mayBreak, part]),
  );
}

/** Updates an account's number if it turns out that another account has the same masked number. */
const ObservedText = observer(Text);
