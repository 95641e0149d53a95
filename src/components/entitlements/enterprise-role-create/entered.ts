import type { EnterpriseRole } from "../enterprise-roles";

export interface Entered extends Omit<EnterpriseRole, "childRoles"> {
  children: { id: string }[];
}

export const enteredOf = ({ childRoles, ...role }: EnterpriseRole): Entered => ({ ...role, children: childRoles.map((id) => ({ id })) });

export const roleOf = ({ children, ...role }: Entered): EnterpriseRole => ({ ...role, childRoles: children.map(({ id }) => id) });
