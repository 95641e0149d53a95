import { ColorSwatch, ColorPicker as Spectrum, TextInput, UnstyledButton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/color-picker";
import styles from "./color-picker.module.css";
import { colourCode, colourOf } from "./colour-code";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

/** Colours that were used lately, the newest first. */
export type RecentColours = { color: string; count: number }[];

interface Props extends Omit<FieldProps<string>, "label"> {
  label?: string;
  selectedColors?: Readonly<RecentColours>;
  /** Colours to choose from, in place of the spectrum. */
  palette?: string[];
}

/** A colour from the spectrum or a palette, by its code, or from those used lately. Its value is as style sheets write it. */
export const ColorPicker = observer(({ label = nls.colorCode, selectedColors = [], palette, ...props }: Props) => {
  const { value, change, control } = useField({ ...props, label });
  /** What is being typed, while it is no colour yet. */
  const [typed, setTyped] = useState<string | null>(null);
  const code = colourCode(value ?? "");
  const pick = (colour: string) => {
    setTyped(null);
    change(colour);
  };
  /** Three digits may yet become six, so they count only when the user is done. */
  const finish = () => {
    const colour = colourOf(typed ?? "");
    colour ? pick(colour) : setTyped(null);
  };
  return (
    <div className={styles.picker}>
      <TextInput
        {...control}
        value={typed ?? code}
        spellCheck={false}
        autoComplete="off"
        onChange={({ currentTarget: { value: text } }) => (text.length === 7 && colourOf(text) ? pick(colourOf(text)!) : setTyped(text))}
        onKeyDown={(event) => event.key === "Enter" && finish()}
        onBlur={() => {
          finish();
          control.onBlur();
        }}
        leftSection={<ColorSwatch color={value || "transparent"} size={22} />}
      />
      {!props.disabled && !props.readOnly && (
        <>
          <Spectrum
            fullWidth
            format="rgba"
            value={value ?? ""}
            onChange={pick}
            withPicker={!palette}
            swatches={palette}
            swatchesPerRow={8}
            saturationLabel={nls.shade}
            hueLabel={nls.hue}
            alphaLabel={nls.opacity}
          />
          {selectedColors.length > 0 && (
            <div className={styles.recent}>
              {selectedColors.map(({ color }) => (
                <UnstyledButton
                  key={color}
                  title={nls.colorBoxTitle}
                  aria-label={format(nls.colorBoxAlt, { color: colourCode(color) || color })}
                  onClick={() => pick(color)}
                >
                  <ColorSwatch color={color} size={26} />
                </UnstyledButton>
              ))}
            </div>
          )}
        </>
      )}
    </div>
  );
});
