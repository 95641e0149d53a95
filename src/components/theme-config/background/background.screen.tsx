/*
 * Lets a designer make a background solid, a gradient or transparent, and shows only the colour
 * fields which that choice needs. The fields work on an object from `backgroundParts`, whose
 * getters read and whose setters rewrite the single text kept under the given name in
 * `qumaVariables`. There's no other state, so a change made elsewhere to that text shows up here
 * too.
 */
import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ColourField } from "../colour-field";
import { type EditorParams, propertyEditor } from "../property-editor";
import { nls } from "../theme-properties.texts";
import { backgroundParts } from "./parts";

const kinds = [
  { value: "solid", label: nls.solidcolor },
  { value: "gradient", label: nls.gradient },
  { value: "transparent", label: nls.transparent },
] as const;

/**
 * Each value goes into the CSS text after "to ", as in "to bottom left". The pattern in `parts.ts`
 * accepts only lower-case letters and spaces there.
 */
const directions = [
  { value: "left", label: nls.left },
  { value: "right", label: nls.right },
  { value: "bottom", label: nls.bottom },
  { value: "bottom left", label: nls.leftBottom },
  { value: "bottom right", label: nls.rightBottom },
];

const Background = observer(({ background, ...params }: EditorParams & { background: string }) => {
  const { qumaVariables, readOnly } = params;
  const parts = useMemo(() => backgroundParts(qumaVariables, background), [qumaVariables, background]);
  /** Lets the colour fields edit the parts of the background as if they were style variables. */
  const ofParts = { ...params, qumaVariables: parts as never };
  // The variables "start" and "end" below are properties of `parts`, not names of style variables.
  return (
    <>
      <SelectField
        label={nls.backgroundType}
        options={kinds}
        placeholder={nls.standard}
        readOnly={readOnly}
        value={() => parts.kind}
        onChange={(kind) => {
          // From a gradient to solid, the setter keeps the first colour and drops the second.
          parts.kind = kind;
        }}
      />
      {parts.kind === "solid" && <ColourField label={nls.solidcolor} variable="start" {...ofParts} />}
      {parts.kind === "gradient" && (
        <>
          <ColourField label={nls.topcolor} variable="start" {...ofParts} />
          <ColourField label={nls.bottomcolor} variable="end" {...ofParts} />
          <SelectField
            label={nls.gradientDirection}
            options={directions}
            required
            readOnly={readOnly}
            value={() => parts.direction}
            onChange={(direction) => {
              parts.direction = direction;
            }}
          />
        </>
      )}
    </>
  );
});

export default propertyEditor(({ background }: { background: string }, params) => <Background background={background} {...params} />);
