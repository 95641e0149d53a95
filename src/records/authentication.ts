import { fetchRecord } from "@/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

export type AuthenticationFactor = "OTP" | "TPIN" | "SEC_QUE" | "SOFT_TOKEN" | "HARD_TOKEN" | "HRDT" | "TOKEN" | "OTP_TPIN";

export interface AuthenticationLevel {
  authenticationType: AuthenticationFactor;
  /** Of security questions: how many are asked. */
  noOfQuestions?: number;
}

/** Which second factors the transactions of a segment's users ask for, one after the other. */
export interface AuthenticationMaintenance {
  targetType: "SEGMENT";
  targetValue: string;
  /** One without levels asks for nothing. */
  maintenances: { taskCode: string; levels?: AuthenticationLevel[] }[];
  version?: number;
}

/** The policy for users with these roles or, without any, for those who haven't signed in. */
export const fetchPolicyFor = (roles?: string[]): Promise<PasswordPolicy> =>
  fetchRecord("passwordPolicyDTO", { url: "passwordPolicy", query: { roles } });

/** The signed-in user's own. */
export const fetchOwnPasswordPolicy = (roles?: string[]): Promise<PasswordPolicy> =>
  fetchRecord("passwordPolicyDTO", { url: "me/passwordPolicy", query: { roles } });
