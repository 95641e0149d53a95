/*
 * Reads the local enterprise roles from the bank's service and turns them into options for a
 * selection.
 */
import { baseService } from "@/framework/base-models/service-base";

interface Roles {
  enterpriseRoleDTOs?: { enterpriseRoleId: string | null; enterpriseRoleName: string }[];
}

/** The kinds of user that the bank has. */
export async function fetchUserGroupOptions(): Promise<readonly { value: string; label: string }[]> {
  // A missing list counts as empty. A role whose id is null or empty is left out, as an option
  // needs a value.
  const { enterpriseRoleDTOs = [] }: Roles = await baseService.fetch({ url: "enterpriseRoles?isLocal=true" });
  return enterpriseRoleDTOs.flatMap(({ enterpriseRoleId: value, enterpriseRoleName: label }) => (value ? { value, label } : []));
}
