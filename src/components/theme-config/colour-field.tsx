/*
 * Shows one colour of a brand as a swatch with its code, and lets the user change it in a window
 * or clear it. The window edits a draft in `choice`; only `save` copies that to `qumaVariables`,
 * so cancelling leaves the brand as it was. Saved colours also go to a list of recent ones, which
 * fields share when they're given the same `selectedColors`.
 */
import { Button, CloseButton, ColorSwatch, Group, Input, SegmentedControl } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useId, useState } from "react";
import { format } from "@/base-models/formatters";
import { Modal } from "@/framework/elements/api/display/modal";
import { ColorPicker, type RecentColours } from "@/framework/elements/api/fields/color-picker";
import { colourCode } from "@/framework/elements/api/fields/colour-code";
import { field } from "@/framework/elements/api/fields/field";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./colour-field.module.css";
import { palette } from "./palette";
import type { EditorParams } from "./property-editor";
import { nls as brand } from "./theme-labels.texts";
import { nls } from "./theme-properties.texts";

const { labels } = brand;

/** Adds a colour to the recent ones, unless it's already there. The newest comes first, and five are kept. */
function remember(colours: RecentColours, color: string): void {
  // A colour that's used again keeps its place and doesn't move to the front.
  if (colours.some((kept) => kept.color === color)) return;
  // Changes the array in place, as other fields may hold the same one. If A, B, C, D and E are
  // kept, adding F leaves F, A, B, C and D.
  colours.splice(0, colours.length, { color, count: 1 }, ...colours.slice(0, 4));
}

interface Props extends Omit<EditorParams, "label"> {
  label: string;
  /** The name of the style variable. */
  variable: string;
}

/** The field for one colour of a brand. The colour is chosen in a window, and applied once it's saved there. */
export const ColourField = observer(({ label, variable, qumaVariables, readOnly, selectedColors }: Props) => {
  const id = useId();
  // Used when no shared list is given; the recent colours then belong to this field alone.
  const [own] = useState(() => observable([] as RecentColours));
  // The draft starts as translucent white, for a variable that has no value yet.
  const [choice] = useState(() => observable({ colour: "rgba(255,255,255,0.8)" }));
  const [open, setOpen] = useState(false);
  const [method, setMethod] = useState("spectrum");
  const colours = selectedColors ?? own;
  const value = qumaVariables[variable] as string | undefined;

  const choose = () => {
    // Drops what a cancelled window left in the draft. Without a value, the window opens with the
    // colour that was last in it.
    if (value) choice.colour = value;
    setOpen(true);
  };
  const save = () => {
    qumaVariables[variable] = choice.colour;
    remember(colours, choice.colour);
    setOpen(false);
  };
  // A value that `colourCode` gives no code for is shown as it's stored, and an empty one as the
  // standard.
  const preview = (
    <>
      <ColorSwatch color={value || "transparent"} size={22} />
      {value ? colourCode(value) || value : nls.standard}
    </>
  );
  // The label is a `div`, since there's no input for it to belong to. The button refers to it by
  // id and adds its own value, so its name tells both.
  return (
    <Input.Wrapper label={label} labelElement="div" labelProps={{ id }} size="md">
      <div className={styles.value}>
        {readOnly ? (
          preview
        ) : (
          <>
            <Button variant="default" aria-labelledby={`${id} ${id}-value`} aria-haspopup="dialog" onClick={choose}>
              <span id={`${id}-value`} className={styles.value}>
                {preview}
              </span>
            </Button>
            {value && (
              <CloseButton
                aria-label={format(nls.clear, { label })}
                onClick={() => {
                  // The name stays in the object with null, which shows as the standard colour.
                  qumaVariables[variable] = null;
                }}
              />
            )}
          </>
        )}
      </div>
      {open && (
        <Modal title={labels.pickColor} size="sm" onClose={() => setOpen(false)}>
          <SegmentedControl
            fullWidth
            mb="sm"
            aria-label={nls.method}
            value={method}
            onChange={setMethod}
            data={[
              { value: "spectrum", label: labels.colorSpectrum },
              { value: "palette", label: labels.colorPalette },
            ]}
          />
          <ColorPicker
            required
            selectedColors={colours.slice()}
            palette={method === "palette" ? palette : undefined}
            {...field(choice, "colour")}
          />
          <Group justify="end" mt="md">
            <Button variant="default" onClick={() => setOpen(false)}>
              {generic.common.cancel}
            </Button>
            <Button onClick={save}>{generic.common.save}</Button>
          </Group>
        </Modal>
      )}
    </Input.Wrapper>
  );
});
