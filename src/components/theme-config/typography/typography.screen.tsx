import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ColourField } from "../colour-field";
import { propertyEditor } from "../property-editor";
import { SizeField } from "../size-field";
import { nls } from "../theme-properties.texts";

const weights = [
  { value: "300", label: nls.light },
  { value: "400", label: nls.regular },
  { value: "700", label: nls.bold },
];

export default propertyEditor(({ color, size, weight }: { color: string; size: string; weight: string }, params) => (
  <>
    <ColourField label={nls.color} variable={color} {...params} />
    <SizeField label={nls.size} variable={size} {...params} />
    <SelectField
      label={nls.fontWeight}
      options={weights}
      placeholder={nls.standard}
      readOnly={params.readOnly}
      {...field(params.qumaVariables as Record<string, string>, weight)}
    />
  </>
));
