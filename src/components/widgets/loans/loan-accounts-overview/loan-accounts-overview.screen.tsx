/*
 * Shows how the outstanding debt is spread over the active loans, with the sum originally borrowed
 * above the chart. Both figures cover the same loans, namely those with a known outstanding
 * amount.
 */
import { reading } from "@/base-models/calls/reading";
import { format, joinTexts } from "@/base-models/formatters";
import { totalsOf, unknownAmount } from "@/base-models/money";
import { accountText } from "@/framework/elements/api/accounts/account";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { valueAsText } from "@/framework/elements/api/display/value";
import { screen } from "@/framework/screen";
import { fetchWholeLoans, type Loan } from "@/records/loans";
import { nls } from "./texts";

const { labels } = nls.accountDetails;

const overview = () => ({
  loans: reading(() => fetchWholeLoans("ACTIVE")),
});

/**
 * Only for loans that have an outstanding amount. The filter below ensures this.
 */
const partOf = (loan: Loan) => ({ name: accountText(loan), value: loan.outstandingAmount! });

/** The outstanding amount of each loan. */
export default screen(
  overview,
  ({ loans }) => (
    <PageSection heading={labels.loansOverview}>
      <Loaded reading={loans}>
        {(all) => {
          // Leaves out loans without an amount. An amount of 0 is still an object, so such a loan
          // stays.
          const owed = all.filter(({ outstandingAmount }) => outstandingAmount);
          if (!owed.length) return labels.noData;
          // Gives one total per currency. A loan without a principal counts as an unknown amount
          // in its currency, not as 0.
          const borrowed = totalsOf(owed.map(({ principalAmount, currencyCode }) => principalAmount ?? unknownAmount(currencyCode)));
          return (
            <>
              <p>{format(labels.totalBorrowing, { amount: joinTexts(borrowed.map((amount) => valueAsText(amount))) })}</p>
              <Donut label={labels.currentOutstanding} parts={owed.map(partOf)} />
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "loans" },
);
