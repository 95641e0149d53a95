import type { EntitlementGroup } from "@/records/roles";
import { nls } from "./authorization.texts";

/** The actions that a role can be entitled to, in the order of the columns. */
export const actions = ["Perform", "Approve", "View"] as const;
export type ActionName = (typeof actions)[number];

export const actionNames = { Perform: nls.headings.perform, Approve: nls.headings.approve, View: nls.headings.view };

/** A transaction, with the ID of the entitlement for each of its actions. */
export interface TransactionRow {
  key: string;
  name: string;
  cells: Partial<Record<ActionName, string>>;
}

export interface Branch {
  id: string;
  name: string;
  rows: TransactionRow[];
}

/** An area of transactions, such as the payments. */
export interface Area {
  id: string;
  name: string;
  branches: Branch[];
}

/** Groups entitlements by transaction. Their IDs begin with the transaction's key and end in the action, e.g. `CH-N-CIN_Perform`. */
function rowsOf(entitlements: NonNullable<EntitlementGroup["subGroupDTOs"]>[number]["entitlements"] = []): TransactionRow[] {
  const rows = new Map<string, TransactionRow>();
  for (const { entitlementId, entitlementName } of entitlements) {
    const [key = ""] = entitlementId.split("_");
    const row = rows.get(key) ?? { key, name: entitlementName, cells: {} };
    rows.set(key, row);
    const action = actions.find((name) => name === entitlementId.slice(entitlementId.lastIndexOf("_") + 1));
    if (action) row.cells[action] = entitlementId;
  }
  return [...rows.values()];
}

/** Returns the groups as the table shows them. Groups without subgroups and subgroups without entitlements are left out. */
export const areasOf = (groups: readonly EntitlementGroup[]): Area[] =>
  groups
    .filter(({ subGroupDTOs }) => subGroupDTOs)
    .map(({ id, displayName, subGroupDTOs = [] }) => ({
      id,
      name: displayName,
      branches: subGroupDTOs
        .map((group) => ({ id: group.id, name: group.displayName, rows: rowsOf(group.entitlements) }))
        .filter(({ rows }) => rows.length),
    }));

/** Returns the IDs of the rows' entitlements, for one action or for all. */
export const idsOf = (rows: readonly TransactionRow[], action?: ActionName): string[] =>
  rows.flatMap(({ cells }) => (action ? (cells[action] ?? []) : Object.values(cells)));

/**
 * Returns what a role loses and gains by a change. If several entitlements to an action change within an area or branch, and the role then
 * has all or none of them there, the area or branch is named instead of its transactions.
 */
export function changesIn(areas: readonly Area[], before: ReadonlySet<string>, now: ReadonlySet<string>) {
  const [gone, added] = [[] as string[], [] as string[]];
  function tell(names: string[], rows: readonly TransactionRow[], action: ActionName, parts?: () => void): void {
    const ids = idsOf(rows, action);
    const changed = ids.filter((id) => before.has(id) !== now.has(id));
    if (!changed.length) return;
    const isWhole = !parts || changed.length > 1;
    const words = [...names, actionNames[action]].join(", ");
    if (isWhole && !ids.some((id) => now.has(id))) gone.push(words);
    else if (isWhole && ids.every((id) => now.has(id))) added.push(words);
    else parts?.();
  }
  for (const { name, branches } of areas)
    for (const action of actions)
      tell(
        [name],
        branches.flatMap(({ rows }) => rows),
        action,
        () => {
          for (const branch of branches)
            tell([name, branch.name], branch.rows, action, () => {
              for (const row of branch.rows) tell([row.name], [row], action);
            });
        },
      );
  return { gone, added };
}
