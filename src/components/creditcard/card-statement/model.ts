import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type AccountTransaction, datedEntries, type StatementEntry } from "@/records/accounts";

/** A month of a year. `month` counts from 0 to 11. */
export interface Month {
  year: number;
  month: number;
}

const transactions = "accounts/cards/credit/{cardId}/statements/transactions";
const billed = `${transactions}?type=BILLED` as const;
const unbilled = `${transactions}?type=UNBILLED` as const;

const ofMonth = (period?: Month) => period && { statementYear: period.year, statementMonth: period.month };

/** A transaction by card. Some banks return no key, which is only needed to distinguish the rows. */
type Entry = Omit<StatementEntry, "key"> & Partial<Pick<StatementEntry, "key">>;

const linesOf = (entries: readonly Entry[]): readonly AccountTransaction[] =>
  datedEntries(entries.map((entry, at) => ({ ...entry, key: entry.key ?? { transactionReferenceNumber: `${at}` } })));

/** The transactions in a month's statement, or in the latest one if no month is given. */
export const fetchBilledStatements = async (cardId: string, period?: Month): Promise<readonly AccountTransaction[]> =>
  linesOf(await fetchOnlyList({ url: billed, query: ofMonth(period) }, { cardId }));

export const downloadBilledStatement = (cardId: string, period?: Month): Promise<void> =>
  baseService.downloadFile({ url: billed, query: { ...ofMonth(period), media: "application/pdf" } }, { cardId });

export const fetchUnbilledStatements = async (cardId: string): Promise<readonly AccountTransaction[]> =>
  linesOf(await fetchOnlyList({ url: unbilled }, { cardId }));

export const downloadUnbilledStatement = (cardId: string): Promise<void> =>
  baseService.downloadFile({ url: `${unbilled}&media=application/pdf` }, { cardId });

/** How the customer receives a card's statements by email. */
export interface EStatementPreference {
  /** `S` if the customer has subscribed to them. */
  status: "S" | (string & {});
  primaryEmailId: string;
  creditCard: Identifier;
}

export const fetchEStatements = (cardId: string): Promise<EStatementPreference> =>
  baseService.fetch({ url: "accounts/cards/credit/{cardId}/preferences/eStatement" }, { cardId });
