import { observer } from "mobx-react-lite";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { nls } from "../password-policy.texts";

interface Props {
  label: string;
  value: () => string[] | null | undefined;
  onChange: (lines: string[]) => void;
  required?: string | false;
  rule: (line: string) => string | false;
}

/** Texts that are entered one in a line. */
export const LinesField = observer(({ label, value, onChange, required, rule }: Props) => (
  <TextArea
    label={label}
    help={nls.fieldname.separated}
    required={required || undefined}
    value={() => value()?.join("\n") ?? ""}
    rule={(text) =>
      text
        .split("\n")
        .map((line) => line && rule(line))
        .find(Boolean)
    }
    onChange={(text) => onChange(text ? text.split("\n") : [])}
  />
));
