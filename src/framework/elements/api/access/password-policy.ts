import { fetchRecord } from "@/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

/** The policy for those who haven't signed in. */
export const fetchPasswordPolicy = (): Promise<PasswordPolicy> => fetchRecord("passwordPolicyDTO", { url: "passwordPolicy" });
