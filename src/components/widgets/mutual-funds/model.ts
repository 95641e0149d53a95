import { fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { FundHolding, InvestmentSummary } from "@/records/mutual-funds";

const samples = "design-dashboard/data/mutual-funds";

/** Reads the totals of all the customer's investment accounts. */
export async function fetchInvestmentSummary(sample: "investment-allocation" | "portfolio-summary"): Promise<InvestmentSummary> {
  const summary: InvestmentSummary | undefined = await fetchRecord("investmentSummaryDTO", {
    url: "accounts/investmentAccounts/summary",
    mockedUrl: `${samples}/${sample}`,
  });
  return summary ?? {};
}

/** The annual return of an account over a number of months up to today, in percent. */
export interface Performance {
  months: number;
  annualizedReturn: number;
}

/** Reads an account's returns over several periods, the shortest first. */
export const fetchPerformance = (investmentAccountNumber: string, dataCount: number): Promise<readonly Performance[]> =>
  fetchOnlyList(
    {
      url: "accounts/investmentAccounts/{investmentAccountNumber}/performance",
      query: { dataCount },
      mockedUrl: `${samples}/performance-analysis/performance-data`,
    },
    { investmentAccountNumber },
  );

/** Reads the schemes that did worst and best since the previous day. */
export const fetchTopFunds = (isAscending: boolean): Promise<readonly FundHolding[]> =>
  fetchList("accountHoldings", {
    url: "accounts/investmentAccounts/holdings",
    query: { isAscending, count: 2 },
    mockedUrl: `${samples}/top-bottom-funds`,
  });

interface News {
  itemId: string;
  heading: string;
  url: string;
}

export const fetchNews = (): Promise<readonly News[]> => fetchList("newsdtos", { url: "news", mockedUrl: `${samples}/mutual-funds-news` });
