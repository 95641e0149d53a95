import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { UserType } from "@/records/users";
import { nls } from "./texts";

export interface LoginStep {
  loginConfigId: keyof typeof nls.stepNames | (string & {});
  mandatory: boolean;
  selected?: boolean;
}

export interface EntityPackage {
  entity: string;
  limitPackage: string;
}

/** The limits and the first login's steps for users of an enterprise role. */
export interface SystemRules {
  role: UserType | (string & {});
  limitPackages: EntityPackage[];
  loginSteps: LoginStep[];
}

export const rulesOf = { url: "systemRules/{role}" } as const;

export const fetchRules = async (role: string): Promise<SystemRules> => ({
  limitPackages: [],
  loginSteps: [],
  ...(await fetchRecord<Pick<SystemRules, "role">, typeof rulesOf.url>("systemRules", rulesOf, { role })),
});

/** Saves a role's rules. If there are no limit packages among them, the message after a refusal mentions only the login steps. */
export const saveRules = ({ role, ...rules }: SystemRules): Promise<Answer> =>
  baseService.update({ ...rulesOf, refusedText: rules.limitPackages.length ? nls.failed : nls.stepsFailed, body: rules }, { role });
