/*
 * Builds the rows of three reports about users, roles and segments. Enterprise roles link them: a
 * user's segment leads to a role id, which is compared with the requested user type and then
 * replaced by its name for display. The role report takes another path, from an application role
 * through its access policy to tasks and actions.
 */
import { memberOf } from "../../data/authentication-maintenances";
import { policyOf } from "../../data/role-policies";
import { accessPoints, applicationRoles, enterpriseRoleOf, enterpriseRoles, segments } from "../../data/roles";
import { tasks } from "../../data/tasks";
import { fullNameOf, users } from "../../data/users";
import { findOrRefuse } from "../../server/records";
import { type Content, during, is, isOf } from "./asked";

const userTypeOf = (id: string) => findOrRefuse(enterpriseRoles, id, "enterpriseRoleId").enterpriseRoleName;

/**
 * In the mapping step, the rest variable hides the caller: there it holds the remaining fields of
 * the listed user, which give the full name.
 */
export const userCreation: Content = (asked, user) => {
  const isMeant = isOf(asked, user);
  return users
    .filter((made) => is(enterpriseRoleOf[made.segment], asked.userType) && isMeant(made.party.id.value) && during(asked, made.createdOn))
    .map(({ userName, segment, party, createdOn, lastLoginTime, ...user }) => ({
      createdOn,
      userName,
      name: fullNameOf(user),
      userType: userTypeOf(enterpriseRoleOf[segment]),
      partyId: party.id.value,
      partyName: party.personalDetails.fullName,
      lastLoginTime,
    }));
};

export const childRoleResources: Content = ({ childRole = "" }) => {
  const role = findOrRefuse(applicationRoles, childRole, "applicationRoleId");
  return policyOf(role).accessTransactionMapDTO.flatMap(({ accessPoint, entitlementIds }) =>
    entitlementIds.map((id) => {
      // An entitlement id is a resource and an action joined by an underscore. A-B_VIEW gives
      // resource A-B and action VIEW, and the task is then looked up as A_B. Without a matching
      // task, the row shows the resource as it was written.
      const [resource = "", action] = id.split("_");
      const task = tasks.find((one) => one.id === resource.replaceAll("-", "_"));
      const touchPoint = accessPoints.find((one) => one.id === accessPoint)?.description;
      return { role: role.applicationRoleName, touchPoint, resource: task?.name ?? resource, action };
    }),
  );
};

export const userSegments: Content = (asked) => {
  const meant = users.filter(({ segment, createdOn }) => is(enterpriseRoleOf[segment], asked.userType) && during(asked, createdOn));
  const chosen = segments.filter(({ code, enterpriseRole }) => is(code, asked.userSegments) && is(enterpriseRole, asked.userType));
  return chosen.flatMap(({ code, name, enterpriseRole }): object[] => {
    const members = meant.filter((user) => memberOf(user) === code);
    const segment = { userType: userTypeOf(enterpriseRole), segment: name };
    // A summary has one row for each chosen segment, even with a count of 0. The detailed form has
    // one row for each member, so an empty segment disappears from it.
    if (asked.reportType !== "DETAILED") return [{ ...segment, users: members.length }];
    return members.map(({ userName, createdOn, ...user }) => ({
      ...segment,
      userName,
      name: fullNameOf(user),
      createdOn,
    }));
  });
};
