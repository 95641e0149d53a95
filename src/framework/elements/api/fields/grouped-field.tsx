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
  /** Number of characters in each group, e.g. `[4, 4, 4, 4]`. */
  groups: readonly number[];
  separator?: string;
  /** True if the number may contain letters. They become capitals. */
  letters?: boolean;
  /** Number of characters at the end that stay readable after the user has left the field. By default all, or none if it's `sealed`. */
  readable?: number;
  /** Never shows the number again once it was entered, even if the user returns to the field. What they type then starts a new one. */
  sealed?: boolean;
  /** Masks only a complete number. Until then, all characters stay readable, without separators, so that the user sees what is missing. */
  hidesWhole?: boolean;
  /** Refuses anything else than digits and separators: the number is cleared, and has to be typed again. */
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
  /** The typed text, as long as it contains characters that `strict` refuses. Otherwise empty. */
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

  // Typing in the middle of the number moves the separators. The cursor must keep its place.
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
        // The number must become readable at once: if it did so later, the selection below would be lost.
        if (!isClosed) entry.value = grouped(text);
        entry.select(); // whatever is typed or filled in next replaces it
      }}
      onBlur={() => {
        setOpen(false);
        setWrong("");
        control.onBlur();
      }}
      onChange={({ currentTarget }) => {
        const { value: shown, selectionStart } = currentTarget;
        const entry = isClosed ? shown.replaceAll("x", "") : shown;
        setOpen(currentTarget === document.activeElement); // a program may fill in the field without moving the focus there
        const isWrong = !!strict && entry.split(separator).some((part) => part !== plain(part));
        setWrong(isWrong ? entry : "");
        if (isWrong) return change("");
        setCaret({ place: grouped(plain(shown.slice(0, selectionStart ?? shown.length))).length });
        change(plain(entry));
      }}
    />
  );
});
