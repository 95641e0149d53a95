import { configuration } from "@/framework/constants/constants";
import styles from "./rows.module.css";
import { isFigure, isNothing, type Manner, Shown, type Value } from "./value";

export interface Row extends Manner {
  label: string;
  value: Value;
}

interface Props {
  /** A row without a value isn't shown; `condition && { … }` is fine, too. */
  rows: readonly (Row | false | null | undefined)[];
}

export const isShown = (row: Row | false | null | undefined): row is Row => !!row && !isNothing(row.value);

/** Labels with their values. */
export function Rows({ rows }: Props) {
  const shown = rows.filter(isShown);
  // Administrators read long names and lists.
  const wide = configuration.userSegment.endsWith("ADMIN") || undefined;
  // Nothing but figures: they are compared, so they end at one line.
  const figures = shown.every(({ value }) => isFigure(value)) || undefined;
  return (
    shown.length > 0 && (
      <dl className={styles.rows} data-wide={wide} data-figures={figures}>
        {shown.map(({ label, value, ...manner }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a label may come twice
          <div key={`${label} ${at}`}>
            <dt>{label}</dt>
            <dd>
              <Shown value={value} {...manner} />
            </dd>
          </div>
        ))}
      </dl>
    )
  );
}
