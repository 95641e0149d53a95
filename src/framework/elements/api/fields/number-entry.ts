import { useState } from "react";
import { nls } from "@/resources/nls/form";

const numberOf = (typed: string | number): number | null => (typed === "" || Number.isNaN(Number(typed)) ? null : Number(typed));

/** Whether a number holds all that was typed: fifteen digits always, of longer entries only some. */
const isHeld = (typed: string): boolean =>
  typed.replace(/\D/g, "").length <= 15 || Number(typed).toFixed(typed.split(".")[1]?.length) === typed;

/**
 * How many digits after the point can be typed. Some can where only a whole number is right, too: a point that isn't taken would leave the
 * digits after it, and make 50000 of 500.00.
 */
export const typedDecimals = (precision: number): number => precision || 2;

export const fraction = (number: number | null | undefined, precision = 0) => !precision && (number ?? 0) % 1 !== 0 && nls.whole;

/** Keeps an entry as it was typed ("1.", "0.50") for as long as it stands for the value. */
export function useNumberEntry(value: number | null | undefined, change: (value: number | null) => void) {
  const [typed, setTyped] = useState<string | number>("");
  return {
    value: numberOf(typed) === (value ?? null) ? typed : (value ?? ""),
    onChange(entry: string | number) {
      setTyped(entry);
      const number = numberOf(entry);
      if (number !== (value ?? null)) change(number);
    },
    isAllowed: (entry: { value: string }) => isHeld(entry.value),
    /** A comma groups digits, as in every amount that is shown: as a point it would make 1 of 1,000. */
    allowedDecimalSeparators: ["."],
    clampBehavior: "none" as const,
    hideControls: true,
    withKeyboardEvents: false,
  };
}
