import { baseService } from "@/framework/base-models/service-base";
import type { FundHolding, InvestmentAccount, InvestmentSummary } from "@/records/mutual-funds";

const samples = "design-dashboard/data/mutual-funds";

interface Summed {
  investmentSummaryDTO: InvestmentSummary;
}

/** Of all the customer's accounts. `sample` is the widget's own. */
export async function fetchInvestmentSummary(sample: "investment-allocation" | "portfolio-summary"): Promise<InvestmentSummary> {
  const answer: Summed = await baseService.fetchWidget({
    url: "accounts/investmentAccounts/summary",
    mockedUrl: `${samples}/${sample}`,
  });
  return answer.investmentSummaryDTO;
}

export async function fetchAccounts(sample: "investment-details" | "performance-analysis"): Promise<readonly InvestmentAccount[]> {
  const { investmentAccounts }: { investmentAccounts?: InvestmentAccount[] } = await baseService.fetchWidget({
    url: "accounts/investmentAccounts",
    mockedUrl: `${samples}/${sample}/investment-accounts`,
  });
  return investmentAccounts ?? [];
}

export async function fetchAccountSummary(investmentAccountNumber: string): Promise<InvestmentSummary> {
  const answer: Summed = await baseService.fetchWidget(
    {
      url: "accounts/investmentAccounts/{investmentAccountNumber}/summary",
      mockedUrl: `${samples}/investment-details/account-summary`,
    },
    { investmentAccountNumber },
  );
  return answer.investmentSummaryDTO;
}

/** What money has brought in each year since so many months ago, in percent. */
export interface Performance {
  months: number;
  annualizedReturn: number;
}

/** For as many periods as are asked for, the shortest first. */
export async function fetchPerformance(investmentAccountNumber: string, dataCount: number): Promise<readonly Performance[]> {
  const { performancedtos }: { performancedtos?: Performance[] } = await baseService.fetchWidget(
    {
      url: "accounts/investmentAccounts/{investmentAccountNumber}/performance",
      query: { dataCount },
      mockedUrl: `${samples}/performance-analysis/performance-data`,
    },
    { investmentAccountNumber },
  );
  return performancedtos ?? [];
}

/** The schemes that did worst and best since the day before. */
export async function fetchTopFunds(isAscending: boolean): Promise<readonly FundHolding[]> {
  const { accountHoldings }: { accountHoldings?: FundHolding[] } = await baseService.fetchWidget({
    url: "accounts/investmentAccounts/holdings",
    query: { isAscending, count: 2 },
    mockedUrl: `${samples}/top-bottom-funds`,
  });
  return accountHoldings ?? [];
}

export interface News {
  itemId: string;
  heading: string;
  url: string;
}

export async function fetchNews(): Promise<readonly News[]> {
  const { newsdtos }: { newsdtos?: News[] } = await baseService.fetchWidget({ url: "news", mockedUrl: `${samples}/mutual-funds-news` });
  return newsdtos ?? [];
}
