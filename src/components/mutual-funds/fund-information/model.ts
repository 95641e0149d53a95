import { baseService } from "@/framework/base-models/service-base";
import type { FundReturns } from "@/records/mutual-funds";
import type { Amount } from "@/records/values";

export interface Snapshot {
  fundCategoryName: string;
  weekHigh: number;
  weekLow: number;
  returnSinceLaunch: number;
  latestDividend?: number;
  date?: string;
  benchmark: { date: string; priceChange: number }[];
  /** One for each of the benchmark's. */
  fundGraph: { priceChange: number }[];
}

export interface InvestmentDetails {
  lumpsumInvestment: {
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
  systematicInvestment: { minInvestmentAmount: Amount; minNoOfInstallment: number; dateAllowed: string };
  schemeOtherDetailsDTO: { recurringTransferAllowed: boolean; recurringWithdrawlAllowed: boolean };
}

export interface Performance {
  id: string;
  name: string;
  schemePerformanceDTO: FundReturns;
}

/** A paper that the fund holds, with its sector. */
export interface PortfolioLine {
  sectorName: string;
  sectorAllocationValue: number;
  sectorCode: string;
  scripName: string;
  allocation: number;
}

export async function readSnapshot(schemeCode: string): Promise<Snapshot> {
  const { schemeSnapshotDTO }: { schemeSnapshotDTO: Snapshot } = await baseService.fetch(
    { url: "schemes/{schemeCode}/snapshot" },
    { schemeCode },
  );
  return schemeSnapshotDTO;
}

export async function fetchInvestmentDetails(schemeCode: string): Promise<InvestmentDetails> {
  const { schemeInvestmentDetailDTO }: { schemeInvestmentDetailDTO: InvestmentDetails } = await baseService.fetch(
    { url: "schemes/{schemeCode}/schemeInvestmentDetails" },
    { schemeCode },
  );
  return schemeInvestmentDetailDTO;
}

export async function fetchSchemePerformance(schemeCode: string): Promise<readonly Performance[]> {
  const { schemePerformanceDetailsDTO }: { schemePerformanceDetailsDTO: Performance[] } = await baseService.fetch(
    { url: "schemes/{schemeCode}/performance" },
    { schemeCode },
  );
  return schemePerformanceDetailsDTO;
}

export async function fetchSchemePortfolio(schemeCode: string): Promise<readonly PortfolioLine[]> {
  const { schemePortfolioDTO }: { schemePortfolioDTO: PortfolioLine[] } = await baseService.fetch(
    { url: "schemes/{schemeCode}/portfolio" },
    { schemeCode },
  );
  return schemePortfolioDTO;
}
