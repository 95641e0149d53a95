/*
 * Requests the password policy for a set of roles, sent as query parameters.
 */
import { baseService } from "@/base-models/service-base";
import type { PolicyAnswer } from "@/records/password-policies";

export const fetchPasswordPolicy = (roles: string[]): Promise<PolicyAnswer> =>
  baseService.fetch({ url: "passwordPolicy", query: { roles } });
