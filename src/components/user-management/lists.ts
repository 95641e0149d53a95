import { bankProperty } from "@/base-models/bank-property";
import { fetchPackagesIn } from "@/records/limit-packages";
import { fetchLimitPackages, type LimitPackage, limitScopes } from "@/records/limits";
import type { RoleChoice } from "@/records/roles";
import { fetchOwnTouchPoints } from "@/records/touch-points";
import type { UserProfile, UserType } from "@/records/users";

/** Returns the bank's own touch points as options. */
export const fetchAccess = async (): Promise<readonly RoleChoice[]> =>
  (await fetchOwnTouchPoints()).map(({ id, description }) => ({ value: id, label: description }));

/** Roles of administrators who can assign only the limit packages that the bank has released for them. */
const withFewPackages = ["BRANCH_ADMIN_MAKER", "BRANCH_ADMIN_CHECKER", "CO_IMB_ADMIN_USER"];

/** Returns the limit packages of a unit that an administrator can assign to a type of user. It includes those that the user already has. */
export async function fetchOwnLimitOptions(
  userType: UserType,
  unit: string,
  { roles }: Pick<UserProfile, "roles">,
  given: readonly string[],
): Promise<readonly LimitPackage[]> {
  const reading = fetchPackagesIn(unit, userType);
  if (!roles.some((role) => withFewPackages.includes(role))) return reading;
  const names = ["BRANCH_LIMIT_PACKAGES", "BRANCH_GLOBAL_LIMIT_PACKAGES"].map((name) => `${name}_${userType}`);
  const lists = await Promise.all(names.map((name) => bankProperty("dayoneconfig", name)));
  const open = lists.flatMap((list) => list?.split("~") ?? []);
  return (await reading).filter(({ key }) => key && [...open, ...given].includes(key.id));
}

/** Returns the limit packages that currently apply to a user, at all touch points. */
export async function fetchLimitsInForce(userId: string): Promise<readonly LimitPackage[]> {
  const found = await Promise.all(
    (await fetchAccess()).flatMap(({ value: accessPointValue }) =>
      limitScopes.map((accessPointGroupType) =>
        fetchLimitPackages({ url: "users/{userId}/assignedLimitPackage", query: { accessPointValue, accessPointGroupType } }, { userId }),
      ),
    ),
  );
  return found.flat();
}
