/*
 * Answers read requests about investment accounts, their holdings and their totals. An account id
 * in a path is looked up together with the user before anything else is read, and the portfolio
 * functions get the id of the account found, not the text from the path. Holdings are then
 * filtered by the query and cut down to the figures that belong to the address. The limits in
 * `allowed` are published here too, turned into text.
 */
import type { FundHolding } from "@/records/mutual-funds";
import { maintenance } from "../server/lookup";
import { pick, where } from "../server/records";
import { get } from "../server/resource";
import { allowed, investmentAccountOf, investmentAccountsOf, shownAccount } from "./data/investment-accounts";
import { holdingsOf, plansOf, summaryOf } from "./data/portfolio";

/**
 * The portfolio functions take plain strings, so the ids are unwrapped. A single account is passed
 * as a list of one.
 */
const idsOf = (accounts: { accountId: { value: string } }[]) => accounts.map(({ accountId }) => accountId.value);

/** The figures that each list returns in addition to those that all lists have. */
const holdings = {
  holdings: ["dividend"],
  "holdings/performances": [],
  "holdings/dividends": ["dividendsPaid", "dividendsReInvested"],
} as const;
const inAll = ["amountInvested", "marketValue", "realizedGainLoss", "unrealizedGainLoss", "availableUnits", "currentUnits", "irr"] as const;

/**
 * `absReturn` and `cagrXIRR` are taken out of the holding and put back for performances alone, as
 * spreading `false` adds nothing. With `holdings/dividends`, the summary has the seven common
 * figures and two more.
 */
const listed = ({ absReturn, cagrXIRR, investmentSummary, ...holding }: FundHolding, list: keyof typeof holdings) => ({
  ...holding,
  ...(list === "holdings/performances" && { absReturn, cagrXIRR }),
  investmentSummary: pick(investmentSummary, ...inAll, ...holdings[list]),
});

export default [
  maintenance("mutualfunds", {
    WM_MF_NO_OF_INVESTMENT_ACCOUNT_ALLOWED: `${allowed.accounts}`,
    WM_MF_NUMBER_OF_NOMINEE_ALLOWED: `${allowed.nominees}`,
    WM_MF_NUMBER_OF_ORDER_IN_MULTIPLEORDER: `${allowed.orders}`,
    WM_MF_DAYS_FORWARD_FOR_ORDER_LATER: `${allowed.daysAhead}`,
  }),
  get("accounts/investmentAccounts", ({ user }) => ({ investmentAccounts: investmentAccountsOf(user).map(shownAccount) })),
  get("accounts/investmentAccounts/summary", ({ user }) => ({ investmentSummaryDTO: summaryOf(idsOf(investmentAccountsOf(user))) })),
  get("accounts/investmentAccounts/{accountId}", ({ user, accountId }) => {
    // `nominees` is taken out and handed to `shownAccount` again because the answer also carries
    // the list itself. Without a risk profile, `riskProfile` stays empty instead of becoming an
    // object without a code.
    const { riskProfile, nominees, ...account } = investmentAccountOf(user, accountId);
    return {
      investmentAccountDTO: {
        ...shownAccount({ ...account, nominees }),
        nominees,
        riskProfile: riskProfile && { riskProfileCode: riskProfile },
      },
    };
  }),
  get("accounts/investmentAccounts/{accountId}/summary", ({ user, accountId }) => ({
    investmentSummaryDTO: summaryOf(idsOf([investmentAccountOf(user, accountId)])),
  })),
  (Object.keys(holdings) as (keyof typeof holdings)[]).map((address) =>
    get(`accounts/investmentAccounts/{accountId}/${address}`, ({ user, accountId, query }) => ({
      accountHoldings: where(
        holdingsOf(idsOf([investmentAccountOf(user, accountId)]), query.get("historic") === "true"),
        query,
        "fundHouseCode",
        {
          // The code sits inside `scheme`, so it can't be compared by name like `fundHouseCode`.
          schemeCode: ({ scheme }, wanted) => scheme.schemeCode === wanted,
        },
      ).map((holding) => listed(holding, address)),
    })),
  ),
  get("accounts/investmentAccounts/{accountId}/holdings/recurring", ({ user, accountId, query }) => ({
    accountHoldings: plansOf(investmentAccountOf(user, accountId).accountId.value, query.get("historic") === "true"),
  })),
];
