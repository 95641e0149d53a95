import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";

/** A type of user, as the bank keeps it. */
export interface EnterpriseRole {
  enterpriseRoleId: string;
  enterpriseRoleName: string;
  description: string;
  /** The types that it includes. */
  childRoles: string[];
}

export const searchRoles = (criteria: { name: string; description: string }): Promise<readonly EnterpriseRole[]> =>
  fetchList("enterpriseRoleDTOs", { url: "enterpriseRoles", query: criteria });

export const fetchRole = (id: string): Promise<EnterpriseRole> => fetchRecord("enterpriseRoleDTO", { url: "enterpriseRoles/{id}" }, { id });

/** Without an ID it is new. */
export const saveRole = ({ id, ...role }: Omit<EnterpriseRole, "enterpriseRoleId"> & { id: string }): Promise<Answer> => {
  const data = JSON.stringify(role);
  return id ? baseService.update({ url: "enterpriseRoles/{id}", data }, { id }) : baseService.add({ url: "enterpriseRoles", data });
};

export const deleteRole = (id: string): Promise<Answer> => baseService.remove({ url: "enterpriseRoles/{id}" }, { id });
