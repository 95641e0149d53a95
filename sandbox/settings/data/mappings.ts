import type { MappedTarget, MappingType } from "@/records/mapping-targets";
import { segmentOf } from "../../data/authentication-maintenances";
import { entities } from "../../data/entities";
import { parties } from "../../data/parties";
import { enterpriseRoleOf, enterpriseRoles, segments } from "../../data/roles";
import { businessUnitsOf } from "../../data/user-records";
import { type User, users } from "../../data/users";
import { findOrRefuse } from "../../server/records";
import { oneOf } from "../../server/shape";

/** Whom something is mapped to, as screens send it. */
export const targetFields = { mappedType: oneOf("USER", "PARTY", "SEGMENT", "ROLE", "BANK"), mappedValue: "text" } as const;

/** What a user belongs to, the narrowest first. */
const levels: Record<MappingType, (user: User, unit: string) => string | undefined> = {
  USER: ({ userName }) => userName,
  PARTY: ({ party }) => party.id.value,
  SEGMENT: segmentOf,
  ROLE: ({ segment }) => enterpriseRoleOf[segment],
  BANK: (_, unit) => unit,
};

/**
 * The mapping that counts for a user: that for himself goes before his party's, and so on. Of several for the same target the newest
 * holds. `unit` is the business unit in which he works, from the call's header "X-Target-Unit".
 */
export function inForce<Mapping extends MappedTarget>(mappings: readonly Mapping[], user: User, unit?: string | null): Mapping | undefined {
  const entity = unit || businessUnitsOf(user)[0]!.businessUnitCode;
  for (const [type, keyOf] of Object.entries(levels)) {
    const key = keyOf(user, entity);
    const found = mappings.findLast(({ mappedType, mappedValue }) => mappedType === type && mappedValue === key);
    if (found) return found;
  }
  return undefined;
}

const targets: Record<MappingType, (key: string) => unknown> = {
  USER: (key) => findOrRefuse(users, key, "userName"),
  PARTY: (key) => findOrRefuse(Object.values(parties), key),
  SEGMENT: (key) => findOrRefuse(segments, key, "code"),
  ROLE: (key) => findOrRefuse(enterpriseRoles, key, "enterpriseRoleId"),
  BANK: (key) => findOrRefuse(entities, key, "businessUnitCode"),
};

/** Refuses a target that doesn't exist. */
export const checkTarget = ({ mappedType, mappedValue }: MappedTarget): unknown => targets[mappedType](mappedValue);
