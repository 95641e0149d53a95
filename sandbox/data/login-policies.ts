import type { PasswordPolicy } from "@/records/password-policies";
import { stored } from "../server/state";
import { enterpriseRoleOf } from "./roles";
import type { User } from "./users";

/** The rules for login passwords of some types of users. */
export interface LoginPolicy extends PasswordPolicy {
  policyId: string;
  pwdPolicyName: string;
  pwdPolicyDesc: string;
  enterpriseRoles: string[];
  pwdMinExpiryDays?: number | null;
  pwdMaxExpiryDays?: number | null;
  pwdMustChange: boolean;
  pwdFailureCountInterval?: number | null;
  firstPwdExpiryPeriod?: number | null;
  version: number;
  /** When staff last changed it. */
  changed?: string;
}

const usual = {
  pwdMinLength: 8,
  pwdMaxLength: 20,
  upperAlphaAllowed: true,
  nbrUpperAlpha: 1,
  lowerAlphaAllowed: true,
  nbrLowerAlpha: 1,
  numericAllowed: true,
  nbrNumeric: 1,
  specialCharsAllowed: true,
  nbrSpecial: 1,
  specialCharAllowed: ["@", "#", "$", "!", "*"],
  nbrSuccessiveChars: 3,
  nbrRepeatChars: 2,
  excludedDictWords: ["Password@1", "Welcome@1"],
  pwdHistorySize: 3,
  personalDetExclude: ["dob", "firstname", "lastname", "userid"],
  pwdMinExpiryDays: 10,
  pwdMaxExpiryDays: 180,
  pwdMustChange: false,
  pwdFailureCountInterval: 3,
  firstPwdExpiryPeriod: 30,
  version: 1,
};

export const loginPolicies = stored((): LoginPolicy[] => [
  {
    ...usual,
    policyId: "1",
    pwdPolicyName: "CUSTOMERS",
    pwdPolicyDesc: "Private customers and companies",
    enterpriseRoles: ["retailuser", "corporateuser"],
  },
  {
    ...usual,
    policyId: "2",
    pwdPolicyName: "STAFF",
    pwdPolicyDesc: "The bank's own",
    enterpriseRoles: ["administrator"],
    pwdMaxExpiryDays: 60,
  },
]);

/** The password policy for a user. Visitors who haven't signed in are treated as private customers. */
export const policyOf = (user?: Pick<User, "segment">): LoginPolicy => {
  const role = enterpriseRoleOf[user?.segment ?? "RETAIL"];
  return loginPolicies.find(({ enterpriseRoles }) => enterpriseRoles.includes(role)) ?? loginPolicies[0]!;
};

/** The rules that a new password has to meet. When passwords expire, and for whom the policy is, isn't returned. */
export function rulesOf(user?: Pick<User, "segment">): PasswordPolicy {
  const { policyId, pwdPolicyName, pwdPolicyDesc, enterpriseRoles, pwdMustChange, version, changed, ...policy } = policyOf(user);
  const { pwdMinExpiryDays, pwdMaxExpiryDays, pwdFailureCountInterval, firstPwdExpiryPeriod, ...rules } = policy;
  return rules;
}
