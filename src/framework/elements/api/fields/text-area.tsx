/*
 * A text of several lines for a form value, which grows with its content up to 12 rows.
 * `useMaxLength` reads each change event before `change` gets the text, and its `kind` configures
 * `useField`.
 */
import { Textarea } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/comment-box";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";
import { useMaxLength } from "./use-max-length";

interface Props extends FieldProps<string> {
  /** Maximum number of characters that can be typed. The number left is shown below. */
  maxLength?: number;
  rows?: number;
  placeholder?: string;
}

export const TextArea = observer((props: Props) => {
  const { maxLength, rows = 3, placeholder } = props;
  const { limit, entered, kind } = useMaxLength(maxLength, props);
  const { value, change, control } = useField(props, kind);
  // Without a limit, -1 hides the count, while 0 is still shown. With a limit of 100 and 30
  // characters, 70 are left.
  const left = maxLength === undefined ? -1 : maxLength - (value?.length ?? 0);
  return (
    <Textarea
      {...control}
      {...limit}
      placeholder={placeholder}
      description={
        (props.help || left >= 0) && (
          <>
            {props.help} {left >= 0 && format(nls.charactersLeft, { number: left })}
          </>
        )
      }
      autosize
      minRows={rows}
      maxRows={12}
      value={value ?? ""}
      onChange={(event) => change(entered(event))}
    />
  );
});
