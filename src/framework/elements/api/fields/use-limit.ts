import { type ClipboardEvent, useRef } from "react";
import { validate } from "@/base-models/validations";

/**
 * A field's greatest length. Nobody can type more. What is pasted is taken whole and refused: cut to what fits, an account number would be
 * another one.
 */
export function useLimit(maxLength?: number) {
  const isTooLong = useRef(false);
  return {
    /** For the library's control. */
    limit: {
      maxLength,
      onPaste({ currentTarget: input }: ClipboardEvent<HTMLInputElement | HTMLTextAreaElement>) {
        if (maxLength === undefined) return;
        input.removeAttribute("maxlength");
        setTimeout(() => {
          input.maxLength = maxLength;
        });
      },
    },
    /** What was entered, without the blanks around it if these make it too long. */
    entered(text: string): string {
      const entry = text.length > (maxLength ?? text.length) ? text.trim() : text;
      isTooLong.current = entry.length > (maxLength ?? entry.length);
      return entry;
    },
    kind: {
      rule: (text: string) => isTooLong.current && validate([{ type: "length", options: { max: maxLength } }], text),
    },
  };
}
