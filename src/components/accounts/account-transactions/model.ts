import { baseService } from "@/base-models/service-base";
import { type AccountPath, type AccountTransaction, fetchAccountStatement } from "@/records/accounts";

export interface StatementQuery {
  /** The account's kind, as addresses name it. */
  type: AccountPath;
  accNo: string;
  /** The latest entries, the current period, the previous month or quarter, or the dates given. */
  searchBy: "LNT" | "CPR" | "L1M" | "LQT" | "SPD";
  fromDate: string;
  toDate: string;
  /** All, credits, debits. */
  transactionType: "A" | "C" | "D";
  noOfTransactions: number | "";
}

/** How many the latest entries are. */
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
