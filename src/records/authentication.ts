import { fetchRecord } from "@/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

export type AuthenticationFactor = "OTP" | "TPIN" | "SEC_QUE" | "SOFT_TOKEN" | "HARD_TOKEN" | "HRDT" | "TOKEN" | "OTP_TPIN";

export interface AuthenticationLevel {
  authenticationType: AuthenticationFactor;
  /** For security questions: the number of questions to answer. */
  noOfQuestions?: number;
}

/** The second factors that a segment's users need for their transactions, in the order in which they are asked for. */
export interface AuthenticationMaintenance {
  targetType: "SEGMENT";
  targetValue: string;
  /** A transaction without levels needs no second factor. */
  maintenances: { taskCode: string; levels?: AuthenticationLevel[] }[];
  version?: number;
}

/** Reads the password policy for users with these roles or, without roles, for those who haven't signed in. */
export const fetchPolicyFor = (roles?: string[]): Promise<PasswordPolicy> =>
  fetchRecord("passwordPolicyDTO", { url: "passwordPolicy", query: { roles } });

/** Reads the password policy of the signed-in user. */
export const fetchOwnPasswordPolicy = (roles?: string[]): Promise<PasswordPolicy> =>
  fetchRecord("passwordPolicyDTO", { url: "me/passwordPolicy", query: { roles } });
