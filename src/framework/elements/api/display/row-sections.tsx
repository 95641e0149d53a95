import { Fragment } from "react";
import { useEarlier } from "./compared";
import { PageSection } from "./page-section";
import styles from "./row-sections.module.css";
import { areFigures, RowList } from "./rows";
import { leadOf, rowsAsText, type SectionedRows, sectionsOf, withChanges } from "./sections";

export { type SectionedRows, sectionsOf };

interface Props {
  rows: SectionedRows;
  /** True to show the most important rows first and larger, as the user decides by them. */
  weighed?: boolean;
  /** True if there are other sections with rows around this one. As their values stand next to the labels, those of this one do, too. */
  among?: boolean;
}

/** Shows all rows in one frame, divided into their sections. */
export function RowSections({ rows, weighed, among }: Props) {
  const earlier = useEarlier("sections", rows, () => rowsAsText(rows));
  const all = sectionsOf(earlier ? withChanges(rows, earlier) : rows);
  const { lead, others: sections } = weighed ? leadOf(all) : { lead: [], others: all };
  // Figures are aligned at their end only if the frame contains nothing else.
  const figures = !among && sections.every(({ rows }) => areFigures(rows));
  const first = lead.length > 0 && (
    <div className={styles.lead}>
      <RowList rows={lead} figures={figures && areFigures(lead)} />
    </div>
  );
  return (
    (first || sections.length > 0) && (
      <PageSection>
        {first}
        {sections.map(({ heading, rows }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a heading may come twice
          <Fragment key={`${heading} ${at}`}>
            {heading && <h3 className={styles.heading}>{heading}</h3>}
            <RowList rows={rows} figures={figures} />
          </Fragment>
        ))}
      </PageSection>
    )
  );
}
