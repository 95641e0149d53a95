import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchPeriodDate } from "@/records/business-day";
import { loanLists } from "@/records/loans";
import { fetchOwnName } from "@/records/parties";
import { type FinancialYear, financialYears } from "./financial-years";
import { nls } from "./interest-certificates.texts";

/** A type of account: its part of the address below `accounts/`, and its task. */
export interface Family {
  path: "demandDeposit" | "loan" | "deposit";
  taskCode: string;
}

interface Interest {
  accountId: Identifier;
  productName: string;
  date: string;
  interestAmount: Amount;
}

interface List {
  accountInterests?: Interest[];
}

interface Answer {
  /** The interest on one account, if only one was requested. */
  termDepositInterestListResponseDTO?: List;
  /** The interest on all accounts, with a list for each. */
  termDepositInterestResponseDTOs?: { termDepositInterestListResponseDTO?: List }[];
}

const interestsOf = ({ termDepositInterestListResponseDTO: one, termDepositInterestResponseDTOs: all = [] }: Answer): Interest[] =>
  [one, ...all.map((account) => account.termDepositInterestListResponseDTO)].flatMap((list) => list?.accountInterests ?? []);

/** The address for one account, or for all accounts of a type. */
type Address =
  | `accounts/${Family["path"]}/paidInterest`
  | `accounts/${"loan" | "deposit"}/${string}/paidInterest`
  | `accounts/demandDeposit/${string}/interest`;

function addressOf(path: Family["path"], accountId?: string): Address {
  if (accountId === undefined) return `accounts/${path}/paidInterest`;
  const id = encodeURIComponent(accountId);
  return path === "demandDeposit" ? `accounts/${path}/${id}/interest` : `accounts/${path}/${id}/paidInterest`;
}

interface Asked {
  url: Address;
  query: { fromDate: string; toDate: string; module: string | string[] | undefined; taskCode: string };
}

const fetchInterests = async (request: Asked) => interestsOf(await baseService.fetch<Answer>(request));

interface Params {
  id?: Identifier;
  type?: string;
  module?: string;
}

export const interestCertificate =
  ({ path, taskCode }: Family) =>
  ({ dashboard, params }: ComponentParams<Params>) => {
    const vm = viewModel({
      taskCode,
      /** The account that the screen was opened for, if it's a deposit. */
      id: params.type === "TRD" ? params.id : undefined,
      ofDeposits: path === "deposit",
      deposit: (params.type === "TRD" && params.module === "RD" ? "RD" : "TD") as "TD" | "RD",
      numberOfAccounts: "single" as "single" | "all",
      account: null as Account | null,
      duration: "financialYear" as "financialYear" | "duration",
      /** The bank's business day. Until it has been read, this is the bank's current date. */
      today: getDate("ISO_DATE"),
      years: "",
      fromDate: "",
      toDate: "",
      interests: reading((): Promise<Interest[]> => fetchInterests(vm.request)),
      /** The customer's name, which the certificate for all accounts contains. */
      party: reading(() => fetchOwnName()),

      async opened() {
        dashboard.headerName = nls.title;
        this.today = await fetchPeriodDate();
      },
      get financialYears(): FinancialYear[] {
        return financialYears(this.today);
      },
      /** The address of the list of accounts to choose from, or of several lists. */
      get accounts(): string | readonly string[] {
        if (path === "loan") return loanLists;
        if (path !== "deposit") return path;
        return this.deposit === "RD" ? "deposit?module=RD" : "deposit?module=CON&module=ISL";
      },
      get period(): Pick<FinancialYear, "fromDate" | "toDate" | "lastDay"> {
        const { duration, fromDate, toDate, years } = this;
        return duration === "duration" ? { fromDate, toDate, lastDay: toDate } : this.financialYears.find(({ value }) => value === years)!;
      },
      get request(): Asked {
        const { fromDate, toDate } = this.period;
        const one = this.numberOfAccounts === "single" ? this.account! : null;
        const module = path !== "deposit" ? undefined : one ? one.module : this.deposit === "RD" ? "RD" : ["CON", "ISL"];
        return { url: addressOf(path, one?.id.value), query: { fromDate, toDate, module, taskCode } };
      },
      /**
       * Returns the text that certifies the total interest. Undefined if the interest was paid in several currencies, or the holder's name
       * isn't known.
       */
      certified(interests: Interest[]): string | undefined {
        const name = this.numberOfAccounts === "single" ? this.account?.partyName : this.party.value;
        const [{ currency }] = interests.map(({ interestAmount }) => interestAmount) as [Amount];
        if (!name || interests.some(({ interestAmount }) => interestAmount.currency !== currency)) return;
        const total = sumOf(
          interests.map(({ interestAmount }) => interestAmount.amount),
          currency,
        );
        return format(path === "loan" || total < 0 ? nls.negativeTotalMsg : nls.positiveTotalMsg, {
          totalAmount: formatCurrency(Math.abs(total), currency),
          name,
          fromDate: formatDate(this.period.fromDate),
          toDate: formatDate(this.period.lastDay),
        });
      },
      download() {
        const { url, query } = this.request;
        return baseService.downloadFile({ url, query: { ...query, media: "application/pdf" } });
      },
      /** Hides the certificate after another choice, and clears the period. */
      reset() {
        this.interests.clear();
        this.fromDate = "";
        this.toDate = "";
        this.years = "";
      },
      depositTypeChanged() {
        this.reset();
        this.id = undefined;
        this.account = null;
        this.numberOfAccounts = "single";
        this.duration = "financialYear";
      },
      numberOfAccountsHandler() {
        if (this.numberOfAccounts === "all") this.party.read();
        this.reset();
        this.duration = "financialYear";
      },
    });
    return vm;
  };
