import { type ChangeEvent, type SyntheticEvent, useState } from "react";
import { validate } from "@/base-models/validations";
import type { BindingProps } from "./field-state";
import { ungrouped } from "./ungrouped";

/** The members that were entered too long, by record: they still are when their form is shown again. What a bank holds may be longer. */
const tooLong = new WeakMap<object, Set<string>>();

/**
 * A field's greatest length. Nobody can type more. What is pasted is taken whole and refused: cut to what fits, an account number would be
 * another one.
 */
export function useMaxLength(maxLength?: number, { record, name = "" }: Pick<BindingProps<string>, "record" | "name"> = {}) {
  /** The blanks in a number and the like go once it was entered. They take no room from its digits: the browser would cut the last ones. */
  const [own] = useState({ room: 0 });
  const place = record ?? own;
  /** Has the browser cut nothing of what comes now. */
  const takeWhole = ({ currentTarget: input }: SyntheticEvent<HTMLInputElement | HTMLTextAreaElement>) => {
    if (maxLength === undefined) return;
    input.removeAttribute("maxlength");
    setTimeout(() => {
      input.maxLength = maxLength + own.room;
    });
  };
  return {
    /** For the library's control. */
    limit: {
      maxLength,
      onPaste: takeWhole,
      /** A phone's keyboard pastes as if it typed all at once. */
      onBeforeInput(event: React.InputEvent<HTMLInputElement | HTMLTextAreaElement>) {
        if (event.data.length > 1) takeWhole(event);
      },
    },
    /** What was entered, without the blanks around it if these make it too long. */
    entered({ currentTarget: input, nativeEvent }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>): string {
      const text = input.value;
      const isComposed = !(nativeEvent as InputEvent).isComposing; // until then, the text is the keyboard's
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
