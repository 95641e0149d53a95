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

export const fetchRules = (role: string): Promise<SystemRules> => fetchRecord("systemRules", { url: "systemRules/{role}" }, { role });

export const fetchRoles = async (): Promise<{ value: string; label: string }[]> => {
  const { enterpriseRoleDTOs }: { enterpriseRoleDTOs: { enterpriseRoleId: string; enterpriseRoleName: string }[] } =
    await baseService.fetch({
      url: "enterpriseRoles",
    });
  return enterpriseRoleDTOs.map(({ enterpriseRoleId: value, enterpriseRoleName: label }) => ({ value, label }));
};

export const saveRules = ({ role, ...rules }: SystemRules): Promise<Answer> =>
  baseService.update({ url: "systemRules/{role}", data: JSON.stringify(rules) }, { role });
