import { type InputEvent, useRef, useState } from "react";
import { format, formatNumber } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form";
import { rewrite, typeLatinDigits } from "./latin-digits";

const numberOf = (typed: string | number): number | null => (typed === "" || Number.isNaN(Number(typed)) ? null : Number(typed));

/** Whether a number holds all that was typed: fifteen digits always, of longer entries only some. */
const isHeld = (typed: string): boolean =>
  typed.replace(/\D/g, "").length <= 15 || Number(typed).toFixed(typed.split(".")[1]?.length) === typed;

/** More decimals than a number may have can be typed, and are refused then: what isn't taken would leave another number, 50000 for 500.00. */
export const fraction = (number: number | null | undefined, precision = 0) =>
  Math.abs((number ?? 0) - Number((number ?? 0).toFixed(precision))) > 1e-9 &&
  (precision ? format(nls.decimals, { precision }) : nls.whole);

/** Without what sums leave behind: 0.1 + 0.2 is 0.3. */
const exact = (value: number) => Number(value.toFixed(10));

/** What is copied from elsewhere may be 1.234,50, which isn't 123450. */
function takeWhole(input: HTMLInputElement, decimalSeparator = "."): void {
  const other = decimalSeparator === "." ? "," : ".";
  const [whole = "", part = "", more] = input.value.split(other);
  if (more === undefined && /^\d{1,2}\s*$/.test(part)) rewrite(input, whole.replaceAll(decimalSeparator, "") + decimalSeparator + part);
}

/**
 * Where amounts are grouped by commas, but the user's language begins decimals with one, the digits tell what was meant: 12,50 or 12,500. A
 * comma counts as the point until three digits follow it, or another sign. Answers whether the point that stands there was typed so.
 */
function takeComma(input: HTMLInputElement, wasComma: boolean): boolean {
  const { value } = input;
  const at = input.selectionStart! - 1;
  const sign = /[.,]/.exec(value[at] ?? "")?.[0];
  const text = sign ? `${value.slice(0, at)}.${value.slice(at + 1)}` : value;
  const isAlone = text.indexOf(".") === text.lastIndexOf(".");
  const isGroup = wasComma && (sign ? !isAlone : /[1-9][\d,]*\.\d{3}/.test(text));
  rewrite(input, isGroup ? text.replace(".", "") : text);
  return sign && (isAlone || isGroup) ? sign === "," : wasComma && !isGroup;
}

/** Keeps an entry as it was typed ("1.", "0.50") for as long as it stands for the value. Others are shown as `written`. */
export function useNumberEntry(
  value: number | null | undefined,
  change: (value: number | null) => void,
  written: (value: number) => string | number = exact,
  signs: { thousandSeparator?: string; decimalSeparator?: string } = {},
) {
  const [typed, setTyped] = useState<string | number>("");
  const isComma = useRef(false);
  const forget = () => {
    isComma.current = false;
  };
  /** A comma groups digits, as in every amount that is shown: as a point it would make 1 of 1,000. But some languages write 7,25. */
  const beginsDecimals = formatNumber(0.5).includes(",");
  return {
    value: numberOf(typed) === (value ?? null) ? typed : value == null ? "" : written(value),
    onChange(entry: string | number) {
      setTyped(entry);
      const number = numberOf(entry);
      if (number !== (value ?? null)) change(number);
    },
    isAllowed: (entry: { value: string }) => isHeld(entry.value),
    ...signs,
    allowedDecimalSeparators: beginsDecimals ? [".", ","] : ["."],
    onInputCapture(event: InputEvent<HTMLInputElement>) {
      typeLatinDigits(event);
      const { data, inputType = "" } = event.nativeEvent;
      if (data && data.length > 1) takeWhole(event.currentTarget, signs.decimalSeparator);
      else if (beginsDecimals && signs.thousandSeparator === "," && /^(insert|$)/.test(inputType))
        isComma.current = takeComma(event.currentTarget, isComma.current);
    },
    onFocusCapture: forget,
    onPasteCapture: forget,
    clampBehavior: "none" as const,
    hideControls: true,
    withKeyboardEvents: false,
  };
}
