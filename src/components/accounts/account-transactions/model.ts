import { baseService } from "@/framework/base-models/service-base";
import type { Transaction } from "@/framework/elements/api/transactions";

export interface StatementQuery {
  /** The account's kind, as addresses name it: "demandDeposit", "deposit" or "loan". */
  type: string;
  accNo: string;
  /** The latest entries, the current period, the previous month or quarter, or the dates given. */
  searchBy: "LNT" | "CPR" | "L1M" | "LQT" | "SPD";
  fromDate: string;
  toDate: string;
  /** All, credits, debits. */
  transactionType: "A" | "C" | "D";
  noOfTransactions: number | "";
}

const url =
  "accounts/{type}/{accNo}/transactions?searchBy={searchBy}&fromDate={fromDate}&toDate={toDate}&transactionType={transactionType}&noOfTransactions={noOfTransactions}";

/** The newest entry comes first. */
export const fetchTransactions = (query: StatementQuery): Promise<{ items?: Transaction[] }> => baseService.fetch({ url }, query);

const medias = { pdf: "application/pdf", csv: "text/csv" };

export type MediaFormat = keyof typeof medias;

export const downloadStatement = (query: StatementQuery, mediaFormat: MediaFormat): Promise<void> =>
  baseService.downloadFile(
    { url: `${url}&media={media}&mediaFormat={mediaFormat}` },
    { ...query, media: medias[mediaFormat], mediaFormat },
  );
