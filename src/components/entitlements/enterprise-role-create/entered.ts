/*
 * Wraps each child role ID in an object, because a form field needs a property to write to.
 */
import type { EnterpriseRole } from "../enterprise-roles";

export interface EnteredRole extends Omit<EnterpriseRole, "childRoles"> {
  children: { id: string }[];
}

export const enteredOf = ({ childRoles, ...role }: EnterpriseRole): EnteredRole => ({
  ...role,
  children: (childRoles ?? []).map((id) => ({ id })),
});
