/*
 * Answers administrators' look-ups of roles, segments, access points and limit packages. The
 * enterprise roles and access point groups come back whole, while the other lists go through
 * `where`, which gets the query and the fields to filter by.
 */
import { accessPointGroups, accessPoints, applicationRoles, enterpriseRoles, limitPackages, segments } from "./data/roles";
import { where } from "./server/records";
import { by, get } from "./server/resource";

/** Whom a package may be given to comes as JSON text. */
const roleIn = (entities: string): string => JSON.parse(entities)[0]?.key?.value;

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("enterpriseRoles?isLocal=true", { enterpriseRoleDTOs: enterpriseRoles }),
    get("applicationRoles", ({ query }) => ({ applicationRoleDTOs: where(applicationRoles, query, "enterpriseRole") })),
    get("segments", ({ query }) => ({ segmentdtos: where(segments, query, "enterpriseRole", "status", "code", "name~") })),
    get("accessPoints", ({ query }) => ({
      accessPointListDTO: where(accessPoints, query, "accessType", { accessPointStatus: ({ status }, wanted) => status === wanted }),
    })),
    get("accessPointGroups", () => ({ accessPointGroupListDTO: accessPointGroups })),
    get("limitPackages", ({ query }) => ({
      limitPackageDTOList: where(limitPackages, query, {
        // The query's JSON text is unpacked, not the package's field: `[{"key":{"value":"X"}}]`
        // selects packages whose `enterpriseRole` is `X`. Entries after the first are ignored.
        assignableEntities: ({ enterpriseRole }, entities) => enterpriseRole === roleIn(entities),
      }),
    })),
  ],
);
