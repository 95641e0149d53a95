/*
 * Shows an application's main facts next to its progress and status. `ApplicationSummary` puts the
 * rows that the products have in common first and adds those that `rowsOf` returns for the
 * product's class. At full progress, `isOpened` decides whether the customer reads that the
 * account is open or just that the application is approved. As an observer, the component follows
 * changes in the tracked application.
 */
import { Progress } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { statusText } from "@/resources/nls/submission-status";
import { nls as list } from "../application-list/texts";
import type { Tracked } from "../tracked";
import styles from "./application-summary.module.css";
import { nls } from "./texts";

/** Returns the most important details, by the product's class. */
const rowsOf = ({ summary, details }: Tracked): { [Class in Tracked["productClass"]]: readonly Row[] } => {
  // An application has the summary of its own kind of product, so the others may be missing and
  // are read with `?.` below.
  const { demandDepositSummaryResponse: account, termDepositSummaryResponse: deposit, loanSummaryResponse: loan } = summary;
  // Rows are built for each class, though the caller takes one entry. The return type makes the
  // compiler demand an entry here for a new class. The tenure is formatted only if `tenureText`
  // finds something to show, which is why the loan can be taken as present there.
  return {
    CASA: [{ label: nls.accountId, value: account?.accountId }],
    TERM_DEPOSITS: [{ label: nls.accountCreated, value: deposit?.accountId }],
    LOANS: [
      { label: nls.loanAmount, value: loan?.approvedAmount ?? loan?.requestedAmount },
      { label: nls.requestedTenure, value: tenureText(loan?.requestedTenure) && format(nls.tenure, loan!.requestedTenure!) },
      { label: nls.accountId, value: loan?.id },
    ],
    CREDIT_CARD: [
      { label: nls.creditLimit, value: details.productAmount },
      { label: nls.accountId, value: summary.creditCardSummaryResponse?.id },
    ],
  };
};

/** True if an account or card was opened for the application. */
const isOpened = ({ summary }: Tracked): boolean => {
  const { demandDepositSummaryResponse: account, termDepositSummaryResponse: deposit, loanSummaryResponse: loan } = summary;
  // Takes the first number found among the four kinds of product, and turns it into true or false.
  return !!(account?.accountId ?? deposit?.accountId ?? loan?.id ?? summary.creditCardSummaryResponse?.id);
};

/** An application's key facts, and how far it has come. */
export const ApplicationSummary = observer(({ tracked }: { tracked: Tracked }) => {
  // Progress may be undefined, which hides the bar, while 0 still shows an empty one. At 40 there
  // is a bar without a sentence above it, at 100 both.
  const { details, progress, productClass } = tracked;
  return (
    <PageSection heading={details.productType}>
      {progress === 100 && <p>{isOpened(tracked) ? nls.opened : list.applicationApproved}</p>}
      <div className={styles.columns}>
        {productClass === "TERM_DEPOSITS" && details.productAmount && (
          <strong className={styles.amount}>{valueAsText(details.productAmount)}</strong>
        )}
        <Rows
          rows={[
            { label: nls.applicationId, value: details.applicationId.displayValue },
            { label: nls.applicantName, value: details.remarks },
            { label: nls.submittedOn, value: details.submissionDate },
            ...rowsOf(tracked)[productClass],
          ]}
        />
        <div className={styles.state}>
          {progress !== undefined && (
            <div className={styles.progress}>
              <Progress.Root size="lg">
                <Progress.Section value={progress} aria-label={nls.status} />
              </Progress.Root>
              <span>{format(list.progress, { progress })}</span>
            </div>
          )}
          <Rows rows={[{ label: nls.status, value: statusText(tracked.status) }]} />
        </div>
      </div>
    </PageSection>
  );
});
