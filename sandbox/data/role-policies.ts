import type { RolePolicy as AppRolePolicy } from "@/records/roles";
import { stored } from "../server/state";
import { type ApplicationRole, applicationRoles } from "./roles";
import { networkTasks } from "./task-groups";
import { ownTasks, tasks, taskTypes } from "./tasks";
import type { User } from "./users";

export type ActionName = "Perform" | "Approve" | "View";

/** The areas of the transaction catalogue, by the first two letters of a transaction's code. */
const areas: Record<string, string> = {
  AL: "Alerts",
  CH: "Accounts",
  EB: "Bills",
  FL: "Limits",
  FU: "File Uploads",
  LN: "Loans",
  LP: "Limits",
  MB: "Mailbox",
  NM: "Nominees",
  PC: "Payments",
  SB: "SMS Banking",
  SC: "Supply Chain Finance",
  TA: "Transactions",
  TD: "Deposits",
  UM: "Users",
};
export const moduleOf = (code: string) => areas[code.slice(0, 2)] ?? "Others";

const kinds: [name: string, key: string, codes: RegExp][] = [
  ["Financial", "_F_", taskTypes.FINANCIAL!],
  ["Non Financial", "_N_", /_[NI]_/],
  ["Maintenance", "_M_", /_M_/],
];

/**
 * The ID of the right to do something with a transaction, e.g. `CH-N-CIN_Perform`. The app reads the transaction from the part before the
 * first underscore.
 */
const entitlementOf = (taskCode: string, action: ActionName): string => `${taskCode.replaceAll("_", "-")}_${action}`;

/** The transactions that roles can include. A domestic transfer is a single one, whatever its payment network. */
const entitled = () => tasks.filter(({ id }) => !(id in networkTasks) && !ownTasks.has(id));

export const entitlementModules = () => [...new Set(entitled().map(({ id }) => moduleOf(id)))].sort();

const actionsOf = (code: string): ActionName[] => (code.includes("_I_") ? ["View"] : ["Perform", "Approve", "View"]);

export const entitlementGroups = (modules: string[]) =>
  modules.map((module) => ({
    id: module,
    displayName: module,
    subGroupDTOs: kinds.map(([displayName, key, codes]) => ({
      id: `${module}${key}`,
      displayName,
      entitlements: entitled()
        .filter(({ id }) => moduleOf(id) === module && codes.test(id))
        .flatMap(({ id, name }) => actionsOf(id).map((action) => ({ entitlementId: entitlementOf(id, action), entitlementName: name }))),
    })),
  }));

/** The actions that a role allows at a touch point. Roles of external applications don't name a touch point. */
export interface Mapping {
  accessPoint?: string;
  entitlementIds: string[];
}

export interface RolePolicy extends Required<Omit<AppRolePolicy, "applicationRoleDTO" | "accessTransactionMapDTO">> {
  accessTransactionMapDTO: Mapping[];
  version: number;
}

/** The entitlements that staff have saved since the bank started, by the role's ID. */
export const rolePolicies = stored(() => new Map<string, RolePolicy>());

const everyAction: readonly ActionName[] = ["Perform", "Approve", "View"];

/**
 * The actions that the original roles allow until staff change them. All other roles allow everything. In a company, different users
 * request, approve and view transactions.
 */
const begunWith: Record<string, readonly ActionName[]> = {
  Maker: ["Perform", "View"],
  Checker: ["Approve", "View"],
  Viewer: ["View"],
  CorporateAdmin: ["Perform", "View"],
  AdminMaker: ["Perform", "View"],
};
const actionsIn = (roleId: string) => begunWith[roleId] ?? everyAction;

export function policyOf({ applicationRoleId, accessPointType }: ApplicationRole): RolePolicy {
  const kept = rolePolicies.get(applicationRoleId);
  if (kept) return kept;
  const mayDo = actionsIn(applicationRoleId);
  const entitlementIds = entitled().flatMap(({ id }) =>
    actionsOf(id).flatMap((action) => (mayDo.includes(action) ? entitlementOf(id, action) : [])),
  );
  const accessPoint = accessPointType === "INT" ? "APINTERNET" : undefined;
  return { modules: entitlementModules(), accessTransactionMapDTO: [{ accessPoint, entitlementIds }], roleSegmentMap: [], version: 1 };
}

/** True if a role allows an action in internet banking, for a given transaction or for at least one. */
export function allows(roleId: string, action: ActionName, taskCode?: string): boolean {
  const kept = rolePolicies.get(roleId);
  if (!kept) return actionsIn(roleId).includes(action);
  const isMeant = taskCode
    ? (entitlementId: string) => entitlementId === entitlementOf(taskCode, action)
    : (entitlementId: string) => entitlementId.endsWith(`_${action}`);
  return kept.accessTransactionMapDTO.some(
    ({ accessPoint, entitlementIds }) => accessPoint === "APINTERNET" && entitlementIds.some(isMeant),
  );
}

/**
 * Duties that don't follow from the role's actions. Approvers at the bank's head office also maintain records, without approval. The role
 * of a company's administrator adds no duty.
 */
const duties: Record<string, User["duty"]> = { AdminChecker: "approver", CorporateAdmin: undefined };

function dutyOf({ applicationRoleId: id }: ApplicationRole): User["duty"] {
  if (id in duties) return duties[id];
  if (allows(id, "Perform")) return "maker";
  return allows(id, "Approve") ? "approver" : "viewer";
}

/** The duties that users have because of these roles. */
export const dutiesIn = (enterpriseRole: string, names: readonly string[]): NonNullable<User["duty"]>[] =>
  applicationRoles
    .filter((role) => role.enterpriseRole === enterpriseRole && names.includes(role.applicationRoleName))
    .flatMap((role) => dutyOf(role) ?? []);
