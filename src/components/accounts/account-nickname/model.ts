/*
 * Saves or deletes an account's nickname at one and the same address, where `accountId` fills the
 * placeholder; only saving sends a body.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

export const saveNickname = (accountId: string, nickname: string): Promise<Answer> =>
  baseService.update({ url: "accounts/{accountId}/nickname", body: { nickname } }, { accountId });

export const deleteNickname = (accountId: string): Promise<Answer> =>
  baseService.remove({ url: "accounts/{accountId}/nickname" }, { accountId });
