/*
 * Adapts the product's payment of a card: the flow starts from product.rules and replaces the
 * texts, start values, fields and rows, and whatever isn't replaced stays the product's. Choosing
 * a card sets the amount to its total due, which the customer can then change. The account field
 * is given the card's currency.
 */
import { observer } from "mobx-react-lite";
import { nls as links } from "@/components/creditcard/card-links.texts";
import product from "@/components/creditcard/card-pay/card-pay.flow";
import type { CardParams } from "@/components/creditcard/credit-card";
import { CreditCardInput } from "@/components/creditcard/credit-card-input";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type CreditCard, hasCardBill, hasCardDebt } from "@/records/credit-cards";
import { inCurrency } from "@/resources/bank";
import { nls } from "./texts";

const { creditcardpay: labels } = nls;

/**
 * Derived from the product's start values, so the fields below must keep to its names: card,
 * account and amount.
 */
type Entered = ReturnType<typeof product.rules.initialValues>;

/** Shows details of the chosen card, and the field for the amount. That's initially the total amount due. */
const Due = observer(({ entered }: { entered: Entered }) => {
  const { card } = entered;
  return (
    card && (
      <>
        <ReadOnly label={labels.customerId} value={card.associatedParty} />
        <ReadOnly label={labels.status} value={links.cardStatus[card.cardStatus]} />
        <ReadOnly label={inCurrency(card.cardCurrency, labels.totalAmountDue)} value={card.totalAmountDue} />
        <PaymentAmountInput
          label={labels.amount}
          required
          currency={card.cardCurrency}
          from={entered.account}
          {...field(entered, "amount")}
        />
      </>
    )
  );
});

/**
 * Returns null, an empty amount, if there is no card or no total, and also if the total is 0.
 */
const dueOn = (card: CreditCard | null) => card?.totalAmountDue?.amount || null;

/** Pays any amount of a card's bill. */
export default flow({
  ...product.rules,
  transactionName: labels.header,
  heading: labels.header,
  banner: labels.reviewDetails,
  buttons: { review: labels.pay, confirm: links.card.confirm },
  // The form has no field for the kind of payment, so it is fixed here. It has to follow the
  // spread, or a value from the product would replace it.
  initialValues: (of: CardParams) => ({ ...product.rules.initialValues(of), payAmtType: "specify" as const }),
  fields: (entered, { id }) => (
    <FormSection>
      <CreditCardInput
        label={labels.cardNumber}
        empty={labels.noCards}
        keep={hasCardBill}
        first={hasCardDebt}
        preselected={id}
        renewed={(card, before) => {
          // New data for the card only changes an amount that still equals the old total. If the
          // total goes from 500 to 700, an untouched 500 becomes 700, but an entered 200 stays.
          if (entered.amount === dueOn(before)) entered.amount = dueOn(card);
        }}
        {...field(entered, "card", (card) => {
          // The choice of another card replaces the amount even if the customer had changed it, as
          // it belonged to the previous card.
          entered.amount = dueOn(card);
        })}
      />
      <Due entered={entered} />
      <AccountInput
        label={labels.accountNumber}
        required
        taskCode="PC_F_CCP"
        currency={entered.card?.cardCurrency}
        {...field(entered, "account")}
      />
    </FormSection>
  ),
  rows: (_, { accountId, creditAccountId, amount }) => [
    { label: labels.accountNumber, value: accountId },
    { label: labels.cardNumber, value: creditAccountId },
    { label: labels.amount, value: amount },
  ],
  confirmRows: undefined, // the same rows
});
