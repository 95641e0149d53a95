/*
 * Takes the user from the choice of a deposit through its terms and a review to the creation of
 * the loan. Choosing a deposit reads `terms`, which decide whether the rest of the form appears
 * and supply the currency, the limit and several values of the request. `request` builds the
 * `LoanRequest` and has the bank check it, `reviewData` collects what is shown beside it, and
 * `send` creates the loan. The review and the confirmation share their rows through `loanRows`.
 */
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { rateText } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Answer, FailedCall } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { fetchIdentifier } from "@/framework/elements/api/accounts/account-list";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import type { Deposit } from "@/records/deposits";
import { checkLoan, createLoanDeposit, fetchTdDetails, isRefused, type LoanAnswer, type LoanRequest, type LoanTerms } from "./model";
import { lendable, loanRate, withMonthName } from "./terms";
import { nls } from "./texts";

const texts = nls.openDepositLoan;

/**
 * Returns the rows of the terms. The deposit has to be closed when it matures, to which the user agrees by taking the loan. Before that,
 * `isAgreed` is false.
 */
const termRows = (terms: LoanTerms, isAgreed = true) => [
  { label: texts.tdnumber, value: terms.tdDepositNo },
  { label: texts.principleBal, value: terms.depositAmt },
  { label: texts.accrualAmt, value: terms.accrualAmt },
  { label: texts.lendableMarginPercentage, value: rateText(terms.lendableMarginPercentage) },
  { label: texts.tdInterest, value: rateText(terms.ldVariant) },
  { label: texts.ldInterest, value: rateText(loanRate(terms)) },
  { label: texts.tdMaturityDate, value: terms.maturityDt?.split(/\s+/)[0] },
  { label: texts.lnMaxTenure, value: withMonthName(terms.lnMaxTenure) },
  { label: texts.tenureinMonths, value: `${terms.tenureinMonths}` },
  { label: texts.repaymentType, value: terms.repaymentType },
  { label: texts.closeOnMaturity, value: isAgreed || terms.maturityInsFlg === "Y" ? texts.yes : texts.willClose },
];

/**
 * There are three outcomes: terms that allow a loan, terms with a message of type "ERROR", and
 * null after a response with status 400. `isLent` treats the last two alike, as a refusal.
 */
const lendingTerms = (deposit: Deposit): Promise<LoanTerms | null> =>
  fetchTdDetails(deposit.id.value, deposit.depositNumber ?? "").catch((failed: FailedCall) => {
    // Other failures are thrown again, so that an outage, for example, isn't mistaken for a
    // refusal of this deposit.
    if (failed.status !== 400) throw failed;
    return null; // the response only contained the refusal
  });

/** Returns false if the bank grants no loan on the deposit. */
const isLent = (terms: LoanTerms | null): boolean => !!terms && terms.message?.type !== "ERROR";

/**
 * This is what the review and the confirmation need besides the `LoanRequest`. The request has
 * only the plain values of the two accounts, while the rows show their identifiers.
 */
interface Known {
  deposit: Identifier;
  credited: Identifier;
  terms: LoanTerms;
  purpose?: string;
}

/**
 * `termRows` is called without `isAgreed`, which is then true. The row for closing on maturity
 * therefore says yes here, even if `maturityInsFlg` is "N" and the form still said that the
 * deposit will be closed.
 */
const loanRows = ({ loanAmount }: LoanRequest, { deposit, credited, terms, purpose }: Known) => [
  { label: texts.tdAccNumber, value: deposit },
  ...termRows(terms),
  { label: texts.loanAmount, value: loanAmount },
  { label: texts.creditAccountNumber, value: credited },
  { label: texts.purposeOfLoan, value: purpose },
];

/** Requests a loan on a term deposit, which is pledged for it. */
export default flow({
  transactionName: texts.cardHeading,
  banner: texts.reviewHeader,
  initialValues: () => ({
    deposit: null as Deposit | null,
    terms: reading(lendingTerms, (terms) => {
      // The general text is only for an "ERROR" that comes without a `detail`. For null or a
      // message with a `detail`, nothing is added here.
      if (terms && !isLent(terms) && !terms.message?.detail) showMessages(null, [texts.notLent]);
    }),
    amount: null as number | null,
    purpose: "",
    purposes: reading((): Promise<readonly Enumerated[]> => enumeration("depositLoanPurpose")),
    credited: null as Account | null,
  }),
  // The purposes don't depend on the deposit, so they are read once at the start and not at every
  // choice.
  opened: ({ purposes }) => purposes.read(),
  fields: (entered) => {
    const choose = async (deposit: Deposit | null) => {
      // The old terms go first, so that the limit and currency of one deposit can't be applied to
      // another.
      entered.terms.clear();
      if (!deposit) return;
      // The user has already read the reason, and can choose another deposit.
      if (!isLent(await entered.terms.readValue(deposit))) entered.deposit = null;
    };
    return (
      <>
        <FormSection>
          <DepositChoice taskCode="TD_I_AD" {...field(entered, "deposit", choose)} />
        </FormSection>
        {entered.deposit && (
          <Loaded needed reading={entered.terms}>
            {(terms) =>
              terms &&
              isLent(terms) && (
                <>
                  <PageSection heading={texts.loanTerms}>
                    <Rows rows={termRows(terms, false)} />
                  </PageSection>
                  <FormSection>
                    <AmountInput
                      label={texts.loanAmount}
                      required
                      currency={terms.depositAmt.currency}
                      max={lendable(terms)}
                      {...field(entered, "amount")}
                    />
                    <SelectField label={texts.purposeOfLoan} options={entered.purposes} {...field(entered, "purpose")} />
                    <AccountInput
                      label={texts.creditAccountNumber}
                      query={{ accountCurrency: terms.depositAmt.currency }}
                      required
                      {...field(entered, "credited")}
                    />
                  </FormSection>
                </>
              )
            }
          </Loaded>
        )}
      </>
    );
  },
  // The assertions with `!` rely on the form: the amount and the account are required, and their
  // fields only appear once the terms of a chosen deposit have been read and allow a loan.
  async request({ deposit, terms, amount, credited }): Promise<LoanRequest> {
    const { tdDepositNo, rateOfInterest, depositAmt, tenureinMonths } = terms.value!;
    // The loan is in the currency of the deposit, which is also the one that the credited account
    // is queried by. An entry of 500 on a deposit in USD becomes an amount of 500 with the
    // currency "USD".
    const loan: LoanRequest = {
      tdAccount: deposit!.id.value,
      loanAmount: { amount: amount!, currency: depositAmt.currency },
      casaAccount: credited!.id.value,
      tdDepositNo,
      rateOfInterest,
      depositAmt,
      casaProductCode: credited!.productDTO?.productId,
      tdproductCode: deposit!.productDTO.productId,
      tenureMonths: tenureinMonths,
    };
    // The result isn't used, as only a failure matters: it rejects the request before the loan is
    // returned. This call only checks, and the loan itself is created in `send`.
    await checkLoan(loan);
    return loan;
  },
  async reviewData({ tdAccount, tdDepositNo, casaAccount }, entered) {
    // The accounts and terms are fetched by the values in the request, so this part works without
    // `entered`. It calls `fetchTdDetails` directly because `Known` requires terms: a status of
    // 400 is a failure here and doesn't turn into null.
    const [deposit, credited, terms] = await Promise.all([
      fetchIdentifier(tdAccount),
      fetchIdentifier(casaAccount),
      fetchTdDetails(tdAccount, tdDepositNo),
    ]);
    // The request has no field for the purpose, so its description is looked up from the code that
    // was entered. It is undefined if no purpose was chosen or if `entered` is missing.
    const purpose = entered?.purposes.value?.find(({ code }) => code === entered.purpose)?.description;
    return { deposit, credited, terms, purpose };
  },
  rows: (loan, known) => loanRows(loan, known),
  async send(loan): Promise<Answer<LoanAnswer> | undefined> {
    const answer = await createLoanDeposit(loan);
    // An answer with the code "0" is passed on, and so is one without a message, which may still
    // await approval. Any other code counts as a refusal, even though the call itself succeeded.
    if (!isRefused(answer)) return answer;
    // After the message the method ends without a value, so the caller gets undefined and no
    // answer to confirm.
    showMessages(null, [answer.status?.message?.detail ?? texts.refused]);
  },
  // `ldAccount` can be missing from an accepted answer, for instance while the request awaits
  // approval. The rows after it are the same as in the review.
  confirmation: ({ ldAccount }, loan, known) => ({
    confirmScreenDetails: [{ label: texts.ldAccountNo, value: ldAccount, result: true }, ...loanRows(loan, known)],
  }),
});
