import { baseService, fetchRecord } from "@/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

/** Filled where the id is taken, with others that are free. */
interface AliasAnswer {
  userAliasDTOList?: { userAliasDto: { userAlias: string } }[];
}

export const saveUserAlias = (userAlias: string): Promise<AliasAnswer> =>
  baseService.update({ url: "me/userAlias", version: "cz/v1", body: { userAlias } });

export const fetchPolicy = (): Promise<PasswordPolicy> => fetchRecord("passwordPolicyDTO", { url: "me/passwordPolicy" });
