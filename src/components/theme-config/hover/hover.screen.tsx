import { ColourField } from "../colour-field";
import { propertyEditor } from "../property-editor";
import { nls } from "../theme-properties.texts";

/** The colour of what the pointer is over. */
export default propertyEditor(({ color }: { color: string }, params) => (
  <ColourField variable={color} {...params} label={params.label ?? nls.color} />
));
