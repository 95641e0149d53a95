import type { RolePolicy as AppRolePolicy } from "@/records/roles";
import { stored } from "../server/state";
import { type ApplicationRole, applicationRoles } from "./roles";
import { networkTasks } from "./task-groups";
import { ownTasks, tasks, taskTypes } from "./tasks";
import type { User } from "./users";

export type ActionName = "Perform" | "Approve" | "View";

/** The areas of the catalogue, by what a transaction's code begins with. */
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

/** What stands before the first underscore is the transaction's key. */
const entitlementOf = (taskCode: string, action: ActionName): string => `${taskCode.replaceAll("_", "-")}_${action}`;

/** A domestic transfer is one transaction, whatever its network. */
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

/** What a role may do at a touch point; without one for roles of outside applications. */
export interface Mapping {
  accessPoint?: string;
  entitlementIds: string[];
}

export interface RolePolicy extends Required<Omit<AppRolePolicy, "applicationRoleDTO" | "accessTransactionMapDTO">> {
  accessTransactionMapDTO: Mapping[];
  version: number;
}

/** By the role's key: what somebody has set since the bank began. */
export const rolePolicies = stored(() => new Map<string, RolePolicy>());

const everyAction: readonly ActionName[] = ["Perform", "Approve", "View"];

/**
 * What the roles that the bank began with may do until somebody says otherwise; the others may do everything. In a company, who asks for a
 * transaction, who decides on it and who only reads of it are three.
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

/** Whether a role allows an action at the touch point in use, of one transaction or of any. */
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

/** Duties that don't follow from what the role allows: whoever approves at head office also keeps records, and nobody has to agree. */
const duties: Record<string, User["duty"]> = { AdminChecker: "approver", CorporateAdmin: undefined };

function dutyOf({ applicationRoleId: id }: ApplicationRole): User["duty"] {
  if (id in duties) return duties[id];
  if (allows(id, "Perform")) return "maker";
  return allows(id, "Approve") ? "approver" : "viewer";
}

/** What users of these roles do about transactions. */
export const dutiesIn = (enterpriseRole: string, names: readonly string[]): NonNullable<User["duty"]>[] =>
  applicationRoles
    .filter((role) => role.enterpriseRole === enterpriseRole && names.includes(role.applicationRoleName))
    .flatMap((role) => dutyOf(role) ?? []);
