import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import type { EditorParams } from "./property-editor";

interface Props extends Omit<EditorParams, "label"> {
  label: string;
  /** The name of the style variable. */
  variable: string;
}

/** The field for a length, as a multiple of the browser's text size. */
export const SizeField = ({ label, variable, qumaVariables, readOnly }: Props) => (
  <NumberField
    label={label}
    unit="rem"
    min={0}
    max={10}
    precision={3}
    readOnly={readOnly}
    {...field(qumaVariables as Record<string, number | null>, variable)}
  />
);
