import { ColorSwatch, Popover, ColorPicker as Spectrum, TextInput, UnstyledButton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/framework/base-models/formatters";
import { nls } from "@/resources/nls/color-picker";
import styles from "./color-picker.module.css";
import { codeOf, colourOf } from "./colour-code";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

interface Props extends Omit<FieldProps<string>, "label"> {
  label?: string;
  /** The colours that were used lately, as the screen keeps them. */
  selectedColors?: readonly { color: string; count: number }[];
}

/** A colour from the spectrum, by its code, or from those used lately. */
export const ColorPicker = observer(({ label = nls.colorCode, selectedColors = [], ...props }: Props) => {
  const { value, change, control } = useField({ ...props, label });
  /** What is being typed, while it is no colour yet. */
  const [typed, setTyped] = useState<string | null>(null);
  const code = codeOf(value ?? "");
  const fixed = props.disabled || props.readOnly;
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
    <TextInput
      {...control}
      value={typed ?? code}
      spellCheck={false}
      autoComplete="off"
      onChange={({ currentTarget: { value: text } }) => (text.length === 7 && colourOf(text) ? pick(text) : setTyped(text))}
      onKeyDown={(event) => event.key === "Enter" && finish()}
      onBlur={() => {
        finish();
        control.onBlur();
      }}
      leftSectionPointerEvents="all"
      leftSection={
        <Popover position="bottom-start" shadow="md" trapFocus returnFocus disabled={fixed}>
          <Popover.Target>
            <UnstyledButton className={styles.swatch} aria-label={nls.choose} disabled={fixed}>
              <ColorSwatch color={code || "transparent"} size={22} />
            </UnstyledButton>
          </Popover.Target>
          <Popover.Dropdown>
            <Spectrum value={code} onChange={pick} saturationLabel={nls.shade} hueLabel={nls.hue} />
            <div className={styles.recent}>
              {selectedColors.map(({ color }) => (
                <UnstyledButton
                  key={color}
                  title={nls.colorBoxTitle}
                  aria-label={format(nls.colorBoxAlt, { color: codeOf(color) || color })}
                  onClick={() => pick(color)}
                >
                  <ColorSwatch color={color} size={26} />
                </UnstyledButton>
              ))}
            </div>
          </Popover.Dropdown>
        </Popover>
      }
    />
  );
});
