import { TagsInput } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { nls as generic } from "@/resources/nls/generic";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

interface Props extends FieldProps<string[]> {
  placeholder?: string;
}

/** Removes duplicates, and the spaces that people type after a comma. */
const trimmed = (texts: string[]) => [...new Set(texts.map((text) => text.trim()).filter(Boolean))];

/** Any number of short texts, such as ids, typed or pasted with commas between them. */
export const TagsField = observer(({ placeholder, ...props }: Props) => {
  const { value, change, control } = useField<string[]>(props);
  return (
    <TagsInput
      {...control}
      placeholder={placeholder}
      splitChars={[",", ";", " ", "\n"]}
      acceptValueOnBlur
      clearable
      clearButtonProps={{ "aria-label": generic.common.clear }}
      value={value ?? []}
      onChange={(texts) => change(trimmed(texts))}
    />
  );
});
