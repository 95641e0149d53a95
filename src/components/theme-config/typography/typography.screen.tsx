/*
 * Edits the colour, size and weight of a text. The three parameters name separate style variables,
 * and each field is given just the one it edits.
 */
import { ColourField } from "../colour-field";
import { propertyEditor } from "../property-editor";
import { SizeField } from "../size-field";
import { nls } from "../theme-properties.texts";
import { WeightField } from "../weight-field";

export default propertyEditor(({ color, size, weight }: { color: string; size: string; weight: string }, params) => (
  <>
    <ColourField label={nls.color} variable={color} {...params} />
    <SizeField label={nls.size} variable={size} {...params} />
    <WeightField label={nls.fontWeight} variable={weight} {...params} />
  </>
));
