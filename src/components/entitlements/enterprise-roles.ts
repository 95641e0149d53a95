import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { withDetails } from "@/base-models/calls/with-details";
import { containsText } from "@/base-models/contains-text";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";

/** A type of user, such as retail users. */
export interface EnterpriseRole {
  enterpriseRoleId: string;
  enterpriseRoleName: string;
  description: string;
  /** IDs of the roles that this one includes. */
  childRoles?: string[];
}

export const oneRole = { url: "enterpriseRoles/{id}" } as const;

export const fetchRole = (id: string): Promise<EnterpriseRole> => fetchRecord("enterpriseRoleDTO", oneRole, { id });

type ListedRole = Pick<EnterpriseRole, "enterpriseRoleId" | "enterpriseRoleName"> & Partial<EnterpriseRole>;

export const fetchRoles = (): Promise<readonly ListedRole[]> => fetchList("enterpriseRoleDTOs", { url: "enterpriseRoles" });

/** Searches the roles within the app, as there are only a few. Descriptions that the bank's list lacks are loaded separately. */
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

/** Saves a role, or creates it if its ID is empty. */
export const saveRole = ({ id, ...role }: Omit<EnterpriseRole, "enterpriseRoleId"> & { id: string }): Promise<Answer> => {
  return id ? baseService.update({ ...oneRole, body: role }, { id }) : baseService.add({ url: "enterpriseRoles", body: role });
};

export const deleteRole = (id: string): Promise<Answer> => baseService.remove(oneRole, { id });
