import { baseService } from "@/base-models/service-base";

/** Only contains the list if the requested user ID is taken. The list suggests others that are available. */
interface AliasAnswer {
  userAliasDTOList?: { userAliasDto: { userAlias: string } }[];
}

export const saveUserAlias = (userAlias: string): Promise<AliasAnswer> =>
  baseService.update({ url: "me/userAlias", version: "cz/v1", body: { userAlias } });
