import { fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { FundReturns } from "@/records/mutual-funds";

export interface Snapshot {
  fundCategoryName: string;
  weekHigh: number;
  weekLow: number;
  returnSinceLaunch: number;
  latestDividend?: number;
  date?: string;
  benchmark: { date: string; priceChange: number }[];
  /** The changes in the fund's price, one for each date of the benchmark. */
  fundGraph?: { priceChange: number }[];
}

/** The conditions for buying a fund at once and in instalments. Some funds offer only one of these. */
export interface InvestmentDetails {
  lumpsumInvestment?: {
    minInitialInvestment: number;
    minSubsequentInvestment: number;
    minWithdrwal: number;
    minBalance: number;
    repurchaseAllowed: boolean;
    resellAllowed: boolean;
    repurchaseStartDate?: string;
    repurchaseEndDate?: string;
    purchasePricingMethod: string;
    purchaseCutOffTime: number;
    redemptionTime: number;
  };
  systematicInvestment?: { minInvestmentAmount: Amount; minNoOfInstallment: number; dateAllowed: string };
  schemeOtherDetailsDTO?: { recurringTransferAllowed: boolean; recurringWithdrawlAllowed: boolean };
}

export interface Performance {
  id: string;
  name: string;
  /** Missing for a new fund. */
  schemePerformanceDTO?: Partial<FundReturns>;
}

/** A security that the fund holds, with its sector. */
export interface PortfolioLine {
  sectorName: string;
  sectorAllocationValue: number;
  sectorCode: string;
  scripName: string;
  allocation: number;
}

export const readSnapshot = (schemeCode: string): Promise<Snapshot> =>
  fetchRecord("schemeSnapshotDTO", { url: "schemes/{schemeCode}/snapshot", lists: ["benchmark"] }, { schemeCode });

export const fetchInvestmentDetails = (schemeCode: string): Promise<InvestmentDetails> =>
  fetchRecord("schemeInvestmentDetailDTO", { url: "schemes/{schemeCode}/schemeInvestmentDetails" }, { schemeCode });

export const fetchSchemePerformance = (schemeCode: string): Promise<readonly Performance[]> =>
  fetchList("schemePerformanceDetailsDTO", { url: "schemes/{schemeCode}/performance" }, { schemeCode });

export const fetchSchemePortfolio = (schemeCode: string): Promise<readonly PortfolioLine[]> =>
  fetchList("schemePortfolioDTO", { url: "schemes/{schemeCode}/portfolio" }, { schemeCode });
