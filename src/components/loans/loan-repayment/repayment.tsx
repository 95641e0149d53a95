import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { PaidAmount } from "@/components/payments/paid-amount";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { FollowUps } from "@/framework/elements/api/confirm-screen/confirmation";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Account, productName } from "@/records/accounts";
import { fetchLoan, type LoanRepayment } from "@/records/loans";
import { nls } from "./texts";

const { loanRepayment: labels } = nls;

/** A loan is paid back in its own currency, and from accounts in it: nobody is told what it costs in another. */
const currencyOf = (loan?: Account | null): string => loan?.currencyCode ?? localCurrency();

/** Where the kinds of loans differ. */
interface Rules {
  /** The list of loans below "accounts/". */
  loans: string;
  /** What is due is read, as the list doesn't tell it. */
  details?: boolean;
  send: (repayment: LoanRepayment) => Promise<Answer>;
  /** Shows more on the confirm screen. */
  template?: string;
  ways: (sent: LoanRepayment) => FollowUps;
}

/** Pays back a part or the whole of a loan from a current or savings account. */
export const repaymentFlow = ({ loans, details, send, template, ways }: Rules) =>
  flow({
    transactionName: nls.header,
    banner: nls.common.reviewHeader,
    messages: nls.confirmationMsg,
    confirmation: { template },
    ways,

    start: (_: { id?: Identifier }) => ({
      loan: null as Account | null,
      source: null as Account | null,
      amount: null as number | null,
      due: reading(fetchLoan),
    }),
    fields(repayment, { id }) {
      const { loan, due } = repayment;
      const currency = currencyOf(loan);
      const loanChanged = (chosen: Account | null) => {
        due.clear();
        if (chosen && details) due.read(chosen.id.value);
      };
      return (
        <>
          <FormSection>
            <AccountInput
              label={labels.loanAccountNumber}
              required
              customURL={loans}
              taskCode={details ? "LN_F_LRP" : undefined}
              preselected={id}
              {...field(repayment, "loan", loanChanged)}
            />
            <AccountInput label={labels.transferFrom} taskCode="LN_F_LRP" currency={currency} required {...field(repayment, "source")} />
            <PaidAmount
              label={labels.amount}
              required
              from={repayment.source}
              currency={currency}
              max={loan?.outstandingAmount?.amount}
              {...field(repayment, "amount")}
            />
          </FormSection>
          {loan && details && (
            <PageSection>
              <Loaded reading={due}>
                {({ outstandingAmount, installmentArrears, ...owed }) => (
                  <Rows
                    rows={[
                      { label: labels.productName, value: productName(owed) },
                      { label: labels.principalBalance, value: outstandingAmount },
                      { label: labels.installmentArrears, value: installmentArrears },
                    ]}
                  />
                )}
              </Loaded>
            </PageSection>
          )}
        </>
      );
    },
    request: ({ loan, source, amount }): LoanRepayment => ({ loanAccountId: loan!.id, casaAcctNo: source!.id, amt: amount! }),
    names: async ({ loanAccountId }, entered) => ({
      currency: currencyOf(entered?.loan ?? (await fetchLoan(loanAccountId.value))),
    }),
    rows: ({ loanAccountId, casaAcctNo, amt }, { currency }) => [
      { label: labels.accounttobeCredited, value: loanAccountId },
      { label: labels.accounttobeDebited, value: casaAcctNo },
      { label: labels.amount, value: { amount: amt, currency } },
    ],
    send,
  });
