import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchRecord } from "@/framework/base-models/service-base";

export interface LoginStep {
  loginConfigId: string;
  mandatory: boolean;
  selected?: boolean;
}

export interface EntityPackage {
  entity: string;
  limitPackage: string;
}

/** What holds for the users of an enterprise role. */
export interface SystemRules {
  role: string;
  limitPackages: EntityPackage[];
  loginSteps: LoginStep[];
}

const rulesOf = { url: "systemRules/{role}" } as const;

export const fetchRules = async (role: string): Promise<SystemRules> => ({
  limitPackages: [],
  loginSteps: [],
  ...(await fetchRecord<Pick<SystemRules, "role">, typeof rulesOf.url>("systemRules", rulesOf, { role })),
});

export const fetchRoles = async (): Promise<{ value: string; label: string }[]> => {
  const { enterpriseRoleDTOs = [] }: { enterpriseRoleDTOs?: { enterpriseRoleId: string; enterpriseRoleName: string }[] } =
    await baseService.fetch({
      url: "enterpriseRoles",
    });
  return enterpriseRoleDTOs.map(({ enterpriseRoleId: value, enterpriseRoleName: label }) => ({ value, label }));
};

export const saveRules = ({ role, ...rules }: SystemRules): Promise<Answer> =>
  baseService.update({ ...rulesOf, data: JSON.stringify(rules) }, { role });
