/*
 * Draws loans as a strip of account cards, keyed by the ID of the loan. A click loads the details
 * page with that same ID.
 */
import { format } from "@/framework/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { AccountCard } from "@/framework/elements/api/account-card";
import { FilmStrip } from "@/framework/elements/api/film-strip";
import { nls } from "@/resources/nls/loan-listing";
import type { Loan } from "./model";

const { cardDetails: labels } = nls;

/** Loans side by side; each leads to its page. */
export function LoanCards({ label, loans }: { label: string; loans: readonly Loan[] }) {
  const dashboard = useDashboard();
  // The rate is compared with undefined instead of being tested for truth, so a loan at 0 still
  // shows 0%, while one without a rate shows none.
  return (
    <FilmStrip label={label}>
      {loans.map((loan) => (
        <AccountCard
          key={loan.id.value}
          account={loan}
          balance={labels.balance_heading}
          traits={[
            loan.module === "ISL" ? labels.islamic : labels.conventional,
            loan.interestRate !== undefined && format(labels.listingPercent, { value: `${loan.interestRate}%` }),
          ]}
          onClick={() => dashboard.loadComponent("loan-details", { id: loan.id })}
        />
      ))}
    </FilmStrip>
  );
}
