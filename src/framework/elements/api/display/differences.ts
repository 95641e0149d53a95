import { bundle } from "@/resources/bundle";
import type { SectionedRows } from "./sections";

const nls = bundle("differences", { heading: "Changes" });

export interface Difference {
  label: string;
  before: readonly string[];
  now: readonly string[];
}

/** Of lists too long to be compared by eye, only what has come and what has gone. */
export function differenceRows(lists: readonly Difference[]): SectionedRows {
  const rows = lists.flatMap(({ label, before, now }) => {
    const [gone, added] = [before.filter((one) => !now.includes(one)), now.filter((one) => !before.includes(one))];
    return gone.length || added.length ? [{ label, value: added, before: { value: gone } }] : [];
  });
  return rows.length ? [{ heading: nls.heading }, ...rows] : [];
}
