import { baseService } from "@/base-models/service-base";
import { type AccountPath, type AccountTransaction, fetchAccountStatement } from "@/records/accounts";

export interface StatementQuery {
  /** The type of account, as it's called in addresses. */
  type: AccountPath;
  accNo: string;
  /**
   * `LNT`: the latest transactions, `CPR`: the current period, `L1M`: the previous month, `LQT`: the previous quarter, `SPD`: the given
   * dates.
   */
  searchBy: "LNT" | "CPR" | "L1M" | "LQT" | "SPD";
  fromDate: string;
  toDate: string;
  /** `A`: all, `C`: credits, `D`: debits. */
  transactionType: "A" | "C" | "D";
  noOfTransactions: number | "";
}

/** How many transactions are read if no period is chosen. */
const latest = 10;

export const newStatementQuery = (type: AccountPath, accNo: string): StatementQuery => ({
  type,
  accNo,
  searchBy: "LNT",
  fromDate: "",
  toDate: "",
  transactionType: "A",
  noOfTransactions: latest,
});

const url = "accounts/{type}/{accNo}/transactions";

export const fetchTransactions = ({ type, accNo, ...query }: StatementQuery): Promise<readonly AccountTransaction[]> =>
  fetchAccountStatement(type, accNo, query);

const medias = { pdf: "application/pdf", csv: "text/csv" };

export type MediaFormat = keyof typeof medias;

export const downloadStatement = ({ type, accNo, ...query }: StatementQuery, mediaFormat: MediaFormat): Promise<void> =>
  baseService.downloadFile({ url, query: { ...query, media: medias[mediaFormat], mediaFormat } }, { type, accNo });
