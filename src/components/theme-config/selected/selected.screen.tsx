import { ColourField } from "../colour-field";
import { propertyEditor } from "../property-editor";
import { nls } from "../theme-properties.texts";

/** The colour of one thing, such as what is chosen. */
export default propertyEditor(({ color }: { color: string }, params) => (
  <ColourField variable={color} {...params} label={params.label ?? nls.color} />
));
