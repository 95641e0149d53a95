/*
 * Lets staff and company administrators read the enterprise roles, and lets staff alone create,
 * change and delete them. Roles can include others by ID, and application roles and segments refer
 * to them as well. The handlers keep those references intact by checking names, children and users
 * of a role before they touch the shared array.
 */
import { applicationRoles, enterpriseRoles, isLocal, segments } from "../data/roles";
import { digits } from "../server/digits";
import { discard, findOrRefuse, pick, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, type Shaped } from "../server/shape";

const takes = { enterpriseRoleName: "text", description: "text", childRoles: listOf("text") } as const;

/**
 * Without an `id`, as on creation, the name is compared with every role. On an update the role
 * itself is skipped, so it can keep its name.
 */
function check({ enterpriseRoleName, childRoles }: Shaped<typeof takes>, id?: string): void {
  if (enterpriseRoles.some((role) => role.enterpriseRoleName === enterpriseRoleName && role.enterpriseRoleId !== id))
    refuse("PERN_ER_0001", "A role with this name already exists.");
  // A set drops repeats: two equal children give a size of 1, which is less than 2.
  if (new Set(childRoles).size < childRoles.length) refuse("PERN_ER_0002", "This child role is already mapped.");
  // The lookup also refuses children that don't exist.
  for (const child of childRoles)
    if (findOrRefuse(enterpriseRoles, child, "enterpriseRoleId").enterpriseRoleId === id)
      refuse("PERN_ER_0003", "A role can't include itself.");
}

/** The types of users. The bank's original ones can't be deleted. */
export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("enterpriseRoles", ({ query }) => ({
      enterpriseRoleDTOs: where(enterpriseRoles, query, { isLocal }).map((role) => pick(role, "enterpriseRoleId", "enterpriseRoleName")),
    })),
    get("enterpriseRoles/{id}", ({ id }) => ({ enterpriseRoleDTO: findOrRefuse(enterpriseRoles, id, "enterpriseRoleId") })),
    by(
      ["ADMIN"],
      [
        task("ER_M_MER", "Enterprise Role", [
          post("enterpriseRoles", takes, ({ body }) => {
            check(body);
            enterpriseRoles.push({ enterpriseRoleId: digits(6), ...body });
          }),
          put("enterpriseRoles/{id}", takes, ({ id, body }) => {
            check(body, id);
            // The body has no role ID among its fields, so assigning it changes the name,
            // description and children, and references to the role stay valid.
            Object.assign(findOrRefuse(enterpriseRoles, id, "enterpriseRoleId"), body);
          }),
        ]),
        task(
          "ER_M_DER",
          "Enterprise Role Deletion",
          remove("enterpriseRoles/{id}", ({ id }) => {
            const isUsed = [...applicationRoles, ...segments].some(({ enterpriseRole }) => enterpriseRole === id);
            if (isLocal({ enterpriseRoleId: id }) || isUsed) refuse("PERN_ER_0004", "Application roles or segments belong to this role.");
            // Otherwise the other role would keep the ID of a deleted child, and its next update
            // with the same children would be refused.
            if (enterpriseRoles.some(({ childRoles }) => childRoles.includes(id)))
              refuse("PERN_ER_0005", "Another role includes this one.");
            discard(enterpriseRoles, id, "enterpriseRoleId");
          }),
          { single: true },
        ),
      ],
    ),
  ],
);
