import { observable, reaction } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import { knowApart } from "../display/namesakes";
import type { Account } from "./account";

/** Makes the accounts to choose from of a list's answer, where they aren't its `accounts` as they are. */
// biome-ignore lint/suspicious/noExplicitAny: each list has its own form, which only its parser knows
export type AccountParser<Item> = (answer: any) => readonly Item[] | { accounts: readonly Item[] };

const changes = observable.box(0);

/** An account is called otherwise from now on: the choices that are on the screen read their lists anew. */
export const accountsChanged = (): void => changes.set(changes.get() + 1);
export const onAccountsChanged = (react: () => void): (() => void) => reaction(() => changes.get(), react);

/** Reads the accounts that may be used for a transaction. `customURL` is their list below "accounts/". */
export async function fetchAccounts<Item extends Account>(
  customURL: string,
  taskCode?: string,
  parser?: AccountParser<Item>,
): Promise<readonly Item[]> {
  const answer = await fetchList<Item>(customURL, taskCode);
  const parsed = parser?.(answer) ?? answer.accounts ?? [];
  const accounts = "accounts" in parsed ? parsed.accounts : parsed;
  for (const { id, accountNickname, productDTO, partyName } of accounts)
    knowApart(id, accountNickname || productDTO?.description || partyName);
  return accounts;
}

const fetchList = <Item>(path: string, taskCode?: string): Promise<{ accounts?: Item[] }> =>
  baseService.fetchWidget({
    url: addressOf(path, taskCode),
    version: "cz/v1",
    mockedUrl: "design-dashboard/data/accounts/demand-deposit",
  });

function addressOf(path: string, taskCode?: string): string {
  if (path === "agriloan/getloans") return path;
  const task = taskCode ? `${path.includes("?") ? "&" : "?"}taskCode=${taskCode}` : "";
  return `accounts/${path}${task}`;
}
