import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchCurrentDate } from "@/records/business-day";
import { loanLists } from "@/records/loans";
import { fetchOwnName } from "@/records/parties";
import { type FinancialYear, financialYears } from "./financial-years";
import { nls } from "./interest-certificates.texts";

/** One family of products: where its accounts stand below "accounts/", and its task. */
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
  /** Of one account. */
  termDepositInterestListResponseDTO?: List;
  /** Of all accounts, a list for each. */
  termDepositInterestResponseDTOs?: { termDepositInterestListResponseDTO?: List }[];
}

const interestsOf = ({ termDepositInterestListResponseDTO: one, termDepositInterestResponseDTOs: all = [] }: Answer): Interest[] =>
  [one, ...all.map((account) => account.termDepositInterestListResponseDTO)].flatMap((list) => list?.accountInterests ?? []);

/** Of one account, or of all. */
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
      /** A deposit that the screen was opened for. */
      id: params.type === "TRD" ? params.id : undefined,
      ofDeposits: path === "deposit",
      deposit: (params.type === "TRD" && params.module === "RD" ? "RD" : "TD") as "TD" | "RD",
      numberOfAccounts: "single" as "single" | "all",
      account: null as Account | null,
      duration: "financialYear" as "financialYear" | "duration",
      /** The bank's business day; until it is known, its date. */
      today: getDate("ISO_DATE"),
      years: "",
      fromDate: "",
      toDate: "",
      interests: reading((): Promise<Interest[]> => fetchInterests(vm.request)),
      /** Whose accounts they are, where none is chosen. */
      party: reading(() => fetchOwnName()),

      async opened() {
        dashboard.headerName = nls.title;
        this.today = await fetchCurrentDate();
      },
      get financialYears(): FinancialYear[] {
        return financialYears(this.today);
      },
      /** The accounts to choose from. */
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
      /** What the bank certifies. Nothing where the interest was paid in several currencies. */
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
      /** What was shown is about another choice. */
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
