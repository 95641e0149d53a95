import { TextInput } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useRef, useState } from "react";
import { validate } from "@/base-models/validations";
import { nls } from "@/resources/nls/form";
import type { FieldProps } from "./field-state";
import { pieces } from "./pieces";
import { useField } from "./use-field";
import { useMaxLength } from "./use-max-length";

interface Props extends FieldProps<string> {
  /** How many characters stand together, such as [4, 4, 4, 4]. */
  groups: readonly number[];
  separator?: string;
  /** Capital letters as well as digits. */
  letters?: boolean;
  /** How many characters at the end stay readable once the user has left the field. Without it all do. */
  readable?: number;
  /** Once entered it is never readable again, not even to who comes back to it: what he types begins a new one. */
  sealed?: boolean;
  /** As long as characters are missing, all stay readable, without separators: the user sees what he has left out. */
  hidesWhole?: boolean;
  /** Whoever types anything else than digits among them begins anew: once he leaves the field, it is empty. */
  strict?: boolean;
  autoComplete?: string;
}

/** A long number, grouped as it stands on a card or form. Its value has no separators. */
export const GroupedField = observer((props: Props) => {
  const { groups, separator = " ", letters, sealed, readable = sealed ? 0 : undefined, hidesWhole, strict, autoComplete = "off" } = props;
  const length = groups.reduce((sum, group) => sum + group, 0);
  const { limit } = useMaxLength(length + (groups.length - 1) * separator.length);
  const { value, change, control } = useField(
    { ...props, help: props.help ?? (strict && nls.digitsOnly) },
    { rule: (number) => validate([{ type: "length", options: { max: length } }], number) },
  );
  const [isOpen, setOpen] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  /** What was typed, as long as it isn't a number. */
  const [wrong, setWrong] = useState("");
  const [caret, setCaret] = useState<{ place: number }>();
  const text = value ?? "";
  const plain = (entry: string) => (letters ? entry.toUpperCase().replace(/[^A-Z0-9]/g, "") : entry.replace(/\D/g, ""));
  const grouped = (entry: string) =>
    pieces(entry, [...groups, entry.length])
      .filter(Boolean)
      .join(separator);
  const isUnfinished = !!hidesWhole && !isOpen && text.length < length;
  const masked =
    readable === undefined || isOpen ? text : text.replace(/./g, (character, at) => (at < text.length - readable ? "x" : character));
  const isClosed = !!sealed && !isOpen && !isUnfinished && !!text;

  // What is typed in the middle moves the separators, but not the place where the user types.
  useLayoutEffect(() => {
    if (caret) input.current?.setSelectionRange(caret.place, caret.place);
  }, [caret]);

  return (
    <TextInput
      {...control}
      {...limit}
      maxLength={isClosed ? undefined : limit.maxLength}
      ref={input}
      inputMode={letters ? "text" : "numeric"}
      autoComplete={autoComplete}
      value={wrong || (isUnfinished ? text : grouped(masked))}
      onFocus={({ currentTarget: entry }) => {
        setOpen(!isClosed);
        if (entry.value === grouped(text)) return;
        // The number is readable before anything else happens: later, that would undo what is selected to be replaced.
        if (!isClosed) entry.value = grouped(text);
        entry.select(); // whatever comes next replaces it, also what a program fills in
      }}
      onBlur={() => {
        setOpen(false);
        setWrong("");
        control.onBlur();
      }}
      onChange={({ currentTarget }) => {
        const { value: shown, selectionStart } = currentTarget;
        const entry = isClosed ? shown.replaceAll("x", "") : shown;
        setOpen(currentTarget === document.activeElement); // a program may fill it in from outside
        const isWrong = !!strict && entry.split(separator).some((part) => part !== plain(part));
        setWrong(isWrong ? entry : "");
        if (isWrong) return change("");
        setCaret({ place: grouped(plain(shown.slice(0, selectionStart ?? shown.length))).length });
        change(plain(entry));
      }}
    />
  );
});
