/*
 * Manages application roles together with their policies: the modules, the entitlements mapped to
 * them and the segments that have the role. Creating and updating both go through `check` first,
 * then write to `applicationRoles`, `rolePolicies` and, through `join`, to `segments`. These three
 * stores are linked by the role's ID and have to change together. An update also passes on the
 * change to the users who hold the role.
 */
import { entitlementGroups, entitlementModules, policyOf, rolePolicies } from "../data/role-policies";
import { accessPoints, applicationRoles, enterpriseRoleOf, enterpriseRoles, segments } from "../data/roles";
import { follow, mayGive, recordOf } from "../data/user-records";
import { users } from "../data/users";
import { keepDecidable } from "../server/approval";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";

/**
 * The fields of the role itself, kept apart from `rest` because they are stored in
 * `applicationRoles`, while the others go to `rolePolicies`.
 */
const role = {
  applicationRoleName: "text",
  applicationRoleDescription: "text",
  applicationRoleDisplayName: "text",
  enterpriseRole: "text",
  accessPointType: oneOf("INT", "EXT"),
  accessPointScope: "text",
} as const;
const rest = {
  modules: listOf("text"),
  accessTransactionMapDTO: listOf({ "accessPoint?": "text", entitlementIds: listOf("text") }),
  roleSegmentMap: listOf({ segmentCode: "text" }),
} as const;

/**
 * Refuses on the first rule that is broken and writes nothing, so callers run it before they store
 * anything. `applicationRoleId` is left out when a role is being created.
 */
function check(
  { applicationRoleName, enterpriseRole, accessPointType }: Shaped<typeof role>,
  { accessTransactionMapDTO, modules, roleSegmentMap }: Shaped<typeof rest>,
  applicationRoleId?: string,
): void {
  findOrRefuse(enterpriseRoles, enterpriseRole, "enterpriseRoleId");
  // The role's own ID is excluded, so an update can keep the name it has.
  if (applicationRoles.some((other) => other.applicationRoleName === applicationRoleName && other.applicationRoleId !== applicationRoleId))
    refuse("PERN_AR_0001", "An application role with this name already exists.");
  // Everything that the chosen modules contain, flattened through groups and subgroups into a set.
  // The mappings below can only pick from it.
  const entitlementIdsOfModules = new Set(
    entitlementGroups(modules).flatMap(({ subGroupDTOs }) =>
      subGroupDTOs.flatMap(({ entitlements }) => entitlements.map(({ entitlementId }) => entitlementId)),
    ),
  );
  for (const { accessPoint, entitlementIds } of accessTransactionMapDTO) {
    // Refuses when exactly one of the two holds: an "INT" role whose mapping names no access
    // point, or an "EXT" role whose mapping names one.
    if ((accessPointType === "INT") !== !!accessPoint)
      refuse("PERN_AR_0002", "Only internal roles can have a mapping for each touch point.");
    if (accessPoint) findOrRefuse(accessPoints, accessPoint);
    if (entitlementIds.some((id) => !entitlementIdsOfModules.has(id)))
      refuse("PERN_AR_0003", "The mapping has entries that aren't in its modules.");
  }
  // A segment can only take roles of its own enterprise role.
  for (const { segmentCode } of roleSegmentMap)
    if (findOrRefuse(segments, segmentCode, "code").enterpriseRole !== enterpriseRole)
      refuse("PERN_AR_0004", "This segment is for other users.");
}

/** Adds a role to the chosen segments, and removes it from all others. */
function join(applicationRoleId: string, chosen: { segmentCode: string }[]): void {
  for (const segment of segments) {
    const isChosen = chosen.some(({ segmentCode }) => segmentCode === segment.code);
    // The role is removed first even from chosen segments, so adding it again can't create a
    // duplicate. Saving the same choice twice gives the same members, though the role moves to the
    // end of the list.
    segment.roles = segment.roles.filter(({ appRoleId }) => appRoleId !== applicationRoleId);
    if (isChosen) segment.roles.push({ appRoleId: applicationRoleId });
  }
}

export default [
  enumeration("accessPointType", { INT: "Internal", EXT: "External" }),
  by(
    ["ADMIN"],
    [
      get("enumerations/entitlementCategory", () => ({
        enumRepresentations: [{ data: entitlementModules().map((code) => ({ code, description: code })) }],
      })),
      get("accessPointScopes", {
        accessPointScopes: ["READ", "WRITE"].map((code) => ({ code, description: code === "READ" ? "Read" : "Read and write" })),
      }),
      get("entitlementGroups", ({ query }) => ({ entitlementGroupDTOs: entitlementGroups(query.getAll("module")) })),
      get("applicationRolePolicies/{roleId}", ({ roleId }) => {
        const applicationRoleDTO = findOrRefuse(applicationRoles, roleId, "applicationRoleId");
        // The version is stored with the policy but sent inside `applicationRoleDTO`, which is
        // where the update expects it back.
        const { version, ...policy } = policyOf(applicationRoleDTO);
        return {
          ...policy,
          applicationRoleDTO: { ...applicationRoleDTO, version },
          roleSegmentMap: segments
            .filter(({ roles }) => roles.some(({ appRoleId }) => appRoleId === roleId))
            .map(({ code }) => ({ segmentCode: code })),
        };
      }),
      task(
        "AR_M_CRP",
        "Application Role Creation",
        post("applicationRolePolicies", { applicationRoleDTO: role, ...rest }, ({ body: { applicationRoleDTO, ...policy } }) => {
          // Has to come before the ID is made and anything is stored, since the three writes that
          // follow aren't undone here.
          check(applicationRoleDTO, policy);
          const applicationRoleId = digits(8);
          applicationRoles.push({ ...applicationRoleDTO, applicationRoleId });
          rolePolicies.set(applicationRoleId, { ...policy, version: 1 });
          join(applicationRoleId, policy.roleSegmentMap);
        }),
      ),
      task(
        "AR_M_URP",
        "Role Transaction Mapping",
        put(
          "applicationRolePolicies",
          { applicationRoleDTO: { ...role, applicationRoleId: "text", version: "number" }, ...rest },
          ({ user: administrator, body: { applicationRoleDTO, ...policy } }) => {
            // `version` is separated so that it isn't copied into the role. It belongs to the
            // entry in `rolePolicies`.
            const { version, applicationRoleId, ...fields } = applicationRoleDTO;
            const kept = findOrRefuse(applicationRoles, applicationRoleId, "applicationRoleId");
            // Each update raises the version by one, so a form that was opened before someone
            // else's update is refused.
            if (version !== policyOf(kept).version) refuse("PERN_AR_0005", "Someone else has changed this role. Please open it again.");
            check(fields, policy, applicationRoleId);
            // All writes of the update happen inside this callback, including those for users, so
            // that `keepDecidable` covers the whole change. The checks above are already done by
            // then.
            keepDecidable(administrator, () => {
              Object.assign(kept, fields);
              rolePolicies.set(applicationRoleId, { ...policy, version: version + 1 });
              join(applicationRoleId, policy.roleSegmentMap);
              for (const user of users) {
                const names = recordOf(user).applicationRoles;
                // Users refer to roles by name, so the enterprise role of their segment is
                // compared as well. Runs after the new fields and policy are stored, so `follow`
                // is called with those in place.
                if (kept.enterpriseRole === enterpriseRoleOf[user.segment] && names.includes(kept.applicationRoleName)) follow(user, names);
              }
            });
          },
        ),
      ),
    ],
  ),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("applicationRoles", ({ user, query }) => ({
        applicationRoleDTOs: where(
          applicationRoles.filter(mayGive(user)),
          query,
          "enterpriseRole",
          "applicationRoleName~",
          "accessPointType",
        ),
      })),
    ],
  ),
];
