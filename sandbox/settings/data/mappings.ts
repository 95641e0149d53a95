import type { MappedTarget, MappingType } from "@/records/mapping-targets";
import { segmentOf } from "../../data/authentication-maintenances";
import { entities } from "../../data/entities";
import { parties } from "../../data/parties";
import { enterpriseRoleOf, enterpriseRoles, segments } from "../../data/roles";
import { businessUnitsOf } from "../../data/user-records";
import { type User, users } from "../../data/users";
import { findOrRefuse } from "../../server/records";
import { oneOf } from "../../server/shape";

/** The target of a mapping, as screens send it. */
export const targetFields = { mappedType: oneOf("USER", "PARTY", "SEGMENT", "ROLE", "BANK"), mappedValue: "text" } as const;

/** The keys of everything that a user belongs to, most specific first. */
const levels: Record<MappingType, (user: User, unit: string) => string | undefined> = {
  USER: ({ userName }) => userName,
  PARTY: ({ party }) => party.id.value,
  SEGMENT: segmentOf,
  ROLE: ({ segment }) => enterpriseRoleOf[segment],
  BANK: (_, unit) => unit,
};

/**
 * The mapping that applies to a user. One for the user comes before one for the user's party, and so on. If there are several for the same
 * target, the newest applies. Undefined if there is none.
 * `unit` is the business unit in which the user is working, from the header `X-Target-Unit`. By default, it's the home unit.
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
