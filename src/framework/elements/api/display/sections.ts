import { isValidElement, type ReactElement } from "react";
import { type Shaped, sameText } from "./change";
import { isAmount, isEmptyValue, type Value } from "./value";

export interface Row extends Shaped {
  label: string;
  /** The label for a row that the change removes, if the usual one only fits a new value. */
  was?: string;
  /**
   * True for the most important rows, such as the amount and the payee: a review shows them first and larger. False for an amount that
   * isn't important by itself.
   */
  main?: boolean;
  /**
   * True if the value results from the transaction, such as a number from the bank. The confirm screen shows it next to the status, and a
   * row of the review only once the transaction is done.
   */
  result?: boolean;
  /** The previous value, if it was a different one. */
  before?: Shaped;
}

export const isShown = (row: Row | false | null | undefined): row is Row =>
  !!row && !(isEmptyValue(row.value) && isEmptyValue(row.before?.value));

/** Rows in sections. Each heading starts a new section. */
export type SectionedRows = readonly (Row | { heading: string } | false | null | undefined)[];

interface Section {
  heading?: string;
  rows: Row[];
}

/** Groups the rows by section. Rows without a value are left out, and so are sections without rows. */
export function sectionsOf(entries: SectionedRows): Section[] {
  const sections: Section[] = [{ rows: [] }];
  for (const entry of entries) {
    if (entry && "heading" in entry) sections.push({ heading: entry.heading, rows: [] });
    else if (isShown(entry)) sections.at(-1)!.rows.push(entry);
  }
  return sections.filter(({ rows }) => rows.length);
}

/**
 * Separates the most important rows from the other sections. If no row is marked as `main`, the only amount is the most important, provided
 * that there are more than two rows.
 */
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

/** Adds the previous values to the rows of a record, if they were different. Removed rows are kept, without a value. */
export function withChanges(rows: SectionedRows, before: SectionedRows): SectionedRows {
  const [sections, earlier] = [sectionsOf(rows), sectionsOf(before)];
  for (const { heading } of earlier) if (!sections.some((section) => section.heading === heading)) sections.push({ heading, rows: [] });
  return sections.flatMap(({ heading, rows: now }) => {
    const then = earlier.filter((section) => section.heading === heading).flatMap((section) => section.rows);
    const gone = (rows: Row[]) => rows.map((row) => ({ ...row, label: row.was ?? row.label, value: "", before: row }));
    const isLeft = ({ label }: Row) => now.some((row) => row.label === label);
    const compared = now.flatMap((row) => {
      const at = then.findIndex(({ label }) => label === row.label);
      // The row may already contain its own change.
      if (at < 0) return row.before || isEmptyValue(row.value) ? row : { ...row, before: { value: "" } };
      // Removed rows that stood before this one stay there.
      const first = then.slice(0, at).findLastIndex(isLeft) + 1;
      const before = then.splice(first, at - first);
      const [old] = then.splice(first, 1);
      return [...gone(before), isSame(row, old!) ? row : { ...row, before: old }];
    });
    return [...(heading ? [{ heading }] : []), ...compared, ...gone(then)];
  });
}

/** Returns all texts of the rows in one string, to find out whether they have changed. */
export const rowsAsText = (rows: SectionedRows): string =>
  JSON.stringify(rows.map((row) => row && ("heading" in row ? row.heading : [row.label, isValidElement(row.value) ? "" : row.value])));
