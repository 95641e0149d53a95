import { Fragment } from "react";
import { PageSection } from "./page-section";
import styles from "./row-sections.module.css";
import { isShown, type Row, Rows } from "./rows";

/** Rows in sections: a heading begins the next one. */
export type SectionedRows = readonly (Row | { heading: string } | false | null | undefined)[];

interface Section {
  heading?: string;
  rows: Row[];
}

/** What is shown of the rows, by section. A section without a value has no heading either. */
export function sectionsOf(entries: SectionedRows): Section[] {
  const sections: Section[] = [{ rows: [] }];
  for (const entry of entries) {
    if (entry && "heading" in entry) sections.push({ heading: entry.heading, rows: [] });
    else if (isShown(entry)) sections.at(-1)!.rows.push(entry);
  }
  return sections.filter(({ rows }) => rows.length);
}

/** All rows on one sheet, in their sections. */
export function RowSections({ rows }: { rows: SectionedRows }) {
  const sections = sectionsOf(rows);
  return (
    sections.length > 0 && (
      <PageSection>
        {sections.map(({ heading, rows }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a heading may come twice
          <Fragment key={`${heading} ${at}`}>
            {heading && <h3 className={styles.heading}>{heading}</h3>}
            <Rows rows={rows} />
          </Fragment>
        ))}
      </PageSection>
    )
  );
}
