import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

const version = "cz/v1";

export const languageOf = { url: "smsLanguage/{accountId}", version } as const;

/** The language of an account's messages; null where the bank has none for it. */
export async function fetchLanguage(accountId: string): Promise<string | null> {
  const language: string | undefined = await fetchRecord("language", { ...languageOf, optional: true }, { accountId });
  return language ?? null;
}

export interface LanguageChange {
  accountId: Identifier;
  language: string;
}

export const changeLanguage = ({ accountId, language }: LanguageChange): Promise<Answer> =>
  baseService.update({ ...languageOf, body: { language } }, { accountId: accountId.value });

/** Has the bank send a message in the account's language, to try it. */
export const sendSample = (accountId: string): Promise<Answer> =>
  baseService.add({ url: "smsLanguage/{accountId}/sample", repeatable: true, version }, { accountId });
