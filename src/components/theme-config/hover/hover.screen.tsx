import { ColourField } from "../colour-field";
import { propertyEditor } from "../property-editor";
import { nls } from "../theme-properties.texts";

/** The editor for the colour of an element under the pointer. */
export default propertyEditor(({ color }: { color: string }, params) => (
  <ColourField variable={color} {...params} label={params.label ?? nls.color} />
));
