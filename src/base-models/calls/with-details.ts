import type { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";

/**
 * Completes the entries of a list that lack `member`, by reading each of these records: `withDetails(rules, "initiator", ({ ruleId }) =>
 * fetchRule(ruleId))`. An entry stays as it is if its record can't be read or takes longer than 15 seconds. Pass `unlessFailed` as the
 * last argument to wait for all records, e.g. if they are searched.
 */
export const withDetails = <Listed extends object, Own extends object>(
  entries: readonly Listed[],
  member: keyof Own & keyof Listed,
  read: (entry: Listed) => Promise<Own>,
  unless: typeof unlessFailed = unlessLate,
): Promise<Listed[]> =>
  Promise.all(entries.map(async (entry) => (entry[member] === undefined ? { ...entry, ...(await unless(() => read(entry))) } : entry)));
