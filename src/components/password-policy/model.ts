import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList, fetchOnlyRecord } from "@/base-models/service-base";

type Counts =
  | "pwdMinLength"
  | "pwdMaxLength"
  | "nbrUpperAlpha"
  | "nbrLowerAlpha"
  | "nbrNumeric"
  | "nbrSpecial"
  /** The longest permitted runs of the same character and of successive ones, such as "aaa" and "abc". */
  | "nbrRepeatChars"
  | "nbrSuccessiveChars"
  /** The number of earlier passwords that can't be used again. */
  | "pwdHistorySize"
  /** The number of days after which a password expires, and how many days before that the user is warned. */
  | "pwdMaxExpiryDays"
  | "pwdMinExpiryDays"
  | "firstPwdExpiryPeriod"
  /** The number of successive logins that may fail. */
  | "pwdFailureCountInterval"
  | "version";

type Switches = "upperAlphaAllowed" | "lowerAlphaAllowed" | "numericAllowed" | "specialCharsAllowed" | "pwdMustChange";

/** The rules for the login passwords of some types of users, and how long the passwords are valid. */
export interface Policy extends Record<Counts, number | null>, Record<Switches, boolean> {
  policyId: string | null;
  pwdPolicyName: string;
  pwdPolicyDesc: string;
  enterpriseRoles?: string[];
  specialCharAllowed?: string[];
  excludedDictWords?: string[];
  personalDetExclude?: string[];
}

interface PolicyCriteria {
  pwdPolicyName: string;
  pwdPolicyDesc: string;
  enterpriseRole: string;
}

export const searchPolicies = (criteria: PolicyCriteria): Promise<readonly Policy[]> =>
  fetchOnlyList({ url: "passwordPolicies", query: { ...criteria } });

export const onePolicy = { url: "passwordPolicy/{id}" } as const;

export const fetchPasswordPolicyDetails = (id: string): Promise<Policy> => fetchOnlyRecord(onePolicy, { id });

export function savePolicy(policy: Policy): Promise<Answer> {
  const body = emptyToNull(policy);
  return policy.policyId
    ? baseService.update({ ...onePolicy, body }, { id: policy.policyId })
    : baseService.add({ url: "passwordPolicy", body });
}

export const deletePasswordPolicy = (id: string): Promise<Answer> => baseService.remove(onePolicy, { id });
