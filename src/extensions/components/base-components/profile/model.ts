import { baseService } from "@/framework/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

/** Filled where the id is taken, with others that are free. */
export interface AliasAnswer {
  userAliasDTOList?: { userAliasDto: { userAlias: string } }[];
}

export const saveUserAlias = (userAlias: string): Promise<AliasAnswer> =>
  baseService.update({ url: "me/userAlias", version: "cz/v1", data: JSON.stringify({ userAlias }) });

export const fetchPolicy = async (): Promise<PasswordPolicy> => {
  const answer: { passwordPolicyDTO: PasswordPolicy } = await baseService.fetch({ url: "me/passwordPolicy" });
  return answer.passwordPolicyDTO;
};
