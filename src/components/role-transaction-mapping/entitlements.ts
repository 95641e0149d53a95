import type { EntitlementGroup } from "@/records/roles";

/** What a role may do with a transaction, in the order of the columns. */
export const actions = ["Perform", "Approve", "View"] as const;
export type ActionName = (typeof actions)[number];

/** A transaction, with the entitlement behind each action that it has. */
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

/** An entitlement's id is the transaction's key, up to the first underscore, and ends in the action. */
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

/** The groups as the table shows them, without those that hold nothing. */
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

/** The entitlements of some rows, of all actions or one. */
export const idsOf = (rows: readonly TransactionRow[], action?: ActionName): string[] =>
  rows.flatMap(({ cells }) => (action ? (cells[action] ?? []) : Object.values(cells)));
