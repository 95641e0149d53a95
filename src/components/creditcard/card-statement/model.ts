import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type AccountTransaction, datedEntries, type StatementEntry } from "@/records/accounts";

/** A month of a year: 0 to 11. */
export interface Month {
  year: number;
  month: number;
}

const transactions = "accounts/cards/credit/{cardId}/statements/transactions";
const billed = `${transactions}?type=BILLED` as const;
const unbilled = `${transactions}?type=UNBILLED` as const;

const ofMonth = (period?: Month) => period && { statementYear: period.year, statementMonth: period.month };

/** Not every bank numbers what was paid by card. The numbers only tell the lines apart. */
type Entry = Omit<StatementEntry, "key"> & Partial<Pick<StatementEntry, "key">>;

const linesOf = (entries: readonly Entry[]): readonly AccountTransaction[] =>
  datedEntries(entries.map((entry, at) => ({ ...entry, key: entry.key ?? { transactionReferenceNumber: `${at}` } })));

/** The transactions of a month's statement, else of the latest one. */
export const fetchBilledStatements = async (cardId: string, period?: Month): Promise<readonly AccountTransaction[]> =>
  linesOf(await fetchOnlyList({ url: billed, query: ofMonth(period) }, { cardId }));

export const downloadBilledStatement = (cardId: string, period?: Month): Promise<void> =>
  baseService.downloadFile({ url: billed, query: { ...ofMonth(period), media: "application/pdf" } }, { cardId });

export const fetchUnbilledStatements = async (cardId: string): Promise<readonly AccountTransaction[]> =>
  linesOf(await fetchOnlyList({ url: unbilled }, { cardId }));

export const downloadUnbilledStatement = (cardId: string): Promise<void> =>
  baseService.downloadFile({ url: `${unbilled}&media=application/pdf` }, { cardId });

/** How a card's statements reach the customer by e-mail. */
export interface EStatementPreference {
  /** "S" when the card is subscribed. */
  status: "S" | (string & {});
  primaryEmailId: string;
  creditCard: Identifier;
}

export const fetchEStatements = (cardId: string): Promise<EStatementPreference> =>
  baseService.fetch({ url: "accounts/cards/credit/{cardId}/preferences/eStatement" }, { cardId });
