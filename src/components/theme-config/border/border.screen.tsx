/*
 * Edits the colour of a border and, where the caller names variables for them, its width and
 * radius; each field works on its own style variable.
 */
import { ColourField } from "../colour-field";
import { propertyEditor } from "../property-editor";
import { SizeField } from "../size-field";
import { nls } from "../theme-properties.texts";

export default propertyEditor(({ color, width, radius }: { color: string; width?: string; radius?: string }, params) => (
  <>
    <ColourField label={nls.bordercolor} variable={color} {...params} />
    {width && <SizeField label={nls.borderwidth} variable={width} {...params} />}
    {radius && <SizeField label={nls.borderradius} variable={radius} {...params} />}
  </>
));
