import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

const version = "cz/v1";

export const languageOf = { url: "smsLanguage/{accountId}", version } as const;

/** Returns the language of the bank's messages about an account. Null if the response is empty, i.e. the bank has none for it. */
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

/** Makes the bank send a sample message in the account's language. */
export const sendSample = (accountId: string): Promise<Answer> =>
  baseService.add({ url: "smsLanguage/{accountId}/sample", repeatable: true, version }, { accountId });
