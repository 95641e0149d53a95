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

/**
 * A colour from the spectrum or a palette, from those used lately, or typed as a code. The value is a colour as in style sheets, e.g.
 * `rgb(0, 255, 136)`.
 */
export const ColorPicker = observer(({ label = nls.colorCode, selectedColors = [], palette, ...props }: Props) => {
  const { value, change, control } = useField({ ...props, label });
  /** The typed text until it's accepted as a colour. Null if the user isn't typing. */
  const [typed, setTyped] = useState<string | null>(null);
  const code = colourCode(value ?? "");
  const pick = (colour: string) => {
    setTyped(null);
    change(colour);
  };
  /** Accepts or discards the typed text. A code of three digits counts only now, as it might have become one of six. */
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
