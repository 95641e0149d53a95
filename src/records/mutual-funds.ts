import { fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

export interface InvestmentAccount {
  accountId: Identifier;
  primaryHolderName: string;
  holdingPattern: string;
  /** The name of the holder's risk category. Missing until the holder has answered the questions about it. */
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

/** A scheme's gains in percent, by period. */
export interface FundReturns {
  oneWeek: number;
  oneMonth: number;
  threeMonth: number;
  sixMonth: number;
  oneYear: number;
  threeYear: number;
  fiveYear: number;
}

/** A single scheme. Its fund house isn't included, as the pages that read a scheme already know it. */
export interface InvestmentScheme {
  schemeCode: string;
  schemeName: string;
  /** Out of 5. */
  fundRating: number | string;
  /** The latest price of one unit. */
  nav: Amount;
  latestPriceDiff: Amount;
  latestPriceDiffPercent: number;
  /** True if the scheme suits the customer's risk profile. */
  suitable: boolean;
  /** Orders that arrive later count for the next day. */
  cutOff: string;
  minimumAmount: Amount;
  minimumUnits: number;
  fundCategory: FundCategory;
  /** The possible frequencies of instalment plans. `installmentList` contains the possible numbers of instalments. */
  frequencyList?: { code: string; description: string }[];
  installmentList?: number[];
  recommendation: { recommendCode: string };
  fundManager?: string;
  assets?: Amount;
  assetDate?: string;
  subscriptionOpen?: boolean;
}

/** A scheme, as returned in lists. */
export interface ListedScheme extends Pick<InvestmentScheme, "schemeCode" | "schemeName" | "fundRating" | "nav"> {
  fundHouseCode: string;
  fundCategory: Pick<FundCategory, "fundCategoryCode">;
  startDate: string;
  /** Missing for a new scheme. */
  schemeReturns?: Partial<Omit<FundReturns, "fiveYear"> & { fiveyear: number }>;
}

/** The customer's holding in one scheme under one folio number. */
export interface FundHolding {
  accountHoldingId: string;
  fundHouseCode: string;
  folioNumber: string;
  instructionTypeCode: string;
  scheme: Pick<InvestmentScheme, "schemeCode" | "schemeName" | "nav" | "fundRating"> & {
    fundCategory: { fundCategoryCode: string; subCategories?: { subCategoryCode: string }[] };
  };
  /** The total of all payments into the scheme so far. */
  txnAmount: Amount;
  averagePurchaseNav?: Amount;
  absReturn?: number;
  cagrXIRR?: number;
  investmentSummary: {
    /** The purchase price of the units that are still held. */
    amountInvested: Amount;
    marketValue: Amount;
    realizedGainLoss: Amount;
    unrealizedGainLoss: Amount;
    /** Dividends that became units. */
    dividend: Amount;
    dividendsPaid?: Amount;
    dividendsReInvested: Amount;
    /** Without the units that a pending order will redeem. */
    availableUnits: number;
    currentUnits: number;
    irr: number;
    irrChange: number;
    asOnDate: string;
  };
}

/** A holding that is bought by an instalment plan. */
export interface RecurringFundHolding extends FundHolding {
  installmentAmount: Amount;
  startDate: string;
  endDate: string;
  frequency: string;
  installmentsRemaining: number;
}

/**
 * The investments in one account, or in all accounts of a customer, in the bank's currency. If there are none, the bank may leave out the
 * record or its members.
 */
export interface InvestmentSummary {
  schemeCategories?: {
    fundCategoryDesc: string;
    percentAllocation: number;
    subCategories?: { subCategoryDesc: string; percentAllocation: number }[];
  }[];
  marketValue?: Amount;
  amountInvested?: Amount;
  /** Compared with the previous day. */
  profLossChange?: Amount;
  irrChange?: number;
  irr?: number;
  realizedGainLoss?: Amount;
  /** Paid out and reinvested. */
  dividend?: Amount;
  /** The number of active instalment plans. */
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
 * `WM_MF_NO_OF_INVESTMENT_ACCOUNT_ALLOWED`: how many investment accounts a customer can have. Without it, no account can be opened.
 * `WM_MF_NUMBER_OF_NOMINEE_ALLOWED`: how many nominees an account can have. `WM_MF_NUMBER_OF_ORDER_IN_MULTIPLEORDER`: how many orders can be
 * placed at once. `WM_MF_DAYS_FORWARD_FOR_ORDER_LATER`: how many days ahead an order can be dated.
 */
type FundSetting = (typeof settings)[keyof typeof settings] | (string & {});

/** The bank's limits for mutual funds. Undefined if the bank doesn't return a number. */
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

/** Reads the holdings of an investment account. With `historic`, includes those that were sold. */
export const fetchFundHoldings = (
  investmentAccountNumber: string,
  query?: { historic?: true; fundHouseCode?: string; schemeCode?: string },
): Promise<readonly FundHolding[]> =>
  fetchList(
    "accountHoldings",
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/holdings", query },
    { investmentAccountNumber },
  );

/**
 * Returns accounts as options for a select field. They are labelled only with their numbers, which the field would cut off after a long
 * name.
 */
export const investmentAccountOptions = (accounts: readonly InvestmentAccount[]): { value: string; label: string }[] =>
  accounts.map(({ accountId }) => ({ value: accountId.value!, label: accountId.displayValue! }));

/** Returns the text that stands for an account in reviews. */
export const investmentAccountLabel = ({ primaryHolderName, accountId, holdingPattern }: InvestmentAccount): string =>
  `${primaryHolderName}-${accountId.displayValue}-${holdingPattern}`;

/** A category for how much risk an investor takes. Its name is also its code. */
export interface RiskCategory {
  riskProfileCategory: string;
  /** The lower, the less risk. */
  priority: number;
  riskProfileAllocations: { subCategory: string; allocationPercentage: number }[];
}

export const fetchRiskCategories = (): Promise<readonly RiskCategory[]> =>
  fetchList("riskProfileCategories", { url: "riskProfileCategories", lists: ["riskProfileAllocations"] });
