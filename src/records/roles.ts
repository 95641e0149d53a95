import { enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import { fetchSegments } from "@/records/segments";
import type { UserType } from "@/records/users";

export type AccessType = "INT" | "EXT";

export interface ApplicationRole {
  applicationRoleId?: string;
  applicationRoleName: string;
  applicationRoleDescription: string;
  applicationRoleDisplayName: string;
  enterpriseRole?: UserType | (string & {});
  accessPointType: AccessType;
  accessPointScope: string;
  version?: number;
}

/**
 * A role with the transactions that its users can make at each touch point. For a role of third-party applications, they don't depend on
 * the touch point.
 */
export interface RolePolicy {
  applicationRoleDTO: ApplicationRole;
  /** Omitted if empty, like the other lists. */
  modules?: string[];
  accessTransactionMapDTO?: { accessPoint?: string; entitlementIds?: string[] }[];
  roleSegmentMap?: { segmentCode: string }[];
}

interface RoleCriteria {
  applicationRoleName: string;
  enterpriseRole: string;
}

interface RoleFilter extends Partial<RoleCriteria> {
  accessPointType?: AccessType;
  isLocal?: true;
  /** Leaves out roles that users get through their segments. */
  filterSegmentedRole?: true;
}

const readRoles = (query: RoleFilter): Promise<readonly ApplicationRole[]> =>
  fetchList("applicationRoleDTOs", { url: "applicationRoles", query: { ...query } });

export const fetchApplicationRoles = (criteria: RoleCriteria): Promise<readonly ApplicationRole[]> =>
  readRoles({ ...criteria, isLocal: true });

export const fetchRolePolicy = (id: string): Promise<RolePolicy> => baseService.fetch({ url: "applicationRolePolicies/{id}" }, { id });

export const saveRolePolicy = (policy: RolePolicy): Promise<Answer> => {
  const call = { url: "applicationRolePolicies", body: policy } as const;
  return policy.applicationRoleDTO.applicationRoleId ? baseService.update(call) : baseService.add(call);
};

export interface RoleChoice<Value extends string = string> {
  value: Value;
  label: string;
}

async function fetchEnterpriseRoles(url: "enterpriseRoles" | "enterpriseRoles?isLocal=true"): Promise<readonly RoleChoice<UserType>[]> {
  const enterpriseRoleDTOs: { enterpriseRoleId?: UserType; enterpriseRoleName: string }[] = await fetchList("enterpriseRoleDTOs", { url });
  return enterpriseRoleDTOs.flatMap(({ enterpriseRoleId: value, enterpriseRoleName: label }) => (value ? { value, label } : []));
}

/** Lists the bank's original types of users. */
export const fetchUserTypes = () => fetchEnterpriseRoles("enterpriseRoles?isLocal=true");

/** Lists all types of users, including those that the bank's staff have added. */
export const fetchAllUserTypes = () => fetchEnterpriseRoles("enterpriseRoles");

export const nameOfUserType = async (role: string): Promise<string> =>
  (await unlessFailed(fetchAllUserTypes, [])).find(({ value }) => value === role)?.label ?? role;

const toMakeStaff = ["DIT_ADMINISTRATOR", "AuthAdmin", "RO_CO_IMB_ADMIN_USER"];
/** The types of users that administrators with these roles can't create. */
const notFor: Record<string, UserType[]> = {
  CO_IMB_ADMIN_USER: ["administrator", "corporateuser"],
  BRANCH_ADMIN_MAKER: ["administrator"],
  BRANCH_ADMIN_CHECKER: ["administrator"],
};

interface Administrator {
  roles: readonly string[];
}

/** Lists the types of users that an administrator can search for. */
export const fetchFoundUserTypes = async ({ roles }: Administrator): Promise<readonly RoleChoice<UserType>[]> =>
  (await fetchUserTypes()).filter(({ value }) => value !== "administrator" || roles.some((role) => toMakeStaff.includes(role)));

/** Lists the types of users that an administrator can create. */
export const fetchKeptUserTypes = async (administrator: Administrator): Promise<readonly RoleChoice<UserType>[]> =>
  (await fetchFoundUserTypes(administrator)).filter(({ value }) => !administrator.roles.some((role) => notFor[role]?.includes(value)));

/** Returns the type of user that is chosen initially: the usual one or, if the bank has no such users, the first in the list. */
export const firstUserType = (types: readonly RoleChoice<UserType>[] = [], usual: UserType): UserType =>
  types.some(({ value }) => value === usual) ? usual : (types[0]?.value ?? usual);

interface SegmentChoice extends RoleChoice {
  /** False if no more users can be added to the segment. */
  enabled: boolean;
  /** IDs of the roles that users get through the segment. */
  roles: string[];
}

export async function fetchUserSegments(selectedUser?: string): Promise<readonly SegmentChoice[]> {
  const segments = await fetchSegments({ enterpriseRole: selectedUser });
  return segments.map(({ code, name, status, roles = [] }) => ({
    value: code,
    label: name,
    enabled: status === "ENABLED",
    roles: roles.map(({ appRoleId }) => appRoleId),
  }));
}

/** Lists the roles that users of a type can get in addition to those of their segments. The options' values are the names of the roles. */
export const fetchRolesByName = async (userType: UserType): Promise<readonly RoleChoice[]> =>
  (await readRoles({ filterSegmentedRole: true, accessPointType: "INT", enterpriseRole: userType })).map(
    ({ applicationRoleName: name }) => ({ value: name, label: name }),
  );

/** Lists the roles that users of a type can have or, without a type, all roles. The options' values are the IDs of the roles. */
export const fetchRolesById = async (userType?: string): Promise<readonly RoleChoice[]> =>
  (await readRoles(userType === undefined ? {} : { accessPointType: "INT", enterpriseRole: userType })).map(
    ({ applicationRoleId: value = "", applicationRoleName: label }) => ({ value, label }),
  );

export async function fetchAccessScopes(): Promise<readonly RoleChoice[]> {
  const accessPointScopes: { code: string; description: string }[] = await fetchOnlyList({
    url: "accessPointScopes",
  });
  return accessPointScopes.map(({ code, description }) => ({ value: code, label: description }));
}

export const fetchEntitlementModules = () => enumeration("entitlementCategory");

export interface EntitlementGroup {
  id: string;
  displayName: string;
  subGroupDTOs?: {
    id: string;
    displayName: string;
    entitlements?: { entitlementId: string; entitlementName: string }[];
  }[];
}

export const fetchEntitlements = (modules: readonly string[]): Promise<readonly EntitlementGroup[]> =>
  fetchList("entitlementGroupDTOs", {
    url: "entitlementGroups",
    query: { module: modules.toReversed() },
  });
