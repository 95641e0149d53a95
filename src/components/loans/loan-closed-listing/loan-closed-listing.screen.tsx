/*
 * Shows the closed loans as a grid of cards. The model's reading supplies them, and Loaded passes
 * them on to the grid or shows the general text for empty tables if there are none.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardGrid } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { fetchWholeLoans } from "@/records/loans";
import { nls } from "@/resources/nls/loan-closed";
import { nls as table } from "@/resources/nls/table";
import { LoanCard } from "../loan-card";

/**
 * The status is fixed here, so the page can read the loans without any params.
 */
const closedLoans = () => ({
  loans: reading(() => fetchWholeLoans("CLOSED")),
});

export default screen(
  closedLoans,
  ({ loans }) => (
    <Loaded reading={loans} empty={table.empty}>
      {(closed) => (
        <CardGrid>
          {closed.map((loan) => (
            <LoanCard key={loan.id.value} loan={loan} />
          ))}
        </CardGrid>
      )}
    </Loaded>
  ),
  { heading: nls.closedLoans.closed_title, reads: "loans" },
);
