import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";

/** A type of user, as the bank keeps it. */
export interface EnterpriseRole {
  enterpriseRoleId: string;
  enterpriseRoleName: string;
  description: string;
  /** The types that it includes. */
  childRoles?: string[];
}

export const searchRoles = (criteria: { name: string; description: string }): Promise<readonly EnterpriseRole[]> =>
  fetchList("enterpriseRoleDTOs", { url: "enterpriseRoles", query: criteria });

export const oneRole = { url: "enterpriseRoles/{id}" } as const;

export const fetchRole = (id: string): Promise<EnterpriseRole> => fetchRecord("enterpriseRoleDTO", oneRole, { id });

/** Without an ID it is new. */
export const saveRole = ({ id, ...role }: Omit<EnterpriseRole, "enterpriseRoleId"> & { id: string }): Promise<Answer> => {
  return id ? baseService.update({ ...oneRole, body: role }, { id }) : baseService.add({ url: "enterpriseRoles", body: role });
};

export const deleteRole = (id: string): Promise<Answer> => baseService.remove(oneRole, { id });
