/*
 * Edits a list of texts in one text area and reports the first line that breaks the rule.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { nls } from "../password-policy.texts";

interface Props {
  label: string;
  value: () => string[] | null | undefined;
  onChange: (lines: string[]) => void;
  required?: string | false;
  rule: (line: string) => string | false;
}

const linesOf = (text: string) =>
  text
    .split("\n")
    .map((line) => line.trim())
    .filter(Boolean);

/** A field for several texts, one per line. Blank lines aren't part of its value. */
export const LinesField = observer(({ label, value, onChange, required, rule }: Props) => {
  // Keeps the text as typed, because the trimmed lines would swallow a space or line break just
  // entered. It is shown while it yields the current lines; otherwise the value from outside
  // replaces it.
  const [typed, setTyped] = useState("");
  const current = () => value()?.join("\n") ?? "";
  return (
    <TextArea
      label={label}
      help={nls.fieldname.separated}
      required={required || undefined}
      value={() => (linesOf(typed).join("\n") === current() ? typed : current())}
      rule={(text) => linesOf(text).map(rule).find(Boolean)}
      onChange={(text) => {
        setTyped(text);
        onChange(linesOf(text));
      }}
    />
  );
});
