import type { RolePolicy as AppRolePolicy } from "@/records/roles";
import { stored } from "../server/state";
import { type ApplicationRole, applicationRoles, enterpriseRoleOf, segments } from "./roles";
import { networkTasks } from "./task-groups";
import { tasks, taskTypes } from "./tasks";
import { keptOf, recordOf } from "./user-records";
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
const entitled = () => tasks.filter(({ id }) => !(id in networkTasks));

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

/** By the role's key. The roles that the bank began with may do everything until somebody says otherwise. */
export const rolePolicies = stored(() => new Map<string, RolePolicy>());

export function policyOf({ applicationRoleId, accessPointType }: ApplicationRole): RolePolicy {
  const kept = rolePolicies.get(applicationRoleId);
  if (kept) return kept;
  const entitlementIds = entitled().flatMap(({ id }) => actionsOf(id).map((action) => entitlementOf(id, action)));
  const accessPoint = accessPointType === "INT" ? "APINTERNET" : undefined;
  return { modules: entitlementModules(), accessTransactionMapDTO: [{ accessPoint, entitlementIds }], roleSegmentMap: [], version: 1 };
}

/** A user's roles: those given to him, and those of his segment. */
function roleIdsOf(user: User): string[] {
  const names = recordOf(user).applicationRoles;
  const segment = segments.find(({ code }) => code === keptOf(user).segmentCode);
  const role = enterpriseRoleOf[user.segment];
  return [
    ...applicationRoles
      .filter(({ enterpriseRole, applicationRoleName }) => enterpriseRole === role && names.includes(applicationRoleName))
      .map(({ applicationRoleId }) => applicationRoleId),
    ...(segment?.status === "ENABLED" ? segment.roles.map(({ appRoleId }) => appRoleId) : []),
  ];
}

/** Whether a role allows one of these at the touch point in use. */
const allows = (roleId: string, isMeant: (entitlementId: string) => boolean): boolean =>
  !rolePolicies.has(roleId) ||
  rolePolicies
    .get(roleId)!
    .accessTransactionMapDTO.some(({ accessPoint, entitlementIds }) => accessPoint === "APINTERNET" && entitlementIds.some(isMeant));

/** Whether one of a user's roles holds an action of a transaction. Who has no role may do nothing. */
export const holds = (user: User, taskCode: string, action: ActionName): boolean =>
  roleIdsOf(user).some((id) => allows(id, (entitlementId) => entitlementId === entitlementOf(taskCode, action)));

/** The duties of the roles that the bank began with. Those of any other follow from what it allows, not from its name. */
const duties: Record<string, User["duty"]> = {
  Maker: "maker",
  AdminMaker: "maker",
  Checker: "approver",
  AdminChecker: "approver",
  Viewer: "viewer",
  CorporateAdmin: undefined,
};

function dutyOf({ applicationRoleId: id }: ApplicationRole): User["duty"] {
  if (id in duties) return duties[id];
  if (allows(id, (entitlementId) => entitlementId.endsWith("_Perform"))) return "maker";
  return allows(id, (entitlementId) => entitlementId.endsWith("_Approve")) ? "approver" : "viewer";
}

/** What users of these roles do about transactions: who makes any has them approved, whatever else he may. */
export function dutyIn(enterpriseRole: string, names: readonly string[]): User["duty"] {
  const found = applicationRoles
    .filter((role) => role.enterpriseRole === enterpriseRole && names.includes(role.applicationRoleName))
    .map(dutyOf);
  return (["maker", "approver", "viewer"] as const).find((duty) => found.includes(duty));
}
