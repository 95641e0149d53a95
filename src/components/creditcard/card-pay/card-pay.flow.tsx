import { observer } from "mobx-react-lite";
import { withLabel } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type CreditCard, cardDebt, hasCardBill, hasCardDebt } from "@/records/credit-cards";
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

/** The cards that are paid by prepared payments, by payment ID. The app needs them to notice if the same is sent again. */
const cards = new Map<string, string>();

/** Prepares a payment. It's only made once it's confirmed. */
async function preparePayment(payment: Payment): Promise<{ paymentId: string }> {
  const answer: { paymentId: string } = await baseService.add({
    url: "payments/transfers/creditCard",
    repeatable: true,
    body: payment,
  });
  cards.set(answer.paymentId, payment.creditAccountId.value);
  return answer;
}

/** If the response contains `tokenAvailable`, the payment is only made once the customer has entered the code that the bank has sent. */
const confirmPayment = (paymentId: string): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.patch({ url: "payments/transfers/creditCard/{paymentId}", dedupeKey: [cards.get(paymentId)] }, { paymentId });

const initialValues = (_: CardParams) => ({
  card: null as CreditCard | null,
  payAmtType: "" as "minimumAmt" | "due" | "outstanding" | "specify" | "",
  amount: null as number | null,
  account: null as Account | null,
});

type Entered = ReturnType<typeof initialValues>;

/** Returns the amount for the option that was chosen. */
const amountOf = ({ card, payAmtType, amount }: Entered): Amount | undefined =>
  payAmtType === "minimumAmt"
    ? card?.minimumAmountDue
    : payAmtType === "due"
      ? card?.totalAmountDue
      : payAmtType === "outstanding"
        ? cardDebt(card!)
        : { amount: amount!, currency: card!.cardCurrency };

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
  async request(entered) {
    const payment: Payment = {
      debitAccountId: entered.account!.id,
      creditAccountId: entered.card!.id,
      amount: amountOf(entered)!,
    };
    return preparePayment(payment);
  },
  reviewData: (_, entered, { amount, accountId, creditAccountId } = {}) =>
    entered
      ? { amount: amountOf(entered), accountId: entered.account!.id, creditAccountId: entered.card!.id }
      : { amount, accountId, creditAccountId },
  rows: (_, { creditAccountId, amount, accountId }) => [
    { label: links.card.cardNumber, value: creditAccountId, main: true },
    { label: labels.amount, value: amount, main: true },
    { label: labels.sourceAccount, value: accountId },
  ],
  send: ({ paymentId }) => confirmPayment(paymentId),
  verification: ({ paymentId }) => `payments/transfers/creditCard/${paymentId}`,
  codeWords: nls.verification,
  confirmation: { successMessage: { AUTO_AUTH: labels.transactionMessage } },
});
