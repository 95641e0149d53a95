import { type ActionName, allows } from "./role-policies";
import { applicationRoles, enterpriseRoleOf, segments } from "./roles";
import { ownTasks } from "./tasks";
import { keptOf, recordOf } from "./user-records";
import type { User } from "./users";

/** A user's roles: those given to him and, of a customer, those of his segment. A company says of each user who makes and who approves. */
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

/** Whether one of a user's roles holds an action of a transaction. Whoever has no role does nothing but what is his own. */
export const holds = (user: User, taskCode: string, action: ActionName): boolean =>
  ownTasks.has(taskCode) || roleIdsOf(user).some((id) => allows(id, action, taskCode));
