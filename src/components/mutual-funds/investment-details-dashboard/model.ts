import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { FundHolding, InvestmentAccount } from "@/records/mutual-funds";

export interface InvestmentDetails extends Omit<InvestmentAccount, "riskProfile"> {
  nominees?: string[];
  /** Missing until the holder has answered the questions about it. */
  riskProfile?: { riskProfileCode: string };
}

export const fetchInvestmentDetails = (investmentAccountNumber: string): Promise<InvestmentDetails> =>
  fetchRecord("investmentAccountDTO", { url: "accounts/investmentAccounts/{investmentAccountNumber}" }, { investmentAccountNumber });

/** The lists of an account's holdings. */
export type SummaryList = `holdings${"" | "/performances" | "/dividends" | "/recurring"}`;

/** Reads one of the lists of an account's holdings, with or without those that were redeemed. */
export const fetchSummary = (list: SummaryList, investmentAccountNumber: string, historic: boolean): Promise<readonly FundHolding[]> =>
  fetchList(
    "accountHoldings",
    { url: `accounts/investmentAccounts/{investmentAccountNumber}/${list}`, query: { historic: historic || undefined } },
    { investmentAccountNumber },
  );

export async function fetchRecommendation(schemeCode: string): Promise<string> {
  const scheme: { recommendation?: { recommendCode?: string } } | undefined = await fetchRecord(
    "schemeDTO",
    { url: "schemes/{schemeCode}/recommendation" },
    { schemeCode },
  );
  return scheme?.recommendation?.recommendCode ?? "";
}

export const downloadPortfolio = (investmentAccountNumber: string): Promise<unknown> =>
  baseService.downloadFile(
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/holdings?media=application/pdf" },
    { investmentAccountNumber },
  );
