/*
 * Edits a shadow in separate fields for its colour, lengths, opacity and type, although the brand
 * stores it in just two style variables. shadowParts translates between the two forms: a change to
 * a length or the type rewrites the whole shadow text, while the opacity is written into the
 * colour's variable. The component itself remembers only which number field is empty at the
 * moment.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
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
  // Holds no values of its own but looks them up in qumaVariables on each access, so it stays
  // valid until the variables or names are replaced.
  const parts = useMemo(() => shadowParts(qumaVariables, names), [qumaVariables, names]);
  /**
   * The label of a field that the user has just emptied. The style always contains a number, which would otherwise appear before the user
   * can enter another.
   */
  const [emptied] = useState(() => observable.box<string>());
  // Tells the fields apart by their labels, which must therefore differ. Clearing a length stores
  // 0rem, and clearing the opacity stores 1.
  const figure = (label: string, read: () => number | null, write: (number: number | null) => void) => ({
    label,
    value: () => (emptied.get() === label ? null : read()),
    onChange: (number: number | null) => {
      emptied.set(number === null ? label : undefined);
      write(number);
    },
    // From here on the field shows the stored number again, e.g. 0 for a length that was left
    // empty.
    onLeave: () => emptied.set(undefined),
  });
  return (
    <>
      <ColourField label={nls.shadowColor} variable={names.shadowColor} {...params} />
      {parts.lengths.map((length) => (
        <NumberField
          key={length}
          unit="rem"
          min={length === "bRadius" ? 0 : -10}
          max={10}
          precision={3}
          readOnly={readOnly}
          {...figure(
            nls[length],
            () => parts.length(length),
            (value) => parts.setLength(length, value),
          )}
        />
      ))}
      <NumberField
        min={0}
        max={1}
        precision={2}
        readOnly={readOnly}
        {...figure(
          nls.opacity,
          () => parts.opacity,
          (opacity) => {
            parts.opacity = opacity;
          },
        )}
      />
      <SelectField
        label={nls.shadowType}
        options={types}
        required
        readOnly={readOnly}
        value={() => parts.type}
        onChange={(type) => {
          // The setter writes the four lengths again, with or without inset in front. If there was
          // no shadow yet, they all become 0rem.
          parts.type = type;
        }}
      />
    </>
  );
});

export default propertyEditor((names: Names, params) => <Shadow names={names} {...params} />);
