import { bankProperty } from "@/framework/base-models/bank-property";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { UserProfile } from "@/framework/dashboard-context";
import type { LimitPackage } from "@/records/limits";
import type { RoleChoice } from "@/records/roles";
import { fetchOwnTouchPoints } from "@/records/touch-points";
import type { UserType } from "@/records/users";

/** Where users can be let in. */
export const fetchAccess = async (): Promise<readonly RoleChoice[]> =>
  (await fetchOwnTouchPoints()).map(({ id, description }) => ({ value: id, label: description }));

/** Administrators who give only the limit packages that the bank has set aside for them. */
const withFewPackages = ["BRANCH_ADMIN_MAKER", "BRANCH_ADMIN_CHECKER", "CO_IMB_ADMIN_USER"];

/** The limit packages that users of a type may get in one of the bank's units. */
export const fetchUserLimitOptions = (userType: UserType, unit: string): Promise<readonly LimitPackage[]> =>
  fetchList("limitPackageDTOList", {
    url: "limitPackages",
    query: { assignableEntities: JSON.stringify([{ key: { value: userType, type: "ROLE" } }]) },
    headers: { "X-Target-Unit": unit },
  });

/** Those of them that an administrator may give. */
export async function fetchOwnLimitOptions(
  userType: UserType,
  unit: string,
  { roles }: Pick<UserProfile, "roles">,
): Promise<readonly LimitPackage[]> {
  const packages = fetchUserLimitOptions(userType, unit);
  if (!roles.some((role) => withFewPackages.includes(role))) return packages;
  const names = ["BRANCH_LIMIT_PACKAGES", "BRANCH_GLOBAL_LIMIT_PACKAGES"].map((name) => `${name}_${userType}`);
  const lists = await Promise.all(names.map((name) => bankProperty("dayoneconfig", name)));
  const open = lists.flatMap((list) => list?.split("~") ?? []);
  return (await packages).filter(({ key }) => key && open.includes(key.id));
}

/** The packages that hold for a user, at all touch points. */
export async function fetchLimitsInForce(userId: string): Promise<readonly LimitPackage[]> {
  const answers = await Promise.all(
    (await fetchAccess()).map(
      ({ value }): Promise<{ limitPackageDTOList?: LimitPackage[] }> =>
        baseService.fetch({ url: "users/{userId}/assignedLimitPackage", query: { accessPointValue: value } }, { userId }),
    ),
  );
  return answers.flatMap(({ limitPackageDTOList = [] }) => limitPackageDTOList);
}
