import { PageSection } from "./page-section";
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

export const RowSections = ({ rows }: { rows: SectionedRows }) =>
  sectionsOf(rows).map(({ heading, rows }, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a heading may come twice
    <PageSection key={`${heading} ${at}`} heading={heading}>
      <Rows rows={rows} />
    </PageSection>
  ));
