import { configuration } from "@/base-models/constants/constants";
import { Change } from "./change";
import { useEarlier } from "./compared";
import styles from "./rows.module.css";
import { isShown, type Row, rowsAsText, withChanges } from "./sections";
import { FormattedValue, isNumeric } from "./value";

export { isShown, type Row };

interface Props {
  /** A row without a value isn't shown; `condition && { … }` is fine, too. */
  rows: readonly (Row | false | null | undefined)[];
}

/** Labels with their values. */
export function Rows({ rows }: Props) {
  const earlier = useEarlier("rows", rows, () => rowsAsText(rows));
  return <RowList rows={earlier ? (withChanges(rows, earlier) as Row[]) : rows} />;
}

export const areFigures = (rows: Props["rows"]): boolean => rows.filter(isShown).every(({ value }) => isNumeric(value));

/** Shows labels with their values. With `figures`, the values are aligned at their end, so that they can be compared. */
export function RowList({ rows, figures = areFigures(rows) }: Props & { figures?: boolean }) {
  const filled = rows.filter(isShown);
  // Administrators see long names and lists, so the values get more room.
  const wide = configuration.userSegment.endsWith("ADMIN") || undefined;
  return (
    filled.length > 0 && (
      <dl className={styles.rows} data-wide={wide} data-figures={figures || undefined}>
        {filled.map(({ label, before, ...now }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a label may come twice
          <div key={`${label} ${at}`}>
            <dt>{label}</dt>
            <dd>{before ? <Change before={before} now={now} /> : <FormattedValue {...now} />}</dd>
          </div>
        ))}
      </dl>
    )
  );
}
