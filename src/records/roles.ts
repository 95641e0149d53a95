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

/** A role with what its users may do at each touch point or, for an outside application's, at all. */
export interface RolePolicy {
  applicationRoleDTO: ApplicationRole;
  /** Each list is left out where it is empty. */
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
  /** Leaves out those that segments give. */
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

/** The kinds of user that the bank has. */
export const fetchUserTypes = () => fetchEnterpriseRoles("enterpriseRoles?isLocal=true");

/** With those that its staff have added. */
export const fetchAllUserTypes = () => fetchEnterpriseRoles("enterpriseRoles");

export const nameOfUserType = async (role: string): Promise<string> =>
  (await unlessFailed(fetchAllUserTypes, [])).find(({ value }) => value === role)?.label ?? role;

const toMakeStaff = ["DIT_ADMINISTRATOR", "AuthAdmin", "RO_CO_IMB_ADMIN_USER"];
/** Administrators whose roles keep them from some kinds of user. */
const notFor: Record<string, UserType[]> = {
  CO_IMB_ADMIN_USER: ["administrator", "corporateuser"],
  BRANCH_ADMIN_MAKER: ["administrator"],
  BRANCH_ADMIN_CHECKER: ["administrator"],
};

interface Administrator {
  roles: readonly string[];
}

/** The kinds of user that an administrator can look for. */
export const fetchFoundUserTypes = async ({ roles }: Administrator): Promise<readonly RoleChoice<UserType>[]> =>
  (await fetchUserTypes()).filter(({ value }) => value !== "administrator" || roles.some((role) => toMakeStaff.includes(role)));

/** The kinds of user that an administrator makes. */
export const fetchKeptUserTypes = async (administrator: Administrator): Promise<readonly RoleChoice<UserType>[]> =>
  (await fetchFoundUserTypes(administrator)).filter(({ value }) => !administrator.roles.some((role) => notFor[role]?.includes(value)));

/** The kind of user that a choice begins with: the usual one, or the first where the bank has no such users. */
export const firstUserType = (types: readonly RoleChoice<UserType>[] = [], usual: UserType): UserType =>
  types.some(({ value }) => value === usual) ? usual : (types[0]?.value ?? usual);

interface SegmentChoice extends RoleChoice {
  /** One that isn't takes no more users. */
  enabled: boolean;
  /** What its users may do by belonging to it. */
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

/** The roles that users of a type can be given beside those of their segments, by name. */
export const fetchRolesByName = async (userType: UserType): Promise<readonly RoleChoice[]> =>
  (await readRoles({ filterSegmentedRole: true, accessPointType: "INT", enterpriseRole: userType })).map(
    ({ applicationRoleName: name }) => ({ value: name, label: name }),
  );

/** The roles that users of a type can have, by id; without a type, all that the bank has. */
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
