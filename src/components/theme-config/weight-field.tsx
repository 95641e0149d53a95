/*
 * Lets the user choose one of three font weights for a style variable, to which field connects the
 * select.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { EditorParams } from "./property-editor";
import { nls } from "./theme-properties.texts";

/**
 * The values are texts, not numbers, because WeightField treats the variable as a string.
 */
const weights = [
  { value: "300", label: nls.light },
  { value: "400", label: nls.regular },
  { value: "700", label: nls.bold },
];

interface Props extends Omit<EditorParams, "label"> {
  label: string;
  /** The name of the style variable. */
  variable: string;
}

export const WeightField = ({ label, variable, qumaVariables, readOnly }: Props) => (
  <SelectField
    label={label}
    options={weights}
    placeholder={nls.standard}
    readOnly={readOnly}
    {...field(qumaVariables as Record<string, string>, variable)}
  />
);
