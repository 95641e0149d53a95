/*
 * Lets the user pick one of two ways of opening, and binds the choice to the variable whose name
 * arrives in `type`.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { propertyEditor } from "../property-editor";
import { nls } from "../theme-properties.texts";

/**
 * The values go into the brand's record, so renaming one would leave brands that use it without a
 * matching option.
 */
const types = [
  { value: "collapsible", label: nls.collapsible },
  { value: "sliding", label: nls.sliding },
];

/** The editor for the way in which something opens. */
export default propertyEditor(({ type }: { type: string }, { qumaVariables, readOnly }) => (
  <SelectField
    label={nls.interactionType}
    options={types}
    placeholder={nls.standard}
    readOnly={readOnly}
    {...field(qumaVariables as Record<string, string>, type)}
  />
));
