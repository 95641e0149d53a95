import { useState } from "react";

const numberOf = (typed: string | number): number | null => (typed === "" || Number.isNaN(Number(typed)) ? null : Number(typed));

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
    /** Beyond fifteen digits a number no longer holds what was typed. */
    isAllowed: (entry: { value: string }) => entry.value.replace(/\D/g, "").length <= 15,
    clampBehavior: "none" as const,
    hideControls: true,
    withKeyboardEvents: false,
  };
}
