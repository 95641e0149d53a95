import { baseService } from "@/base-models/service-base";

/** Filled where the id is taken, with others that are free. */
interface AliasAnswer {
  userAliasDTOList?: { userAliasDto: { userAlias: string } }[];
}

export const saveUserAlias = (userAlias: string): Promise<AliasAnswer> =>
  baseService.update({ url: "me/userAlias", version: "cz/v1", body: { userAlias } });
