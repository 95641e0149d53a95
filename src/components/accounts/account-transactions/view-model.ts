import { reading } from "@/base-models/calls/reading";
import { formatCurrency, formatDate } from "@/base-models/formatters";
import { decimalsOf } from "@/base-models/money";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account, AccountTransaction } from "@/records/accounts";
import { loanLists } from "@/records/loans";
import { downloadStatement, fetchTransactions, type MediaFormat, newStatementQuery, type StatementQuery } from "./model";

interface Params {
  /** The account that the statement was opened for. */
  id?: Identifier;
  /** The type of account as it's called in addresses, with the query for its list, e.g. `deposit?module=RD`. */
  moduleURL?: string;
  /** The address of the list of accounts. By default, it follows from `moduleURL`. */
  list?: string;
}

/** Returns the text in which a search looks for a transaction. An amount is found with its currency, as it's shown, and by its digits. */
const wordsOf = ({ key, date, description, amount: { amount, currency } }: AccountTransaction) => {
  const figures = `${formatCurrency(amount, currency)} ${amount.toFixed(decimalsOf(currency))}`;
  return plain(`${description} ${key.transactionReferenceNumber} ${formatDate(date)} ${figures}`);
};

/** Removes the commas, so that an amount is found with and without them. */
const plain = (text: string) => text.toLowerCase().replaceAll(",", "");

export const accountTransactions = ({ params }: ComponentParams<Params>) =>
  viewModel({
    id: params.id,
    moduleURL: params.moduleURL ?? "demandDeposit",
    list: params.list ?? (params.moduleURL === "loan" ? loanLists : params.moduleURL),
    account: null as Account | null,
    searchBy: "LNT" as StatementQuery["searchBy"],
    fromDate: "",
    toDate: "",
    transactionType: "A" as StatementQuery["transactionType"],
    words: "",
    entries: reading(fetchTransactions),

    /** True if amounts can be on hold. The balance is then called the available balance. */
    get hasHolds(): boolean {
      return this.moduleURL.startsWith("demandDeposit");
    },
    /** The query for the chosen period. Null until an account and, for a date range, valid dates are chosen. */
    get query(): StatementQuery | null {
      const { account, moduleURL, searchBy, fromDate, toDate } = this;
      if (!account) return null;
      const query = { ...newStatementQuery(moduleURL.split("?")[0]!, account.id.value), transactionType: this.transactionType };
      if (searchBy === "LNT") return query;
      if (searchBy !== "SPD") return { ...query, searchBy, noOfTransactions: "" };
      return fromDate && fromDate <= toDate ? { ...query, searchBy, fromDate, toDate, noOfTransactions: "" } : null;
    },
    read() {
      if (this.query) this.entries.read(this.query);
      else this.entries.clear();
    },
    get texts(): readonly string[] {
      return (this.entries.value ?? []).map(wordsOf);
    },
    /** The transactions that contain all the words in the search. */
    get found(): readonly AccountTransaction[] {
      const { texts } = this;
      const words = plain(this.words).split(/\s+/).filter(Boolean);
      return (this.entries.value ?? []).filter((_, at) => words.every((word) => texts[at]!.includes(word)));
    },
    download(mediaFormat: MediaFormat) {
      return downloadStatement(this.query!, mediaFormat);
    },
  });
