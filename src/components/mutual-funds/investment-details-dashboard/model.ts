import { baseService } from "@/framework/base-models/service-base";
import type { FundHolding, InvestmentAccount, InvestmentSummary } from "@/records/mutual-funds";

export interface InvestmentDetails extends Omit<InvestmentAccount, "riskProfile"> {
  nominees?: string[];
  /** None before the holder was asked. */
  riskProfile?: { riskProfileCode: string };
}

export async function fetchInvestmentDetails(investmentAccountNumber: string): Promise<InvestmentDetails> {
  const { investmentAccountDTO }: { investmentAccountDTO: InvestmentDetails } = await baseService.fetch(
    { url: "accounts/investmentAccounts/{investmentAccountNumber}" },
    { investmentAccountNumber },
  );
  return investmentAccountDTO;
}

export async function fetchAccountSummary(investmentAccountNumber: string): Promise<InvestmentSummary> {
  const { investmentSummaryDTO }: { investmentSummaryDTO: InvestmentSummary } = await baseService.fetch(
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/summary" },
    { investmentAccountNumber },
  );
  return investmentSummaryDTO;
}

/** One of the account's lists. With `historic` it holds what was redeemed, too. */
export async function fetchSummary(list: string, investmentAccountNumber: string, historic: boolean): Promise<readonly FundHolding[]> {
  const { accountHoldings }: { accountHoldings?: FundHolding[] } = await baseService.fetch(
    { url: `accounts/investmentAccounts/{investmentAccountNumber}/${list}${historic ? "?historic=true" : ""}` },
    { investmentAccountNumber },
  );
  return accountHoldings ?? [];
}

export async function fetchRecommendation(schemeCode: string): Promise<string> {
  const { schemeDTO }: { schemeDTO?: { recommendation?: { recommendCode?: string } } } = await baseService.fetch(
    { url: "schemes/{schemeCode}/recommendation" },
    { schemeCode },
  );
  return schemeDTO?.recommendation?.recommendCode ?? "";
}

export const downloadPortfolio = (investmentAccountNumber: string): Promise<unknown> =>
  baseService.downloadFile(
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/holdings?media=application/pdf" },
    { investmentAccountNumber },
  );
