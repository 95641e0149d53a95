import { isValidElement, type ReactElement } from "react";
import { type Shaped, sameText } from "./change";
import { isAmount, isEmptyValue, type Value } from "./value";

export interface Row extends Shaped {
  label: string;
  /** What it is called where a change leaves nothing of it, if the label speaks of the new value. */
  was?: string;
  /** What the reader looks for, such as how much goes to whom: a review has it first, and larger. False where it's only a part. */
  main?: boolean;
  /** What comes of it: an outcome says so only once it is done. */
  result?: boolean;
  /** What stood there before, if that was another value. */
  before?: Shaped;
}

export const isShown = (row: Row | false | null | undefined): row is Row =>
  !!row && !(isEmptyValue(row.value) && isEmptyValue(row.before?.value));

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

/** What matters most, and the other sections. Where no row says so, the only amount does. */
export function leadOf(sections: Section[]): { lead: Row[]; others: Section[] } {
  const rows = sections.flatMap((section) => section.rows);
  const amounts = rows.filter(({ value, main }) => main !== false && isAmount(value));
  const marked = rows.filter(({ main }) => main);
  const lead = marked.length ? marked : amounts.length === 1 && rows.length > 2 ? amounts : [];
  const others = sections.map((section) => ({ ...section, rows: section.rows.filter((row) => !lead.includes(row)) }));
  return { lead, others: others.filter((section) => section.rows.length) };
}

function isSameElement(one: ReactElement<object>, other: Value): boolean {
  if (!isValidElement<object>(other) || one.type !== other.type) return false;
  const [now = [], then = []] = [one.props, other.props].map((props) => Object.entries(props).flat());
  return now.length === then.length && now.every((part, at) => part === then[at]);
}

const isSame = (now: Row, before: Row) =>
  isValidElement<object>(now.value) ? isSameElement(now.value, before.value) : !isValidElement(before.value) && sameText(now, before);

/** The rows of a record with what stood there before, where that was another value. What is gone keeps its row. */
export function withChanges(rows: SectionedRows, before: SectionedRows): SectionedRows {
  const [sections, earlier] = [sectionsOf(rows), sectionsOf(before)];
  for (const { heading } of earlier) if (!sections.some((section) => section.heading === heading)) sections.push({ heading, rows: [] });
  return sections.flatMap(({ heading, rows: now }) => {
    const then = earlier.filter((section) => section.heading === heading).flatMap((section) => section.rows);
    const gone = (rows: Row[]) => rows.map((row) => ({ ...row, label: row.was ?? row.label, value: "", before: row }));
    const isLeft = ({ label }: Row) => now.some((row) => row.label === label);
    const compared = now.flatMap((row) => {
      const at = then.findIndex(({ label }) => label === row.label);
      if (at < 0) return row.before || isEmptyValue(row.value) ? row : { ...row, before: { value: "" } }; // it may tell the change itself
      // What stood before it and is gone stays there.
      const first = then.slice(0, at).findLastIndex(isLeft) + 1;
      const before = then.splice(first, at - first);
      const [old] = then.splice(first, 1);
      return [...gone(before), isSame(row, old!) ? row : { ...row, before: old }];
    });
    return [...(heading ? [{ heading }] : []), ...compared, ...gone(then)];
  });
}

/** What the rows say, in one text. */
export const rowsAsText = (rows: SectionedRows): string =>
  JSON.stringify(rows.map((row) => row && ("heading" in row ? row.heading : [row.label, isValidElement(row.value) ? "" : row.value])));
