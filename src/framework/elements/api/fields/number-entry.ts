import { type InputEvent, useState } from "react";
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
function takeFigures(event: InputEvent<HTMLInputElement>): void {
  typeLatinDigits(event);
  const input = event.currentTarget;
  const isPasted = event.nativeEvent.inputType === "insertFromPaste";
  if (isPasted && /^[^,]*,\d{1,2}\s*$/.test(input.value)) rewrite(input, input.value.replaceAll(".", "").replace(",", "."));
}

/** Keeps an entry as it was typed ("1.", "0.50") for as long as it stands for the value. Others are shown as `written`. */
export function useNumberEntry(
  value: number | null | undefined,
  change: (value: number | null) => void,
  written: (value: number) => string | number = exact,
) {
  const [typed, setTyped] = useState<string | number>("");
  return {
    value: numberOf(typed) === (value ?? null) ? typed : value == null ? "" : written(value),
    onChange(entry: string | number) {
      setTyped(entry);
      const number = numberOf(entry);
      if (number !== (value ?? null)) change(number);
    },
    isAllowed: (entry: { value: string }) => isHeld(entry.value),
    /** A comma groups digits, as in every amount that is shown: as a point it would make 1 of 1,000. But some languages write 7,25. */
    allowedDecimalSeparators: formatNumber(0.5).includes(",") ? [".", ","] : ["."],
    onInputCapture: takeFigures,
    clampBehavior: "none" as const,
    hideControls: true,
    withKeyboardEvents: false,
  };
}
