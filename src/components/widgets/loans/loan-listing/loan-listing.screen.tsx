import { LoanCards } from "@/components/loans/loan-cards";
import { fetchLoans, type Loan } from "@/components/loans/model";
import { Loaded } from "@/framework/elements/api/loaded";
import { reading } from "@/framework/elements/api/reading";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-analysis";

const owed = ({ outstandingAmount }: Loan) => outstandingAmount?.amount ?? 0;

const activeLoans = () => ({
  loans: reading(async () => ((await fetchLoans("ACTIVE")).accounts ?? []).toSorted((a, b) => owed(b) - owed(a))),
  opened() {
    this.loans.read();
  },
});

/** The running loans, the largest first. */
export default screen(activeLoans, ({ loans }) => (
  <Loaded reading={loans}>
    {(active) => (active.length ? <LoanCards label={nls.analysis.summary} loans={active} /> : <p>{nls.analysis.noData}</p>)}
  </Loaded>
));
