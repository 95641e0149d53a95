import { fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { FundHolding, InvestmentSummary } from "@/records/mutual-funds";

const samples = "design-dashboard/data/mutual-funds";

/** Of all the customer's accounts. `sample` is the widget's own. */
export async function fetchInvestmentSummary(sample: "investment-allocation" | "portfolio-summary"): Promise<InvestmentSummary> {
  const summary: InvestmentSummary | undefined = await fetchRecord("investmentSummaryDTO", {
    url: "accounts/investmentAccounts/summary",
    mockedUrl: `${samples}/${sample}`,
  });
  return summary ?? {};
}

/** What money has brought in each year since so many months ago, in percent. */
export interface Performance {
  months: number;
  annualizedReturn: number;
}

/** For as many periods as are asked for, the shortest first. */
export const fetchPerformance = (investmentAccountNumber: string, dataCount: number): Promise<readonly Performance[]> =>
  fetchOnlyList(
    {
      url: "accounts/investmentAccounts/{investmentAccountNumber}/performance",
      query: { dataCount },
      mockedUrl: `${samples}/performance-analysis/performance-data`,
    },
    { investmentAccountNumber },
  );

/** The schemes that did worst and best since the day before. */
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
