import { bundle } from "@/resources/bundle";
import type { SectionedRows } from "./sections";

const nls = bundle("differences", { heading: "Changes" });

export interface Difference {
  label: string;
  before: readonly string[];
  now: readonly string[];
}

/** Returns rows with only what was added to lists and removed from them, as these are too long to be compared by eye. */
export function differenceRows(lists: readonly Difference[]): SectionedRows {
  const rows = lists.flatMap(({ label, before, now }) => {
    const [gone, added] = [before.filter((one) => !now.includes(one)), now.filter((one) => !before.includes(one))];
    return gone.length || added.length ? [{ label, value: added, before: { value: gone } }] : [];
  });
  return rows.length ? [{ heading: nls.heading }, ...rows] : [];
}
