import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { CardGrid } from "@/framework/elements/api/display/card";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-closed";
import { nls as table } from "@/resources/nls/table";
import { LoanCard } from "../loan-card";
import { fetchLoans } from "../model";

const closedLoans = ({ dashboard }: ComponentParams) => ({
  loans: reading(async () => (await fetchLoans("CLOSED")).accounts ?? []),
  opened() {
    dashboard.headerName = nls.closedLoans.closed_title;
    this.loans.read();
  },
});

export default screen(closedLoans, ({ loans }) => (
  <Loaded reading={loans}>
    {(closed) =>
      closed.length ? (
        <CardGrid>
          {closed.map((loan) => (
            <LoanCard key={loan.id.value} loan={loan} />
          ))}
        </CardGrid>
      ) : (
        <EmptyState title={table.empty} />
      )
    }
  </Loaded>
));
