import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export const saveNickname = (accountId: string, nickname: string): Promise<Answer> =>
  baseService.update({ url: "accounts/{accountId}/nickname", data: JSON.stringify({ nickname }) }, { accountId });

export const deleteNickname = (accountId: string): Promise<Answer> =>
  baseService.remove({ url: "accounts/{accountId}/nickname" }, { accountId });
