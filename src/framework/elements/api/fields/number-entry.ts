import { type ClipboardEvent, type CompositionEvent, type InputEvent, useRef, useState } from "react";
import { format, formatNumber } from "@/base-models/formatters";
import { locale } from "@/resources/bundle";
import { nls } from "@/resources/nls/form";
import { rewrite, typePlainly } from "./typed-plainly";

const numberOf = (typed: string | number): number | null => (typed === "" || Number.isNaN(Number(typed)) ? null : Number(typed));

/** Whether a number holds all that was typed: fifteen digits always, of longer entries only some. */
const fitsNumber = (typed: string): boolean =>
  typed.replace(/\D/g, "").length <= 15 || Number(typed).toFixed(typed.split(".")[1]?.length) === typed;

/** What stands in a number's field, which tells more than the number: 1.500 may be meant for 1500. */
export const useTyped = () => useState<string | number>("");

/**
 * What is wrong with a number's decimals, if anything. More than it may have can be typed, and are refused then, zeros, too: what isn't taken would
 * leave another number, 50000 for 500.00.
 */
export function decimalsFault(number: number | null | undefined, precision = 0, typed: string | number = "") {
  const isTyped = numberOf(typed) === number && (`${typed}`.split(".")[1]?.length ?? 0) > precision;
  const isTooFine = isTyped || Math.abs((number ?? 0) - Number((number ?? 0).toFixed(precision))) > 1e-9;
  return isTooFine && (precision ? format(nls.decimals, { precision }) : nls.whole);
}

/** Without what sums leave behind: 0.1 + 0.2 is 0.3. */
const exact = (value: number) => Number(value.toFixed(10));

/** The point of "Rs. 500" begins no decimals, nor is 500/- below zero. */
const ornaments = /[\p{L}\p{M}]+\.|\/-/gu;

const digitsOf = (text: string) => text.replace(/[.,]/g, "");

/** What is copied from elsewhere may be 1.234,50, which isn't 123450. Answers whether its decimals may as well be the beginning of a group. */
function takeAtOnce(input: HTMLInputElement, decimalSeparator: string, isGrouped: boolean): boolean {
  const other = decimalSeparator === "." ? "," : ".";
  rewrite(input, input.value.replace(ornaments, ""));
  const { value } = input;
  const last = value.lastIndexOf(other);
  const [before, after] = [value.slice(0, last), value.slice(last + 1)];
  const mayEndGroup = before.includes(other) || (isGrouped && /[1-9]/.test(before));
  const isDecimals = last >= 0 && (mayEndGroup ? /^\d{1,2}\D*$/ : /^\d+\D*$/).test(after);
  if (isDecimals) rewrite(input, digitsOf(before) + decimalSeparator + after);
  return isDecimals && !before.includes(decimalSeparator);
}

/** Whether the last sign was shown there before: it ends a group, also once digits behind it were deleted or written over. */
const keepsGroups = ({ value, defaultValue }: HTMLInputElement) => defaultValue.startsWith(/^.*[.,]/.exec(value)?.[0] ?? "");

/** A comma that was typed: how many digits stand before it, how many there are, and whether it's shown as the point. */
interface Comma {
  before: number;
  all: number;
  isPoint: boolean;
}

/**
 * Where amounts are grouped by commas, but the user's language begins decimals with one, the digits tell what was meant: 12,50 or 12,500. A
 * comma counts as the point while fewer than three digits follow it, also once some are deleted, and no other sign.
 */
function takeComma(input: HTMLInputElement, comma: Comma | undefined, isInsert: boolean): Comma | undefined {
  const { value } = input;
  const caret = input.selectionStart!;
  const head = value.slice(0, caret);
  const sign = isInsert && /[.,]$/.exec(head)?.[0];
  const others = sign ? head.slice(0, -1) + value.slice(caret) : value;
  const point = others.indexOf(".");
  const digits = digitsOf(value);
  let before = digitsOf(head).length;
  if (sign) {
    if (point >= 0 && (!comma || point >= caret - 1)) {
      rewrite(input, others);
      return comma;
    }
    if (sign === ".") {
      rewrite(input, `${digits.slice(0, before)}.${digits.slice(before)}`);
      return undefined;
    }
  } else if (!comma) return undefined;
  else if (point >= 0) before = digitsOf(value.slice(0, point)).length;
  else {
    const more = digits.length - comma.all;
    if (comma.isPoint || (isInsert ? more < 1 : more !== -1)) return undefined; // it was deleted, or written over
    before = comma.before + (before - Math.max(more, 0) < comma.before ? more : 0);
  }
  const isPoint = digits.slice(before).replace(/\D/g, "").length < 3 || !/[1-9]/.test(digits.slice(0, before));
  rewrite(input, isPoint ? `${digits.slice(0, before)}.${digits.slice(before)}` : digits);
  return { before, all: digits.length, isPoint };
}

/** Keeps an entry as it was typed ("1.", "0.50") for as long as it stands for the value. Others are shown as `written`. */
export function useNumberEntry(
  value: number | null | undefined,
  change: (value: number | null) => void,
  [typed, setTyped] = useTyped(),
  written: (value: number) => string | number = exact,
  signs: { thousandSeparator?: string; decimalSeparator?: string } = {},
) {
  const comma = useRef<Comma>(undefined);
  /** All that stood there was selected as a keyboard began to compose. */
  const isAnew = useRef(false);
  const forget = () => {
    comma.current = undefined;
  };
  /** A comma groups digits, as in every amount that is shown: as a point it would make 1 of 1,000. But some languages write 7,25. */
  const beginsDecimals = formatNumber(0.5).includes(",");
  const { decimalSeparator = beginsDecimals ? "," : "." } = signs;
  /** Arabs write both 7,25 and 7.25, whichever the page does. And where nothing is grouped, nobody sees that 1,5 became 15. */
  const commaMayBePoint = decimalSeparator === "." && (beginsDecimals || locale().startsWith("ar") || !signs.thousandSeparator);
  return {
    value: numberOf(typed) === (value ?? null) ? typed : value == null ? "" : written(value),
    onChange(entry: string | number) {
      setTyped(entry);
      const number = numberOf(entry);
      if (number !== (value ?? null)) change(number);
    },
    isAllowed: (entry: { value: string }) => fitsNumber(entry.value),
    ...signs,
    decimalSeparator,
    allowedDecimalSeparators: beginsDecimals ? [".", ","] : ["."],
    /**
     * In this order: what came at once, pasted or composed, tells by itself which sign is the point; a comma that was typed may be it by the digits behind
     * it; all others group digits, as the library takes them.
     */
    onInputCapture(event: InputEvent<HTMLInputElement>) {
      typePlainly(event);
      const input = event.currentTarget;
      const isArabic = input.value.includes("،"); // the comma of Arabic keyboards, whatever language the page has
      rewrite(input, input.value.replaceAll("،", ","));
      const { data, inputType } = event.nativeEvent;
      // What a keyboard has composed comes as a whole, and without a type.
      const cameAtOnce = data
        ? data.length > 1 && /[^\p{Nd}\s]/u.test(data)
        : commaMayBePoint && !inputType && (isAnew.current || !keepsGroups(input));
      isAnew.current = false;
      if (cameAtOnce && takeAtOnce(input, decimalSeparator, !beginsDecimals || !!signs.thousandSeparator))
        comma.current = { before: input.value.indexOf("."), all: digitsOf(input.value).length, isPoint: true };
      // A comma after nothing but a zero groups no digits in any language.
      else if (commaMayBePoint || isArabic || comma.current || (decimalSeparator === "." && /^-?0+,/.test(input.value)))
        comma.current = takeComma(input, comma.current, !inputType?.startsWith("delete"));
    },
    onCompositionStart({ currentTarget: { selectionStart, selectionEnd, value } }: CompositionEvent<HTMLInputElement>) {
      isAnew.current = selectionStart === 0 && selectionEnd === value.length;
    },
    onFocusCapture: forget,
    onPasteCapture(event: ClipboardEvent<HTMLInputElement>) {
      forget();
      // The library would make 1250000 of "Rs. 12,500.00", or of "1.012.500,00", before the field has a look at it.
      const text = event.clipboardData.getData("text");
      if (text.search(ornaments) >= 0 || /\..*\..*,/.test(text)) event.stopPropagation();
    },
    clampBehavior: "none" as const,
    hideControls: true,
    withKeyboardEvents: false,
    onBlurCapture() {
      if (typeof typed === "string") setTyped(typed.replace(/^(-?)0+(?=\d)/, "$1"));
    },
    trimLeadingZeroesOnBlur: false, // it would make 500.5 of 500.50
  };
}
