/*
 * Edits a single length, labelled by the caller or, without a label, as size.
 */
import { propertyEditor } from "../property-editor";
import { SizeField } from "../size-field";
import { nls } from "../theme-properties.texts";

export default propertyEditor(({ size }: { size: string }, params) => (
  <SizeField variable={size} {...params} label={params.label ?? nls.size} />
));
