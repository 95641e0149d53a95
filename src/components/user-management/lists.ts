import { bankProperty } from "@/framework/base-models/bank-property";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { UserProfile } from "@/framework/dashboard-context";
import type { LimitPackage } from "@/records/limits";
import type { UserType } from "@/records/users";
import { nls } from "./user-management.texts";

export interface UserListChoice<Value extends string = string> {
  value: Value;
  label: string;
}

const option = <Value extends string>(value: Value, label: string): UserListChoice<Value> => ({ value, label });

interface Lists {
  enterpriseRoleDTOs?: { enterpriseRoleId: UserType; enterpriseRoleName: string }[];
  applicationRoleDTOs?: { applicationRoleId: string; applicationRoleName: string }[];
  segmentdtos?: { code: string; name: string; status: string; roles?: { appRoleId: string }[] }[];
  accessPointListDTO?: { id: string; description: string }[];
  accessPointGroupListDTO?: { accessPointGroupId: string; description: string }[];
  limitPackageDTOList?: { key: { id: string }; description?: string }[];
}

const toMakeStaff = ["DIT_ADMINISTRATOR", "AuthAdmin", "RO_CO_IMB_ADMIN_USER"];
/** Administrators whose roles keep them from some kinds of user. */
const notFor: Record<string, UserType[]> = {
  CO_IMB_ADMIN_USER: ["administrator", "corporateuser"],
  BRANCH_ADMIN_MAKER: ["administrator"],
  BRANCH_ADMIN_CHECKER: ["administrator"],
};

/** Administrators who give only the limit packages that the bank has set aside for them. */
const withFewPackages = ["BRANCH_ADMIN_MAKER", "BRANCH_ADMIN_CHECKER", "CO_IMB_ADMIN_USER"];

export function mayKeep(userType: UserType, { roles }: Pick<UserProfile, "roles">): boolean {
  if (roles.some((role) => notFor[role]?.includes(userType))) return false;
  return userType !== "administrator" || roles.some((role) => toMakeStaff.includes(role));
}

/** The kinds of user that an administrator looks after. */
export async function fetchUserTypes(administrator: Pick<UserProfile, "roles">): Promise<readonly UserListChoice<UserType>[]> {
  const { enterpriseRoleDTOs = [] }: Lists = await baseService.fetch({ url: "enterpriseRoles?isLocal=true" });
  return enterpriseRoleDTOs
    .filter(({ enterpriseRoleId }) => enterpriseRoleId && mayKeep(enterpriseRoleId, administrator))
    .map(({ enterpriseRoleId, enterpriseRoleName }) => option(enterpriseRoleId, enterpriseRoleName));
}

/** Roles go by their names. */
export async function fetchChildRole(enterpriseRoleId: UserType): Promise<readonly UserListChoice[]> {
  const { applicationRoleDTOs = [] }: Lists = await baseService.fetch({
    url: "applicationRoles",
    query: { filterSegmentedRole: true, accessPointType: "INT", enterpriseRole: enterpriseRoleId },
  });
  return applicationRoleDTOs.map(({ applicationRoleName }) => option(applicationRoleName, applicationRoleName));
}

interface SegmentOption extends UserListChoice {
  /** One that isn't takes no more users. */
  enabled: boolean;
  /** What its users may do by belonging to it. */
  roles?: string[];
}

export async function fetchUserSegments(selectedUser: UserType): Promise<readonly SegmentOption[]> {
  const { segmentdtos = [] }: Lists = await baseService.fetch({ url: "segments", query: { enterpriseRole: selectedUser } });
  return segmentdtos.map(({ code, name, status, roles = [] }) => ({
    ...option(code, name),
    enabled: status === "ENABLED",
    roles: roles.map(({ appRoleId }) => appRoleId),
  }));
}

export async function fetchAccess(): Promise<readonly UserListChoice[]> {
  const { accessPointListDTO = [] }: Lists = await baseService.fetch({ url: "accessPoints?accessType=INT&accessPointStatus=Y" });
  return accessPointListDTO.map(({ id, description }) => option(id, description));
}

/** Where a limit package can hold: everywhere, at a group of touch points, at one. */
export async function fetchLimitPlaces(): Promise<readonly (UserListChoice & { isGroup: boolean })[]> {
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
