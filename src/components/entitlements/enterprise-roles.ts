import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { withDetails } from "@/base-models/calls/with-details";
import { containsText } from "@/base-models/contains-text";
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
  const roles = (await fetchRoles()).filter((role) => containsText(role.enterpriseRoleName, name));
  const whole = await withDetails(
    roles,
    "description",
    (role) => fetchRole(role.enterpriseRoleId),
    description ? unlessFailed : unlessLate,
  );
  return whole.filter((role) => containsText(role.description, description));
}

/** Without an ID it is new. */
export const saveRole = ({ id, ...role }: Omit<EnterpriseRole, "enterpriseRoleId"> & { id: string }): Promise<Answer> => {
  return id ? baseService.update({ ...oneRole, body: role }, { id }) : baseService.add({ url: "enterpriseRoles", body: role });
};

export const deleteRole = (id: string): Promise<Answer> => baseService.remove(oneRole, { id });
