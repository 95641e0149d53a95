import { bankProperty } from "@/base-models/bank-property";
import { fetchPackagesIn } from "@/records/limit-packages";
import { fetchLimitPackages, type LimitPackage, limitScopes } from "@/records/limits";
import type { RoleChoice } from "@/records/roles";
import { fetchOwnTouchPoints } from "@/records/touch-points";
import type { UserProfile, UserType } from "@/records/users";

/** Where users can be let in. */
export const fetchAccess = async (): Promise<readonly RoleChoice[]> =>
  (await fetchOwnTouchPoints()).map(({ id, description }) => ({ value: id, label: description }));

/** Administrators who give only the limit packages that the bank has set aside for them. */
const withFewPackages = ["BRANCH_ADMIN_MAKER", "BRANCH_ADMIN_CHECKER", "CO_IMB_ADMIN_USER"];

/** The limit packages of a unit that an administrator may give to users of a type, or leave to one who was given them by others. */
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

/** The packages that hold for a user, at all touch points. */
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
