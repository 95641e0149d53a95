import { baseService } from "@/framework/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

/** The policy for those who haven't signed in. */
export async function fetchPasswordPolicy(): Promise<PasswordPolicy> {
  const answer: { passwordPolicyDTO: PasswordPolicy } = await baseService.fetch({ url: "passwordPolicy" });
  return answer.passwordPolicyDTO;
}
