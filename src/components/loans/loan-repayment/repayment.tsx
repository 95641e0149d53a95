import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { FollowUps } from "@/framework/elements/api/confirm-screen/confirmation";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Account, productName } from "@/records/accounts";
import { fetchLoan, type Loan, type LoanRepayment } from "@/records/loans";
import { nls } from "./texts";

const { loanRepayment: labels } = nls;

/** A loan is repaid in its own currency, from an account in the same currency, as the app doesn't show the cost in another one. */
const currencyOf = (loan?: Account | null): string => loan?.currencyCode ?? localCurrency();

const owedRows = (loan: Loan): Row[] => [
  { label: labels.productName, value: productName(loan) },
  { label: labels.principalBalance, value: loan.outstandingAmount },
  { label: labels.installmentArrears, value: loan.installmentArrears },
];

const paidRows = ({ loanAccountId, casaAcctNo, amt }: LoanRepayment, { currency }: { currency: string }): Row[] => [
  { label: labels.accounttobeCredited, value: loanAccountId },
  { label: labels.accounttobeDebited, value: casaAcctNo },
  { label: labels.amount, value: { amount: amt, currency }, main: true },
];

/** The differences between the types of loans. */
interface Rules {
  /** The address of the list of loans, below `accounts/`. */
  loans: string;
  /** True if the amounts due are read separately, as the list doesn't contain them. */
  details?: boolean;
  send: (repayment: LoanRepayment) => Promise<Answer>;
  /** A template with further content for the confirmation. */
  template?: string;
  followUps: (sent: LoanRepayment) => FollowUps;
}

/** Creates the flow that repays a loan, in full or in part, from a current or savings account. */
export const repaymentFlow = ({ loans, details, send, template, followUps }: Rules) =>
  flow({
    transactionName: nls.header,
    banner: nls.common.reviewHeader,
    messages: nls.confirmationMsg,
    confirmation: { template },
    followUps,

    initialValues: (_: { id?: Identifier }) => ({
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
            <PaymentAmountInput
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
              <Loaded reading={due}>{(owed) => <Rows rows={owedRows(owed)} />}</Loaded>
            </PageSection>
          )}
        </>
      );
    },
    request: ({ loan, source, amount }): LoanRepayment => ({ loanAccountId: loan!.id, casaAcctNo: source!.id, amt: amount! }),
    async reviewData({ loanAccountId }, entered) {
      const read = () => fetchLoan(loanAccountId.value);
      // The maker's form already has the currency, but an approver's review needs the loan for it.
      const loan = await (entered ? unlessLate(read) : read());
      return { loan, currency: currencyOf(entered?.loan ?? loan) };
    },
    rows: (sent, known) => [...paidRows(sent, known), ...(known.loan ? owedRows(known.loan) : [])],
    confirmRows: (sent, known) => paidRows(sent, known), // without the amounts due, which are lower by then
    send,
  });
