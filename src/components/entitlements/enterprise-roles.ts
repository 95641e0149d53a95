import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** A type of user, as the bank keeps it. */
export interface EnterpriseRole {
  enterpriseRoleId: string;
  enterpriseRoleName: string;
  description: string;
  /** The types that it includes. */
  childRoles: string[];
}

interface Roles {
  enterpriseRoleDTOs?: EnterpriseRole[];
}

export async function searchRoles(criteria: { name: string; description: string }): Promise<readonly EnterpriseRole[]> {
  const { enterpriseRoleDTOs = [] }: Roles = await baseService.fetch({ url: "enterpriseRoles", query: criteria });
  return enterpriseRoleDTOs;
}

export async function fetchRole(id: string): Promise<EnterpriseRole> {
  const { enterpriseRoleDTO }: { enterpriseRoleDTO: EnterpriseRole } = await baseService.fetch({ url: "enterpriseRoles/{id}" }, { id });
  return enterpriseRoleDTO;
}

export const saveRole = ({ enterpriseRoleId: id, ...role }: EnterpriseRole): Promise<Answer> => {
  const data = JSON.stringify(role);
  return id ? baseService.update({ url: "enterpriseRoles/{id}", data }, { id }) : baseService.add({ url: "enterpriseRoles", data });
};

export const deleteRole = (id: string): Promise<Answer> => baseService.remove({ url: "enterpriseRoles/{id}" }, { id });
