import { type ActionName, allows } from "./role-policies";
import { applicationRoles, enterpriseRoleOf, segments } from "./roles";
import { ownTasks } from "./tasks";
import { keptOf, recordOf } from "./user-records";
import type { User } from "./users";

/**
 * The IDs of a user's roles. Private customers also have the roles of their segment. Companies choose the roles of each user themselves.
 */
function roleIdsOf(user: User): string[] {
  const names = recordOf(user).applicationRoles;
  const segment = segments.find(({ code }) => code === keptOf(user).segmentCode);
  const role = enterpriseRoleOf[user.segment];
  return [
    ...applicationRoles
      .filter(({ enterpriseRole, applicationRoleName }) => enterpriseRole === role && names.includes(applicationRoleName))
      .map(({ applicationRoleId }) => applicationRoleId),
    ...(user.segment === "RETAIL" && segment?.status === "ENABLED" ? segment.roles.map(({ appRoleId }) => appRoleId) : []),
  ];
}

/** True if one of the user's roles includes this action for a transaction. Transactions that only concern the user need no role. */
export const holds = (user: User, taskCode: string, action: ActionName): boolean =>
  ownTasks.has(taskCode) || roleIdsOf(user).some((id) => allows(id, action, taskCode));
