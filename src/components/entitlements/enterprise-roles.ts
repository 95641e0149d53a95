import { completed } from "@/base-models/calls/completed";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { holds } from "@/base-models/holds";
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

export const oneRole = { url: "enterpriseRoles/{id}" } as const;

export const fetchRole = (id: string): Promise<EnterpriseRole> => fetchRecord("enterpriseRoleDTO", oneRole, { id });

type ListedRole = Pick<EnterpriseRole, "enterpriseRoleId" | "enterpriseRoleName"> & Partial<EnterpriseRole>;

export const fetchRoles = (): Promise<readonly ListedRole[]> => fetchList("enterpriseRoleDTOs", { url: "enterpriseRoles" });

/** The bank lists the few that there are by their names alone. */
export async function searchRoles({ name, description }: { name: string; description: string }): Promise<readonly ListedRole[]> {
  const roles = (await fetchRoles()).filter((role) => holds(role.enterpriseRoleName, name));
  const whole = await completed(roles, "description", (role) => fetchRole(role.enterpriseRoleId), description ? unlessFailed : unlessLate);
  return whole.filter((role) => holds(role.description, description));
}

/** Without an ID it is new. */
export const saveRole = ({ id, ...role }: Omit<EnterpriseRole, "enterpriseRoleId"> & { id: string }): Promise<Answer> => {
  return id ? baseService.update({ ...oneRole, body: role }, { id }) : baseService.add({ url: "enterpriseRoles", body: role });
};

export const deleteRole = (id: string): Promise<Answer> => baseService.remove(oneRole, { id });
