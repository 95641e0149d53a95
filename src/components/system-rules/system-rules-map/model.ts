import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { nls } from "./texts";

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

export const rulesOf = { url: "systemRules/{role}" } as const;

export const fetchRules = async (role: string): Promise<SystemRules> => ({
  limitPackages: [],
  loginSteps: [],
  ...(await fetchRecord<Pick<SystemRules, "role">, typeof rulesOf.url>("systemRules", rulesOf, { role })),
});

export const saveRules = ({ role, ...rules }: SystemRules): Promise<Answer> =>
  baseService.update({ ...rulesOf, whenRefused: nls.failed, body: rules }, { role });
