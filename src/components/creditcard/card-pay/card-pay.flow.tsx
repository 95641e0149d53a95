import { observer } from "mobx-react-lite";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { withLabel } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService, skipReadCache } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { accountsChanged } from "@/framework/elements/api/accounts/account-list";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow, isWaiting, type RequestFacts } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type CreditCard, type CreditCardRecord, cardDebt, fetchCreditCard, hasCardBill, hasCardDebt } from "@/records/credit-cards";
import { nls as cardTexts } from "../card-details/texts";
import { nls as links } from "../card-links.texts";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { nls } from "./texts";

const { pay: labels } = nls;

interface Payment {
  debitAccountId: Identifier;
  creditAccountId: Identifier;
  amount: Amount;
}

/** Prepares a payment. It's only made once it's confirmed. */
const preparePayment = (payment: Payment): Promise<{ paymentId: string }> =>
  baseService.add({ url: "payments/transfers/creditCard", repeatable: true, body: payment });

/** If the response contains `tokenAvailable`, the payment is only made once the customer has entered the code that the bank has sent. */
const confirmPayment = (paymentId: string, card: string): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.patch({ url: "payments/transfers/creditCard/{paymentId}", dedupeKey: [card] }, { paymentId });

const initialValues = (_: CardParams) => ({
  card: null as CreditCard | null,
  payAmtType: "" as "minimumAmt" | "due" | "outstanding" | "specify" | "",
  amount: null as number | null,
  account: null as Account | null,
});

type Entered = ReturnType<typeof initialValues>;

/** The entries from which payments were prepared, by payment ID. */
const prepared = new Map<string, Entered>();

/** Returns the amount for the option that was chosen. */
const amountOf = ({ card, payAmtType, amount }: Entered): Amount | undefined =>
  payAmtType === "minimumAmt"
    ? card?.minimumAmountDue
    : payAmtType === "due"
      ? card?.totalAmountDue
      : payAmtType === "outstanding"
        ? cardDebt(card!)
        : { amount: amount!, currency: card!.cardCurrency };

/**
 * Reads the card again before it's paid, and returns false if the chosen amount has changed, e.g. because another user has paid it. The
 * customer is told, and the form gets the current amounts. An amount that was typed only counts if it's the total amount due.
 */
async function isStillDue(entered: Entered): Promise<boolean> {
  const { card, payAmtType, amount } = entered;
  skipReadCache();
  const now = await unlessFailed(() => fetchCreditCard(card!.id.value), card!);
  const isTotal = payAmtType === "specify" && amount === card!.totalAmountDue?.amount;
  // Some banks omit the amounts if nothing is due. The old ones must not take their place.
  const current = { ...card!, totalAmountDue: undefined, minimumAmountDue: undefined, ...now };
  const due = amountOf({ ...entered, card: current, payAmtType: isTotal ? "due" : payAmtType });
  if (due?.amount === amountOf(entered)?.amount) return true;
  accountsChanged();
  showMessages(null, [labels.amountChanged]);
  return false;
}

const AmountChoice = observer(({ entered }: { entered: Entered }) => {
  const { card, payAmtType } = entered;
  if (!card) return null;
  const choice = (value: "minimumAmt" | "due" | "outstanding", name: string, amount?: Amount) => ({
    value,
    label: withLabel(name, valueAsText(amount)),
    disabled: !amount || !(amount.amount > 0), // if it's negative, the bank owes the customer money
  });
  return (
    <>
      <RadioField
        label={labels.payAmtType}
        options={[
          choice("minimumAmt", labels.minimumAmt, card.minimumAmountDue),
          ...(card.totalAmountDue ? [choice("due", cardTexts.creditCardDetails.totalDue, card.totalAmountDue)] : []),
          choice("outstanding", labels.outstanding, cardDebt(card)),
          { value: "specify", label: labels.specify },
        ]}
        stacked
        {...field(entered, "payAmtType")}
      />
      {payAmtType === "specify" && (
        <PaymentAmountInput
          label={labels.amount}
          required
          currency={card.cardCurrency}
          from={entered.account}
          {...field(entered, "amount")}
        />
      )}
    </>
  );
});

interface AboutPayment extends Pick<RequestFacts, "amount" | "accountId" | "creditAccountId"> {
  /** The card as it is now, for an approver who has to decide: another user may have paid in the meantime. */
  card?: CreditCardRecord;
}

const paymentRows = ({ creditAccountId, amount, accountId }: AboutPayment): SectionedRows => [
  { label: links.card.cardNumber, value: creditAccountId, main: true },
  { label: labels.amount, value: amount, main: true },
  { label: labels.sourceAccount, value: accountId },
];

/** Pays a card's bill from an account. */
export default flow({
  transactionName: labels.payConfirm,
  heading: labels.cardHeading,
  banner: labels.reviewHeading,
  buttons: { review: labels.pay, confirm: links.card.confirm },
  initialValues,
  fields: (entered, { id }) => (
    <FormSection help={<ViewLimits taskCode="PC_F_CCP" />}>
      <CreditCardInput
        keep={hasCardBill}
        first={hasCardDebt}
        preselected={id}
        {...field(entered, "card", () => Object.assign(entered, { payAmtType: "" }))}
      />
      <AmountChoice entered={entered} />
      <AccountInput
        label={labels.sourceAccount}
        required
        taskCode="PC_F_CCP"
        currency={entered.card?.cardCurrency}
        {...field(entered, "account")}
      />
    </FormSection>
  ),
  consent: isStillDue,
  async request(entered) {
    const payment: Payment = {
      debitAccountId: entered.account!.id,
      creditAccountId: entered.card!.id,
      amount: amountOf(entered)!,
    };
    const answer = await preparePayment(payment);
    prepared.set(answer.paymentId, entered);
    return answer;
  },
  async reviewData(_, entered, facts): Promise<AboutPayment> {
    if (entered) return { amount: amountOf(entered), accountId: entered.account!.id, creditAccountId: entered.card!.id };
    const { amount, accountId, creditAccountId } = facts ?? {};
    const isOpen = isWaiting(facts) && creditAccountId;
    const card = isOpen ? await unlessFailed(() => fetchCreditCard(creditAccountId.value)) : undefined;
    return { amount, accountId, creditAccountId, card };
  },
  rows: (_, payment) => [
    ...paymentRows(payment),
    { label: cardTexts.creditCardDetails.totalDue, value: payment.card?.totalAmountDue },
    { label: labels.outstanding, value: payment.card && cardDebt(payment.card) },
  ],
  confirmRows: (_, payment) => paymentRows(payment),
  async send({ paymentId }) {
    const entered = prepared.get(paymentId)!;
    return (await isStillDue(entered)) ? confirmPayment(paymentId, entered.card!.id.value) : undefined;
  },
  verification: ({ paymentId }) => `payments/transfers/creditCard/${paymentId}`,
  codeWords: nls.verification,
  confirmation: { successMessage: { AUTO_AUTH: labels.transactionMessage } },
});
