import type { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";

/**
 * A list may tell less of each record than the record's own address: `withDetails(rules, "initiator", ({ ruleId }) => fetchRule(ruleId))` reads those
 * that lack this member. One that can't be read, or takes longer than three seconds, stays as the list has it. With `unlessFailed` as the last
 * argument the records are waited for, e.g. if they are searched.
 */
export const withDetails = <Listed extends object, Own extends object>(
  entries: readonly Listed[],
  member: keyof Own & keyof Listed,
  read: (entry: Listed) => Promise<Own>,
  unless: typeof unlessFailed = unlessLate,
): Promise<Listed[]> =>
  Promise.all(entries.map(async (entry) => (entry[member] === undefined ? { ...entry, ...(await unless(() => read(entry))) } : entry)));
