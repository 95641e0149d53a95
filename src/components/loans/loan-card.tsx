/*
 * Draws one loan as an account card that names its kind and, if known, its interest rate. A click
 * opens the loan's page by its ID.
 */
import { format, rateText } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { AccountCard } from "@/framework/elements/api/accounts/account-card";
import { toScreen } from "@/framework/elements/api/links/offered";
import type { Loan } from "@/records/loans";
import { nls } from "./texts";

const { cardDetails: labels } = nls;

/** The key facts of a loan, on a card that opens its page. */
export function LoanCard({ loan }: { loan: Loan }) {
  const dashboard = useDashboard();
  // Checked before it's put into the label, so that a loan without a rate text gets no label with
  // a gap.
  const rate = rateText(loan.interestRate);
  return (
    <AccountCard
      account={loan}
      balance={labels.balance_heading}
      traits={[loan.module === "ISL" ? labels.islamic : labels.conventional, rate && format(labels.listingPercent, { value: rate })]}
      onClick={toScreen(dashboard, "loan-details", { id: loan.id })}
    />
  );
}
