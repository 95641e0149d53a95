import { Progress } from "@mantine/core";
import type { Amount } from "@/base-models/values";
import styles from "./utilisation-bar.module.css";
import { FormattedValue } from "./value";

/** The colour up to a value, that value included; the last band's also stands above its own. */
interface Band {
  max?: number;
  colour: "green" | "red";
}

interface Props {
  label: string;
  /** Where one of the two isn't known, only the other is shown. */
  used?: Amount | number;
  total?: Amount | number;
  /** Says both in words, in place of "₹ 20 / ₹ 100". */
  text?: string;
  /** Where the colour doesn't wait until nearly all is used. */
  bands?: readonly Band[];
  /** False where it's no bad news that nearly all is used. */
  warns?: boolean;
}

const figureOf = (value: Amount | number) => (typeof value === "number" ? value : value.amount);

/** Nearly all of it is used. */
const nearlyAll = 90;

export const colourIn = (bands: readonly Band[], value: number): Band["colour"] | undefined =>
  (bands.find(({ max }) => max !== undefined && value <= max) ?? bands.at(-1))?.colour;

/** How much of a limit is used. */
export function UtilisationBar({ label, used, total, text, bands, warns = true }: Props) {
  if (used === undefined || total === undefined)
    return (
      <div className={styles.bar}>
        <span>{label}</span>
        <span>
          {used === undefined ? "-" : <FormattedValue value={used} />} / {total === undefined ? "-" : <FormattedValue value={total} />}
        </span>
      </div>
    );
  const colour = bands ? colourIn(bands, figureOf(used)) : undefined;
  const share = figureOf(total) > 0 ? Math.min(100, (100 * figureOf(used)) / figureOf(total)) : 100;
  return (
    <div className={styles.bar}>
      <span>{label}</span>
      <span style={colour && { color: `var(--mantine-color-${colour}-text)` }}>
        {text ?? (
          <>
            <FormattedValue value={used} /> / <FormattedValue value={total} />
          </>
        )}
      </span>
      <Progress.Root>
        {/* Its value is read aloud. */}
        <Progress.Section
          value={Math.round(share)}
          color={bands ? colour : warns && share >= nearlyAll ? "red" : undefined}
          aria-label={label}
        />
      </Progress.Root>
    </div>
  );
}
