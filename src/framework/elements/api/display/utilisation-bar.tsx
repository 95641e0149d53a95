import { Progress } from "@mantine/core";
import type { Amount } from "@/base-models/values";
import styles from "./utilisation-bar.module.css";
import { FormattedValue } from "./value";

/** The colour for values up to and including `max`. That of the last band also applies to higher values. */
interface Band {
  max?: number;
  colour: "green" | "red";
}

interface Props {
  label: string;
  /** The used and the total amount. If one of them isn't known, only the other is shown. */
  used?: Amount | number;
  total?: Amount | number;
  /** A text to show instead of "₹ 20 / ₹ 100". */
  text?: string;
  /** Colours by the used amount. Without them, the bar is red once nearly all is used. */
  bands?: readonly Band[];
  /** False if the bar shouldn't turn red when nearly all is used. */
  warns?: boolean;
}

const figureOf = (value: Amount | number) => (typeof value === "number" ? value : value.amount);

/** The percentage from which nearly all is used. */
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
        {/* Screen readers read its value. */}
        <Progress.Section
          value={Math.round(share)}
          color={bands ? colour : warns && share >= nearlyAll ? "red" : undefined}
          aria-label={label}
        />
      </Progress.Root>
    </div>
  );
}
