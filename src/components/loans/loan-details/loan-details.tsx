import { IconCalendarDue, IconCoins, IconFileText, IconListDetails } from "@tabler/icons-react";
import { type AccountParams, accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Services } from "@/framework/elements/api/links/services";
import type { Screen } from "@/framework/screen";
import { productName } from "@/records/accounts";
import { fetchLoan, type Loan, loanLists } from "@/records/loans";
import { nls as owed } from "../loan-repayment/texts";
import { nls } from "./texts";

interface Rules<Known extends Loan> {
  /** The address of the list of loans below `accounts/`, or of several lists. */
  list: string | readonly string[];
  read: (loan: Loan) => Promise<Known>;
  /** The screen for repaying a loan of this type. It can also depend on the loan. */
  repayment: string | ((loan: Known) => string);
  /** The screen with the statement of a loan of this type. */
  statement: string;
  /** True if the bank has a repayment schedule and a list of disbursements for these loans. */
  inquiries?: boolean;
}

/** The rules for all loans except agricultural ones. */
export const loanRules = {
  list: loanLists,
  read: ({ id }) => fetchLoan(id.value),
  repayment: "loan-repayment",
  statement: "loan-transactions",
  inquiries: true,
} satisfies Rules<Loan>;

const statuses = optionsOf(nls.statuses);

/** Creates the page of a loan, with its services and details. */
export const loanDetailsScreen = <Known extends Loan>({
  list,
  read,
  repayment,
  statement,
  inquiries,
}: Rules<Known>): Screen<AccountParams> =>
  accountInquiry({ heading: nls.header, label: nls.account, customURL: list, read }, ({ account, answer }) => {
    const params = { id: account.id };
    return (
      <Loaded reading={answer}>
        {(loan) => (
          <>
            <PageSection>
              <Services
                label={nls.services}
                services={[
                  loan.status !== "CLOSED" && {
                    name: typeof repayment === "string" ? repayment : repayment(loan),
                    label: nls.repayment,
                    Icon: IconCoins,
                    params,
                  },
                  { name: statement, label: nls.statement, Icon: IconFileText, params },
                  inquiries && { name: "loan-schedule", label: nls.schedule, Icon: IconCalendarDue, params },
                  inquiries && { name: "loan-disbursement", label: nls.disbursement, Icon: IconListDetails, params },
                ]}
              />
            </PageSection>
            <PageSection>
              <Rows
                rows={[
                  { label: nls.borrower, value: loan.partyName },
                  { label: nls.product, value: productName(loan) },
                  { label: nls.status, value: loan.status, options: statuses },
                  { label: nls.sanctionedAmount, value: loan.principalAmount },
                  { label: nls.outstandingAmount, value: loan.outstandingAmount },
                  {
                    label: owed.loanRepayment.installmentArrears,
                    value: loan.installmentArrears?.amount ? loan.installmentArrears : undefined,
                  },
                  { label: nls.interestRate, value: loan.interestRate },
                  { label: nls.openingDate, value: loan.openingDate },
                  { label: nls.maturityDate, value: loan.maturityDate },
                ]}
              />
            </PageSection>
          </>
        )}
      </Loaded>
    );
  });
