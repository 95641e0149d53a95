/*
 * Closes a loan on a deposit by paying it off from an account. Opening the flow reads the loan
 * product, which narrows the list of loans; choosing a loan reads its closing terms, and their
 * currency narrows the list of paying accounts. The request keeps just the two account IDs, so the
 * review fetches everything it shows from these. Sending then either returns the bank's answer or
 * shows why the bank refused.
 */
import { reading } from "@/base-models/calls/reading";
import { rateText } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { fetchIdentifier } from "@/framework/elements/api/accounts/account-list";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { fetchDepositLoanProduct } from "../deposit-loan-product";
import { isRefused, type LoanAnswer } from "../open-deposit-loan/model";
import { nls } from "./texts";

const version = "cz/v1";

const texts = nls.openDepositLoan;

interface ClosingTerms {
  tdAccountNo: Identifier;
  tdDepositNo: string;
  rateOfInterest: number;
  outStandingLoanAmt: Amount;
}

/**
 * Called twice in a closure: when the loan is chosen, and again for the review.
 */
const fetchLoanClosure = (accountId: string): Promise<ClosingTerms> =>
  baseService.fetch({ url: "loandeposit/closeaccount/{accountId}", version }, { accountId });

interface Closing {
  ldAccount: string;
  casaAccount: string;
}

/**
 * The key for duplicates holds the loan alone, so two requests for the same loan share it even if
 * they name different paying accounts.
 */
const closeLoanDeposit = (closing: Closing): Promise<Answer<LoanAnswer>> =>
  baseService.add({ url: "loandeposit/closeaccount", version, dedupeKey: [closing.ldAccount], body: closing });

/**
 * Shared by the form and the review, so that both show the same terms in the same order.
 */
const termRows = ({ tdAccountNo, tdDepositNo, rateOfInterest, outStandingLoanAmt }: ClosingTerms) => [
  { label: texts.tdAccountNo, value: tdAccountNo },
  { label: texts.tdnumber, value: tdDepositNo },
  { label: texts.ldInterestRate, value: rateText(rateOfInterest) },
  { label: texts.closeOutAmount, value: outStandingLoanAmt },
];

/** Repays a loan on a deposit, which releases the deposit. */
export default flow({
  transactionName: texts.cardHeading,
  banner: texts.reviewHeader,
  // `terms` stays unread until a loan is chosen, as it needs the loan's ID, whereas `product`
  // needs no input and is read on opening.
  initialValues: (_: { id?: Identifier }) => ({
    /** The product ID of loans on deposits. */
    product: reading(fetchDepositLoanProduct),
    loan: null as Account | null,
    terms: reading(fetchLoanClosure),
    source: null as Account | null,
  }),
  opened: ({ product }) => product.read(),
  // The callback of the loan field keeps `terms` in step with `loan`: a choice reads the terms,
  // and removing it clears them. If the bank names no product, `product` is empty and the filter
  // lets each loan through. With a product "LD1", only accounts with that product ID remain, and
  // one without a `productDTO` is dropped.
  fields: (entered, { id }) => (
    <>
      <FormSection>
        <Loaded needed reading={entered.product}>
          {(product) => (
            <AccountInput
              label={texts.tdAccountNumber}
              required
              customURL="loan"
              taskCode="TD_F_CLDD"
              parser={({ accounts = [] }: { accounts?: Account[] }) =>
                accounts.filter(({ productDTO }) => !product || productDTO?.productId === product)
              }
              empty={texts.none}
              preselected={id}
              {...field(entered, "loan", (loan) => (loan ? entered.terms.read(loan.id.value) : entered.terms.clear()))}
            />
          )}
        </Loaded>
      </FormSection>
      {entered.loan && (
        <Loaded needed reading={entered.terms}>
          {(terms) => (
            <>
              <PageSection>
                <Rows rows={termRows(terms)} />
              </PageSection>
              <FormSection>
                <AccountInput
                  label={texts.creditAccountNumber}
                  query={{ accountCurrency: terms.outStandingLoanAmt.currency }}
                  required
                  {...field(entered, "source")}
                />
              </FormSection>
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  // The assertions hold because both fields are required, so neither can be null once the form is
  // valid.
  request: ({ loan, source }): Closing => ({ ldAccount: loan!.id.value, casaAccount: source!.id.value }),
  /** Reads the terms again, as the outstanding amount changes every day. */
  async reviewData({ ldAccount, casaAccount }) {
    // The three calls don't depend on each other and run at the same time. If one of them fails,
    // there is no review data at all.
    const [loan, source, terms] = await Promise.all([
      fetchIdentifier(ldAccount),
      fetchIdentifier(casaAccount),
      fetchLoanClosure(ldAccount),
    ]);
    return { loan, source, terms };
  },
  // Shows the identifiers that were fetched, not the bare IDs in the request.
  rows: (_, { loan, source, terms }) => [
    { label: texts.tdAccountNumber, value: loan },
    ...termRows(terms),
    { label: texts.creditAccountNumber, value: source },
  ],
  // The result is undefined after a refusal, so the caller gets an answer only if the bank
  // accepted the closure.
  async send(closing): Promise<Answer<LoanAnswer> | undefined> {
    const answer = await closeLoanDeposit(closing);
    // A refusal comes as a normal answer, not as a failed call, so it has to be recognised here.
    if (!isRefused(answer)) return answer;
    showMessages(null, [answer.status?.message?.detail ?? texts.refused]);
  },
});
