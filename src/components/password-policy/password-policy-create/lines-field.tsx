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

/** Texts that are entered one in a line. Blank lines stand in the field only. */
export const LinesField = observer(({ label, value, onChange, required, rule }: Props) => {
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
