/*
 * Shows the active loans as a row of cards, sorted by what is still owed. The sorting is part of
 * the reading, so the cards simply follow the order of the loaded list.
 */
import { Skeleton } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { LoanCard } from "@/components/loans/loan-card";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { fetchWholeLoans, type Loan } from "@/records/loans";
import { nls } from "@/resources/nls/loan-analysis";

/**
 * A loan without an outstanding amount counts as 0, which keeps the comparison from yielding NaN.
 */
const owed = ({ outstandingAmount }: Loan) => outstandingAmount?.amount ?? 0;

/**
 * Sorts a copy and leaves the fetched list untouched. Debts of 200, none and 500 come out as 500,
 * 200 and none.
 */
const activeLoans = () => ({
  loans: reading(async () => (await fetchWholeLoans("ACTIVE")).toSorted((a, b) => owed(b) - owed(a))),
});

/** The active loans, the largest debt first. */
export default screen(
  activeLoans,
  ({ loans }) => (
    <Loaded reading={loans} placeholder={<Skeleton h="9.25rem" />}>
      {(active) =>
        active.length ? (
          <CardCarousel label={nls.analysis.summary}>
            {active.map((loan) => (
              <LoanCard key={loan.id.value} loan={loan} />
            ))}
          </CardCarousel>
        ) : (
          <PageSection>{nls.analysis.noData}</PageSection>
        )
      }
    </Loaded>
  ),
  { reads: "loans" },
);
