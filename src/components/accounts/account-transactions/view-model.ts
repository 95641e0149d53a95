import { reading } from "@/base-models/calls/reading";
import { formatDate } from "@/base-models/formatters";
import { decimalsOf } from "@/base-models/money";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account, AccountTransaction } from "@/records/accounts";
import { loanLists } from "@/records/loans";
import { downloadStatement, fetchTransactions, type MediaFormat, newStatementQuery, type StatementQuery } from "./model";

interface Params {
  /** The account that the statement was opened for. */
  id?: Identifier;
  /** The kind of account, as addresses name it, with what its list is asked for. */
  moduleURL?: string;
  /** The list of accounts to choose from, where it isn't that of the kind. */
  list?: string;
}

/** What an entry can be found by. */
const wordsOf = ({ key, date, description, amount }: AccountTransaction) =>
  plain(`${description} ${key.transactionReferenceNumber} ${formatDate(date)} ${amount.amount.toFixed(decimalsOf(amount.currency))}`);

/** An amount is found with and without the commas between its digits. */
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

    /** Only what is there to use leaves out what is on hold. */
    get hasHolds(): boolean {
      return this.moduleURL.startsWith("demandDeposit");
    },
    /** Asks for the entries of the period; for none while its dates aren't chosen. */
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
    /** The entries that hold every word. */
    get found(): readonly AccountTransaction[] {
      const { texts } = this;
      const words = plain(this.words).split(/\s+/).filter(Boolean);
      return (this.entries.value ?? []).filter((_, at) => words.every((word) => texts[at]!.includes(word)));
    },
    download(mediaFormat: MediaFormat) {
      return downloadStatement(this.query!, mediaFormat);
    },
  });
