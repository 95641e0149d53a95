import { unlessFailed } from "@/base-models/calls/unless-failed";

/**
 * A list may tell less of each record than the record's own address: `completed(rules, "initiator", ({ ruleId }) => fetchRule(ruleId))` reads those
 * that lack this member. One that can't be read stays as the list has it.
 */
export const completed = <Listed extends object, Own extends object>(
  entries: readonly Listed[],
  member: keyof Own & keyof Listed,
  read: (entry: Listed) => Promise<Own>,
): Promise<Listed[]> =>
  Promise.all(
    entries.map(async (entry) => (entry[member] === undefined ? { ...entry, ...(await unlessFailed(() => read(entry))) } : entry)),
  );
