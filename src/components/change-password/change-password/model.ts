import { baseService } from "@/framework/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

export interface PasswordChange {
  oldPassword: string;
  changedPassword: string;
}

export interface PolicyAnswer {
  passwordPolicyDTO: PasswordPolicy;
}

export const changePassword = (payload: PasswordChange): Promise<object> =>
  baseService.update({ url: "me/credentials", data: JSON.stringify(payload) });

export const fetchPasswordPolicy = (roles: string[]): Promise<PolicyAnswer> =>
  baseService.fetch({ url: "me/passwordPolicy", query: { roles } });
