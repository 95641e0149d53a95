import { Fragment } from "react";
import { useEarlier } from "./compared";
import { PageSection } from "./page-section";
import styles from "./row-sections.module.css";
import { RowList } from "./rows";
import { type SectionedRows, sectionsOf, withChanges, wordingOf } from "./sections";

export { type SectionedRows, sectionsOf };

/** All rows on one sheet, in their sections. */
export function RowSections({ rows }: { rows: SectionedRows }) {
  const earlier = useEarlier("sections", rows, () => wordingOf(rows));
  const sections = sectionsOf(earlier ? withChanges(rows, earlier) : rows);
  return (
    sections.length > 0 && (
      <PageSection>
        {sections.map(({ heading, rows }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a heading may come twice
          <Fragment key={`${heading} ${at}`}>
            {heading && <h3 className={styles.heading}>{heading}</h3>}
            <RowList rows={rows} />
          </Fragment>
        ))}
      </PageSection>
    )
  );
}
