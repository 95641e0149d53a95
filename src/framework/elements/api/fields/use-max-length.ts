import { type ChangeEvent, type SyntheticEvent, useState } from "react";
import { validate } from "@/base-models/validations";
import type { BindingProps } from "./field-state";
import { ungrouped } from "./ungrouped";

/**
 * Members of records whose entry is too long. They are kept for when the form is shown again. Only entries count: a value that is stored at
 * the bank may be longer.
 */
const tooLong = new WeakMap<object, Set<string>>();

/**
 * Limits the length of a field. The user can't type more. Pasted text is kept as a whole, and refused if it's too long: an account number
 * that was cut off would be another one.
 */
export function useMaxLength(maxLength?: number, { record, name = "" }: Pick<BindingProps<string>, "record" | "name"> = {}) {
  /**
   * Additional characters that the browser must allow. Spaces in a number, for example, are removed after the entry, and without this room
   * the last digits would be cut off.
   */
  const [own] = useState({ room: 0 });
  const place = record ?? own;
  /** Lifts the limit for the next input, so that the browser doesn't cut it off. */
  const takeWhole = ({ currentTarget: input }: SyntheticEvent<HTMLInputElement | HTMLTextAreaElement>) => {
    if (maxLength === undefined) return;
    input.removeAttribute("maxlength");
    setTimeout(() => {
      input.maxLength = maxLength + own.room;
    });
  };
  return {
    /** Props for the library's control. */
    limit: {
      maxLength,
      onPaste: takeWhole,
      /** On a phone, the keyboard inserts pasted text as if it were typed at once. */
      onBeforeInput(event: React.InputEvent<HTMLInputElement | HTMLTextAreaElement>) {
        if (event.data.length > 1) takeWhole(event);
      },
    },
    /** Returns the entry. If it's too long, the spaces around it are removed. */
    entered({ currentTarget: input, nativeEvent }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>): string {
      const text = input.value;
      const isComposed = !(nativeEvent as InputEvent).isComposing; // until then, the keyboard may still change the text
      const entry = isComposed && text.length > (maxLength ?? text.length) ? text.trim() : text;
      own.room = entry.length - ungrouped(entry).length;
      if (maxLength !== undefined) input.maxLength = maxLength + own.room;
      const members = tooLong.get(place) ?? new Set();
      tooLong.set(place, members);
      if (entry.length > (maxLength ?? entry.length)) members.add(name);
      else members.delete(name);
      return entry;
    },
    kind: {
      rule: (text: string) => !!tooLong.get(place)?.has(name) && validate([{ type: "length", options: { max: maxLength } }], text),
    },
  };
}
