/*
 * Splits the debt on active loans into conventional and Islamic parts of a donut. The loans are
 * turned into holdings, valued in the local currency, and then totalled for each kind by owedOf().
 */
import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { type Holding, holdingOf, holdingsIn, netWorthOf } from "@/records/accounts";
import { fetchLoans } from "@/records/loans";
import { nls as overview } from "../loan-accounts-overview/texts";
import { nls } from "./texts";

const { labels } = nls.accountDetails;

/**
 * The type is added here so that holdingOf() gets each record marked as a loan.
 */
const fetchActive = async () => (await fetchLoans("ACTIVE")).map((loan) => holdingOf({ ...loan, type: "LON" as const }));

const loanPortfolio = () => {
  // Read once and shared, so that the holdings and their totals use the same currency.
  const currency = localCurrency();
  return {
    loans: reading(() => holdingsIn(currency, [fetchActive()])),
    // Doesn't use "this", so the screen can take it out of the model and call it on its own.
    owedOf(loans: Holding[]) {
      // Debts lower the net worth, so the sign is turned: a net worth of -300 means 300 owed.
      return { amount: -netWorthOf(loans, currency).amount, currency };
    },
  };
};

/** The total debt on conventional loans, and on Islamic ones. */
export default screen(
  loanPortfolio,
  ({ loans, owedOf }) => (
    <PageSection heading={labels.loanPortfolio} caption={labels.accountType}>
      <Loaded reading={loans}>
        {(all) => {
          const parts = optionsOf(labels.kinds).flatMap(({ value: kind, label: name }) => {
            // Only the module ISL counts as Islamic. Loans with another module, or none, fall
            // under the conventional kind, so no loan is lost.
            const own = all.filter(({ module }) => (module === "ISL") === (kind === "ISL"));
            // A kind without loans gets no part, rather than one of 0.
            return own.length ? [{ name, value: owedOf(own) }] : [];
          });
          return parts.length ? <Donut label={overview.accountDetails.labels.currentOutstanding} parts={parts} /> : labels.noData;
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "loans" },
);
