import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ColourField } from "../colour-field";
import { type EditorParams, propertyEditor } from "../property-editor";
import { nls } from "../theme-properties.texts";
import { shadowParts } from "./parts";

const types = [
  { value: "outline", label: nls.outline },
  { value: "inset", label: nls.inset },
];

interface Names {
  shadowColor: string;
  shadow: string;
}

const Shadow = observer(({ names, ...params }: EditorParams & { names: Names }) => {
  const { qumaVariables, readOnly } = params;
  const parts = useMemo(() => shadowParts(qumaVariables, names), [qumaVariables, names]);
  return (
    <>
      <ColourField label={nls.shadowColor} variable={names.shadowColor} {...params} />
      {parts.lengths.map((length) => (
        <NumberField
          key={length}
          label={nls[length]}
          unit="rem"
          min={length === "bRadius" ? 0 : -10}
          max={10}
          precision={3}
          readOnly={readOnly}
          value={() => parts.length(length)}
          onChange={(value) => parts.setLength(length, value)}
        />
      ))}
      <NumberField
        label={nls.opacity}
        min={0}
        max={1}
        precision={2}
        readOnly={readOnly}
        value={() => parts.opacity}
        onChange={(opacity) => {
          parts.opacity = opacity;
        }}
      />
      <SelectField
        label={nls.shadowType}
        options={types}
        required
        readOnly={readOnly}
        value={() => parts.type}
        onChange={(type) => {
          parts.type = type;
        }}
      />
    </>
  );
});

export default propertyEditor((names: Names, params) => <Shadow names={names} {...params} />);
