/*
 * Lists user segments for both kinds of administrator, and lets "ADMIN" create and update them. A
 * segment ties an enterprise role to application roles and limit packages, and `check` makes sure
 * that they fit together before `segments` is changed.
 */
import { applicationRoles, enterpriseRoles, type SegmentRecord, segments } from "../data/roles";
import { limitPackages, packageOf } from "../limits/data/limit-packages";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";

const takes = {
  code: "text",
  name: "text",
  enterpriseRole: "text",
  status: oneOf("ENABLED", "DISABLED"),
  roles: listOf({ appRoleId: "text" }),
  limits: listOf({
    targetUnit: "text",
    entityLimitPackageMappingDTO: listOf({ limitPackage: { key: { id: "text", "determinantValue?": "text" } } }),
  }),
} as const;

/**
 * Flattens the packages of all target units into one list of IDs.
 */
const packagesIn = ({ limits }: Pick<Shaped<typeof takes>, "limits">) =>
  limits.flatMap(({ entityLimitPackageMappingDTO }) => entityLimitPackageMappingDTO.map(({ limitPackage: { key } }) => key.id));

/** Checks a segment. It can keep limit packages that couldn't be assigned to it any more. */
function check({ enterpriseRole, roles, limits }: Shaped<typeof takes>, kept?: SegmentRecord): void {
  findOrRefuse(enterpriseRoles, enterpriseRole, "enterpriseRoleId");
  for (const { appRoleId } of roles)
    if (findOrRefuse(applicationRoles, appRoleId, "applicationRoleId").enterpriseRole !== enterpriseRole)
      refuse("PERN_SG_0001", "This role is for users of another type.");
  // Packages are only exempt while the enterprise role stays the same. If it changes, or the
  // segment is new, the list is empty and every package is checked.
  const known = kept?.enterpriseRole === enterpriseRole ? packagesIn(kept) : [];
  // If the segment has P1 and P2, and P2 and P3 are sent, only P3 is checked.
  for (const id of packagesIn({ limits }).filter((one) => !known.includes(one)))
    if (!limitPackages.includes(packageOf(id)) || !packageOf(id).assignableToList.some(({ key }) => key.value === enterpriseRole))
      refuse("PERN_SG_0002", "This limit package is for users of another type.");
}

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("segments", ({ query }) => ({ segmentdtos: where(segments, query, "enterpriseRole", "status", "code~", "name~") })),
    get("segments/{code}", ({ code }) => ({ ...findOrRefuse(segments, code, "code") })),
    by(
      ["ADMIN"],
      [
        task(
          "SG_M_CSG",
          "Create User Segment",
          post("segments", takes, ({ body }) => {
            if (segments.some(({ code }) => code === body.code)) refuse("PERN_SG_0003", "A segment with this code already exists.");
            check(body);
            segments.push({ ...body, version: 1 });
          }),
        ),
        task(
          "SG_M_USG",
          "Update User Segment",
          put("segments/{code}", { ...takes, version: "number" }, ({ code, body }) => {
            const kept = findOrRefuse(segments, code, "code");
            if (body.version !== kept.version) refuse("PERN_SG_0004", "Someone else has changed this segment. Please open it again.");
            // Has to run before the assignment below, because it reads the packages that the
            // segment has so far.
            check(body, kept);
            // The code from the address comes after the body, so an update can't rename a segment.
            Object.assign(kept, body, { code, version: kept.version + 1 });
          }),
        ),
      ],
    ),
  ],
);
