import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import { enumeration } from "@/framework/elements/api/calls/enumeration";
import { fetchTouchPoints, type TouchPoint } from "@/records/touch-points";

export type AccessType = "INT" | "EXT";

export interface ApplicationRole {
  applicationRoleId?: string;
  applicationRoleName: string;
  applicationRoleDescription: string;
  applicationRoleDisplayName: string;
  enterpriseRole: string;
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

export const fetchRoles = (criteria: RoleCriteria): Promise<readonly ApplicationRole[]> =>
  fetchList("applicationRoleDTOs", {
    url: "applicationRoles",
    query: { ...criteria, isLocal: true },
  });

export const fetchRolePolicy = (id: string): Promise<RolePolicy> => baseService.fetch({ url: "applicationRolePolicies/{id}" }, { id });

export const saveRolePolicy = (policy: RolePolicy): Promise<Answer> => {
  const call = { url: "applicationRolePolicies", data: JSON.stringify(policy) };
  return policy.applicationRoleDTO.applicationRoleId ? baseService.update(call) : baseService.add(call);
};

export interface RoleChoice {
  value: string;
  label: string;
}

/** The kinds of user that the bank has. */
export async function fetchUserTypes(): Promise<readonly RoleChoice[]> {
  const { enterpriseRoleDTOs = [] }: { enterpriseRoleDTOs?: { enterpriseRoleId?: string; enterpriseRoleName: string }[] } =
    await baseService.fetch({ url: "enterpriseRoles?isLocal=true" });
  return enterpriseRoleDTOs.flatMap(({ enterpriseRoleId: value, enterpriseRoleName: label }) => (value ? { value, label } : []));
}

export async function fetchUserSegments(selectedUser?: string): Promise<readonly RoleChoice[]> {
  const { segmentdtos = [] }: { segmentdtos?: { code: string; name: string }[] } = await baseService.fetch({
    url: "segments",
    query: { enterpriseRole: selectedUser },
  });
  return segmentdtos.map(({ code, name }) => ({ value: code, label: name }));
}

export async function fetchAccessScopes(): Promise<readonly RoleChoice[]> {
  const { accessPointScopes = [] }: { accessPointScopes?: { code: string; description: string }[] } = await baseService.fetch({
    url: "accessPointScopes",
  });
  return accessPointScopes.map(({ code, description }) => ({ value: code, label: description }));
}

/** The touch points of the bank's own. */
export const fetchInternalTouchPoints = async (): Promise<readonly TouchPoint[]> =>
  (await fetchTouchPoints()).filter(({ type }) => type === "INT");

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
