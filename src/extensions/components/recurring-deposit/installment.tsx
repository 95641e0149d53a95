/*
 * Builds the set of rules by which a form pays into a recurring deposit, either one regular
 * instalment or a top-up. Choosing a deposit reads its details into `known`, and these supply the
 * currency, the instalment to check the amount against, and the rows shown below the inputs.
 * `request` turns the entries into a `Payment`, and from then on the steps work with that payment:
 * `reviewData` looks up what its account numbers stand for, `send` posts it and reads the deposit
 * again, and `confirmation` lays the new values over those from the review.
 */
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { forConfirmation } from "@/base-models/calls/unless-late";
import { localCurrency, toMinorUnits } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { recurringRows } from "@/components/recurring-deposit/rd-details/rows";
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import { recurringDetails } from "@/components/term-deposits/follow-ups";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { fetchIdentifier } from "@/framework/elements/api/accounts/account-list";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { field } from "@/framework/elements/api/fields/field";
import type { ChangeKind } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type Deposit, type DepositAnswer, fetchKnownDeposit, fetchRecurringDeposit, type KnownDeposit } from "@/records/deposits";
import { inCurrency, isRupee } from "@/resources/bank";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./installment.texts";

/** The payment that is sent. Only regular instalments contain the deposit's product and instalment, top-ups don't. */
interface Payment {
  rdAccount: string;
  casaAccount: string;
  topupAmt: Amount;
  /**
   * "T" is sent for a top-up and "R" for a regular instalment, and only "R" comes with the two
   * optional fields below.
   */
  rdInstallType: "R" | "T";
  productId?: string;
  installmentAmount?: Amount;
}

/** Details for the review, as the request itself only contains account numbers. */
interface Known extends ChangeKind {
  deposit: Identifier;
  source: Identifier;
  /**
   * The deposit as it was before the payment. The confirmation still uses it for whatever the
   * later reading doesn't contain.
   */
  known: KnownDeposit;
}

/** The response, with the deposit's values after the payment. */
type Paid = Answer<{ holds?: DepositAnswer }>;

/**
 * State of the form. `known` belongs to `deposit`: it is read when a deposit is chosen and cleared
 * when the choice is removed, so the two have to change together.
 */
interface Entered {
  id?: Identifier;
  deposit: Deposit | null;
  known: Reading<KnownDeposit, [accountId: string]>;
  source: Account | null;
  amount: number | null;
}

const fetchKnown = (accountId: string) => fetchKnownDeposit(accountId, "RD");
/**
 * Requires a deposit with instalment details and throws without them. The form, the request and
 * the currency rule all take the instalment from here.
 */
const instalmentOf = ({ termDepositDetails }: KnownDeposit): Amount => termDepositDetails.installmentDetails!.installmentAmount;

/** Returns a rule that gives an error message if an account has another currency. */
const notKeptIn = (currency: string) => (account: Account | null) =>
  !!account && account.currencyCode !== currency && inCurrency(currency, nls.notINR);

/**
 * Returns an error message if the deposit can't be paid into. Its currency has to be the bank's own, or rupees as in older deposits. A
 * deposit that has ended is shown, but accepts no payments.
 */
const notPayable = (deposit: Deposit | null) =>
  (!isRupee(deposit?.currencyCode ?? "") && notKeptIn(localCurrency())(deposit)) || (!!deposit && deposit.status !== "ACTIVE" && nls.ended);

/**
 * Offered on the confirmation of a top-up only, and starts the same transaction afresh without
 * naming a deposit.
 */
const topUpAnother: FollowUp = {
  label: confirmTexts.confirm.actions.topUpAnotherRD,
  opens: "rd-topup",
  onClick: ({ openTransaction }) => openTransaction("rd-topup", "recurring-deposit", "deposit?module=RD&taskCode=TD_N_RAS_RD"),
};

interface Kind {
  /** True if more than the regular instalments is paid in. */
  topUp: boolean;
  url: "arrearsadvpay" | "tolvrdtopup";
  /** Returns true for the deposits that can be chosen. By default, only active ones can. */
  keep?: (deposit: Deposit) => boolean;
}

/** Returns the rules of a form for paying into a recurring deposit. */
export function installmentRules({ topUp, url, keep }: Kind) {
  const texts = topUp ? nls.topUp : nls.arrears;
  // A top-up has to be a whole multiple of the instalment, whereas a regular payment has to equal
  // it. With an instalment of 500 and two decimals, 1500 gives 150000 % 50000 = 0 and is accepted,
  // while 1200 leaves 20000 and is refused. Minor units are compared because remainders of
  // fractions are inexact: 0.3 % 0.1 isn't 0 in floating point.
  const isRight = (amount: number, { amount: instalment, currency }: Amount) =>
    topUp ? toMinorUnits(amount, currency) % toMinorUnits(instalment, currency) === 0 : amount === instalment;
  return {
    transactionName: texts.cardHeading,
    banner: texts.reviewHeader,
    buttons: { review: generic.common.submit },
    // An `id` from the parameters only preselects a deposit. `deposit` itself starts as null, so
    // nothing below the choice is shown until it is filled.
    initialValues: ({ id }: AccountParams): Entered => ({ id, deposit: null, known: reading(fetchKnown), source: null, amount: null }),
    // The form grows in steps: first the choice, then the details once they are read, and the
    // inputs only if `notPayable` has no objection. The source account has to be in the
    // instalment's currency, as that is the currency of the payment.
    fields: (entered: Entered) => (
      <>
        <FormSection>
          <DepositChoice
            recurring
            keep={keep}
            preselected={entered.id}
            rule={notPayable}
            {...field(entered, "deposit", (deposit) => (deposit ? entered.known.read(deposit.id.value) : entered.known.clear()))}
          />
        </FormSection>
        {entered.deposit && (
          <Loaded needed reading={entered.known}>
            {(known) => (
              <>
                {!notPayable(entered.deposit) && (
                  <FormSection help={<Notes notes={[disclaimerOf(known), ...Object.values(texts.notes)]} />}>
                    <AccountInput
                      label={nls.sourceAccount}
                      required
                      rule={notKeptIn(instalmentOf(known).currency)}
                      {...field(entered, "source")}
                    />
                    <PaymentAmountInput
                      label={texts.amount}
                      required
                      from={entered.source}
                      currency={instalmentOf(known).currency}
                      rule={(amount) => !isRight(amount!, instalmentOf(known)) && texts.check}
                      {...field(entered, "amount")}
                    />
                  </FormSection>
                )}
                <RowSections rows={recurringRows(known)} />
              </>
            )}
          </Loaded>
        )}
      </>
    ),
    // Needs a complete form, as the deposit, its details, the source and the amount are all taken
    // to be present. For a top-up, `!topUp && …` is false, and spreading false adds no fields.
    request({ deposit, known, source, amount }: Entered): Payment {
      const details = known.value!;
      return {
        rdAccount: deposit!.id.value,
        casaAccount: source!.id.value,
        topupAmt: { currency: instalmentOf(details).currency, amount: amount! },
        rdInstallType: topUp ? "T" : "R",
        ...(!topUp && { productId: details.termDepositDetails.productDTO.productId, installmentAmount: instalmentOf(details) }),
      };
    },
    // Starts from the account numbers in the payment, not from the form's entries. The three calls
    // run side by side, and if one fails, the whole review data fails.
    async reviewData({ rdAccount, casaAccount }: Payment): Promise<Known> {
      const [deposit, source, known] = await Promise.all([fetchIdentifier(rdAccount), fetchIdentifier(casaAccount), fetchKnown(rdAccount)]);
      return { deposit, source, known };
    },
    rows: ({ topupAmt }: Payment, { deposit, source, known }: Known): SectionedRows => [
      { label: nls.rdAccNum, value: deposit },
      { label: texts.amount, value: topupAmt },
      { label: nls.sourceAccount, value: source },
      ...recurringRows(known),
    ],
    // The payment has to be answered before the deposit is read, or the old values could come
    // back. `holds` may end up undefined, and the confirmation is prepared for that.
    async send(payment: Payment): Promise<Paid> {
      const answer: Paid = await baseService.add({ url, version: "cz/v1", dedupeKey: [payment.rdAccount], body: payment });
      // Reads the deposit again, as its previous values would be misleading now.
      return Object.assign(answer, { holds: await forConfirmation(() => fetchRecurringDeposit(payment.rdAccount)) });
    },
    // `holds` is spread last so that its new values replace those from before the payment. Without
    // it, the deposit's rows are left out rather than shown with outdated values.
    confirmation: ({ holds }: Paid, { topupAmt }: Payment, { deposit, source, known }: Known) => ({
      account: holds?.termDepositDetails,
      confirmScreenDetails: [
        { label: nls.rdAccNum, value: deposit },
        { label: texts.amount, value: topupAmt },
        { label: nls.sourceAccount, value: source },
        ...(holds ? recurringRows({ ...known, ...holds }) : []), // branch and payouts haven't changed
      ],
      actions: [topUp && topUpAnother, recurringDetails(deposit, confirmTexts.confirm.actions.goDetails)],
    }),
  };
}

/**
 * Looks up the disclaimer by product ID. Products without one give undefined, which `Notes` skips.
 */
const disclaimerOf = ({ termDepositDetails }: KnownDeposit): string | undefined =>
  (nls.disclaimers as Record<string, string>)[termDepositDetails.productDTO.productId];

/**
 * Each note's text is also its React key, so the notes passed in have to differ from each other.
 */
const Notes = observer(({ notes }: { notes: readonly (string | undefined)[] }) =>
  notes.map(
    (note) =>
      note && (
        <span key={note} style={{ display: "block" }}>
          {note}
        </span>
      ),
  ),
);
