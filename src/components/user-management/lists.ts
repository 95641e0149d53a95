import { bankProperty } from "@/framework/base-models/bank-property";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { UserProfile } from "@/framework/dashboard-context";
import type { LimitPackage } from "@/records/limits";
import type { RoleChoice } from "@/records/roles";
import type { UserType } from "@/records/users";
import { nls } from "./user-management.texts";

const option = (value: string, label: string): RoleChoice => ({ value, label });

interface Lists {
  accessPointListDTO?: { id: string; description: string }[];
  accessPointGroupListDTO?: { accessPointGroupId: string; description: string }[];
}

/** Administrators who give only the limit packages that the bank has set aside for them. */
const withFewPackages = ["BRANCH_ADMIN_MAKER", "BRANCH_ADMIN_CHECKER", "CO_IMB_ADMIN_USER"];

export async function fetchAccess(): Promise<readonly RoleChoice[]> {
  const { accessPointListDTO = [] }: Lists = await baseService.fetch({ url: "accessPoints?accessType=INT&accessPointStatus=Y" });
  return accessPointListDTO.map(({ id, description }) => option(id, description));
}

/** Where a limit package can hold: everywhere, at a group of touch points, at one. */
export async function fetchLimitPlaces(): Promise<readonly (RoleChoice & { isGroup: boolean })[]> {
  const groups: Promise<Lists> = baseService.fetch({ url: "accessPointGroups" });
  const [touchPoints, { accessPointGroupListDTO = [] }] = await Promise.all([fetchAccess(), groups]);
  return [
    { ...option("GLOBAL", nls.fieldname.global), isGroup: false },
    ...accessPointGroupListDTO.map(({ accessPointGroupId, description }) => ({
      ...option(accessPointGroupId, description),
      isGroup: true,
    })),
    ...touchPoints.map((one) => ({ ...one, isGroup: false })),
  ];
}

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
