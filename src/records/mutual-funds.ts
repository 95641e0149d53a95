import { fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

export interface InvestmentAccount {
  accountId: Identifier;
  primaryHolderName: string;
  holdingPattern: string;
  /** The name of its category; none before the holder was asked. */
  riskProfile?: string;
}

export interface FundHouse {
  fundHouseCode: string;
  fundHouseName: string;
}

export interface FundCategory {
  fundCategoryCode: string;
  fundCategoryDesc: string;
  subCategories?: { subCategoryCode: string; subCategoryDesc: string }[];
}

/** What a scheme has gained in percent. */
export interface FundReturns {
  oneWeek: number;
  oneMonth: number;
  threeMonth: number;
  sixMonth: number;
  oneYear: number;
  threeYear: number;
  fiveYear: number;
}

/** A scheme by itself. Of which fund house it is, whoever asks for it knows. */
export interface InvestmentScheme {
  schemeCode: string;
  schemeName: string;
  /** Out of 5. */
  fundRating: number | string;
  /** The latest price of one unit. */
  nav: Amount;
  latestPriceDiff: Amount;
  latestPriceDiffPercent: number;
  /** For the customer's risk profile. */
  suitable: boolean;
  /** Orders that arrive later count for the next day. */
  cutOff: string;
  minimumAmount: Amount;
  minimumUnits: number;
  fundCategory: FundCategory;
  /** What plans of instalments may be made. */
  frequencyList?: { code: string; description: string }[];
  installmentList?: number[];
  recommendation: { recommendCode: string };
  fundManager?: string;
  assets?: Amount;
  assetDate?: string;
  subscriptionOpen?: boolean;
}

/** A scheme among others. */
export interface ListedScheme extends Pick<InvestmentScheme, "schemeCode" | "schemeName" | "fundRating" | "nav"> {
  fundHouseCode: string;
  fundCategory: Pick<FundCategory, "fundCategoryCode">;
  startDate: string;
  /** A new one has none yet. */
  schemeReturns?: Partial<Omit<FundReturns, "fiveYear"> & { fiveyear: number }>;
}

/** What is held of one scheme under one folio. */
export interface FundHolding {
  accountHoldingId: string;
  fundHouseCode: string;
  folioNumber: string;
  instructionTypeCode: string;
  scheme: Pick<InvestmentScheme, "schemeCode" | "schemeName" | "nav" | "fundRating"> & {
    fundCategory: { fundCategoryCode: string; subCategories?: { subCategoryCode: string }[] };
  };
  /** All that was ever paid in. */
  txnAmount: Amount;
  averagePurchaseNav?: Amount;
  absReturn?: number;
  cagrXIRR?: number;
  investmentSummary: {
    /** What the units that are still there have cost. */
    amountInvested: Amount;
    marketValue: Amount;
    realizedGainLoss: Amount;
    unrealizedGainLoss: Amount;
    /** Dividends that became units. */
    dividend: Amount;
    dividendsPaid?: Amount;
    dividendsReInvested: Amount;
    /** Without those that an order is about to redeem. */
    availableUnits: number;
    currentUnits: number;
    irr: number;
    irrChange: number;
    asOnDate: string;
  };
}

/** What a plan of instalments buys. */
export interface RecurringFundHolding extends FundHolding {
  installmentAmount: Amount;
  startDate: string;
  endDate: string;
  frequency: string;
  installmentsRemaining: number;
}

/** What one account holds, or all of a customer's, in the bank's currency. Where that is nothing, the bank may say nothing. */
export interface InvestmentSummary {
  schemeCategories?: {
    fundCategoryDesc: string;
    percentAllocation: number;
    subCategories?: { subCategoryDesc: string; percentAllocation: number }[];
  }[];
  marketValue?: Amount;
  amountInvested?: Amount;
  /** Against the day before. */
  profLossChange?: Amount;
  irrChange?: number;
  irr?: number;
  realizedGainLoss?: Amount;
  /** Paid out and reinvested. */
  dividend?: Amount;
  /** How many plans of instalments run. */
  noOfSips?: number;
  asOnDate?: string;
}

const samples = "design-dashboard/data/mutual-funds";

export const fetchInvestmentAccounts = (): Promise<readonly InvestmentAccount[]> =>
  fetchList("investmentAccounts", {
    url: "accounts/investmentAccounts",
    mockedUrl: `${samples}/investment-details/investment-accounts`,
  });

export async function fetchAccountSummary(investmentAccountNumber: string): Promise<InvestmentSummary> {
  const summary: InvestmentSummary | undefined = await fetchRecord(
    "investmentSummaryDTO",
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/summary", mockedUrl: `${samples}/investment-details/account-summary` },
    { investmentAccountNumber },
  );
  return summary ?? {};
}

const settings = {
  accounts: "WM_MF_NO_OF_INVESTMENT_ACCOUNT_ALLOWED",
  nominees: "WM_MF_NUMBER_OF_NOMINEE_ALLOWED",
  orders: "WM_MF_NUMBER_OF_ORDER_IN_MULTIPLEORDER",
  daysAhead: "WM_MF_DAYS_FORWARD_FOR_ORDER_LATER",
} as const;

/**
 * How many investment accounts a customer may have, nominees an account and orders one go, and how many days ahead an order may be dated. Without the
 * first nobody can open an account.
 */
type FundSetting = (typeof settings)[keyof typeof settings] | (string & {});

/** How much of each the bank allows; nothing where it doesn't say so in a number. */
type FundSettings = { [Name in keyof typeof settings]?: number };

export async function fetchFundSettings(): Promise<FundSettings> {
  const configurationDetails: { propertyId: FundSetting; propertyValue: string }[] = await fetchList("configurationDetails", {
    url: "maintenances/mutualfunds",
  });
  return Object.fromEntries(
    Object.entries(settings).flatMap(([name, id]) => {
      const value = Number.parseInt(configurationDetails.find(({ propertyId }) => propertyId === id)?.propertyValue ?? "", 10);
      return Number.isNaN(value) ? [] : [[name, value]];
    }),
  );
}

export const fetchFundHouses = (): Promise<readonly FundHouse[]> => fetchList("fundhousedtos", { url: "fundHouses" });

export const fetchFundHouseOptions = async (): Promise<{ value: string; label: string }[]> =>
  (await fetchFundHouses()).map((house) => ({ value: house.fundHouseCode, label: house.fundHouseName }));

export async function fetchFundScheme(schemeCode: string): Promise<InvestmentScheme> {
  const scheme: Omit<InvestmentScheme, "schemeCode"> = await fetchRecord("schemeDTO", { url: "schemes/{schemeCode}" }, { schemeCode });
  return { ...scheme, schemeCode };
}

export const fetchFundCategories = (): Promise<readonly FundCategory[]> => fetchOnlyList({ url: "schemeCategories" });

/** With `historic` also what was sold. */
export const fetchFundHoldings = (
  investmentAccountNumber: string,
  query?: { historic?: true; fundHouseCode?: string; schemeCode?: string },
): Promise<readonly FundHolding[]> =>
  fetchList(
    "accountHoldings",
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/holdings", query },
    { investmentAccountNumber },
  );

/** Accounts to choose from, by their numbers: behind a long name, a field would cut them off. */
export const investmentAccountOptions = (accounts: readonly InvestmentAccount[]): { value: string; label: string }[] =>
  accounts.map(({ accountId }) => ({ value: accountId.value!, label: accountId.displayValue! }));

/** An account as it stands in reviews. */
export const investmentAccountLabel = ({ primaryHolderName, accountId, holdingPattern }: InvestmentAccount): string =>
  `${primaryHolderName}-${accountId.displayValue}-${holdingPattern}`;

/** How much risk an investor takes. The name is the code, too. */
export interface RiskCategory {
  riskProfileCategory: string;
  /** The lower, the less risk. */
  priority: number;
  riskProfileAllocations: { subCategory: string; allocationPercentage: number }[];
}

export const fetchRiskCategories = (): Promise<readonly RiskCategory[]> =>
  fetchList("riskProfileCategories", { url: "riskProfileCategories", lists: ["riskProfileAllocations"] });
