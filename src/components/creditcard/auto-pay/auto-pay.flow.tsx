/*
 * Lets a customer set up, change or delete the monthly payment of a card's bill. Once a card is
 * chosen, OrderFields reads its order and any pending request into `found`, and that state decides
 * which fields appear. The answer in actionType steers the rest: what request() builds, whether
 * the change counts as new or as a deletion, and through that the service call, the banner and the
 * rows. The reading must be complete before request() runs, since request() takes the current
 * order from it.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { useDashboard } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { type ChangeKind, flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type CreditCard, type CreditCardRequest, isActiveCard, isCardOver, isPrimaryCard } from "@/records/credit-cards";
import { fetchInHand } from "@/records/service-requests";
import { nls as waiting } from "@/resources/nls/waiting-requests";
import { nls as links } from "../card-links.texts";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { nls } from "./texts";

const { autopay: labels } = nls;

/**
 * SAD is the type for which the customer enters an amount. The requests built below carry a
 * repaymentAmount for SAD and leave it out for MAD and TAD.
 */
type AmountType = "MAD" | "TAD" | "SAD";
const amountTypes = (["MAD", "TAD", "SAD"] as const).map((value) => ({ value, label: labels[value] }));
const actions = [
  { value: "update", label: labels.updateAuto },
  { value: "dereg", label: labels.delete },
] as const;

/** An auto pay order, by which the bank pays a card's bill each month. */
interface Order {
  /** `A` for a new order, otherwise the value that the bank returned. */
  repayMode: string;
  repaymentAmountType: AmountType;
  accountId: Identifier;
  partyId?: string;
  repaymentAmount?: Amount;
}

/**
 * The card's id fills the placeholder in the URL, while the inherited fields make up the body;
 * autoPayConfirm() separates the two.
 */
interface AutoPayRequest extends Order {
  creditCardId: Identifier;
}

/**
 * Reading, adding, updating and removing an order share this URL and differ in the method of
 * baseService that is called.
 */
const url = "accounts/cards/credit/{creditCardId}/repayment";
const repayment = { url } as const;

/** The card's current order. Empty if it has none. */
const fetchAutopay = (creditCardId: string): Promise<Partial<Order>> => baseService.fetch({ url, optional: true }, { creditCardId });

/**
 * While a request of one of these kinds is in hand, OrderFields shows its number instead of
 * offering an action, so that two changes to the same order don't overlap.
 */
const changes = ["REGISTER_AUTO_REPAYMENT", "UPDATE_AUTO_REPAYMENT", "DEREGISTER_AUTO_REPAYMENT"];

/** Reads the card's order, and the number of a request to change it that the bank is still processing. */
async function fetchState(card: Identifier) {
  // Both calls run at the same time. If either fails, the whole reading fails, so the form never
  // works with an order whose pending request is unknown.
  const [order, inHand] = await Promise.all([fetchAutopay(card.value), fetchInHand(changes, card)]);
  return { order, inHand };
}

/**
 * Takes creditCardId out of the body and picks the method from the kind of change: `reg` leads to
 * add, `dereg` to remove, and what is neither of them to update.
 */
const autoPayConfirm = ({ creditCardId, ...order }: AutoPayRequest, { isNew, isDeletion }: ChangeKind): Promise<CreditCardRequest> =>
  baseService[isNew ? "add" : isDeletion ? "remove" : "update"]({ url, body: order }, { creditCardId: creditCardId.value });

/**
 * Null and "" mean that nothing has been entered yet. `request` casts and asserts these away, so
 * it must not run before the fields that it reads are filled.
 */
const initialValues = (_: CardParams) => ({
  card: null as CreditCard | null,
  found: reading(fetchState),
  actionType: "" as "reg" | "update" | "dereg" | "none" | "",
  payAmtType: "" as AmountType | "",
  account: null as Account | null,
  repaymentAmount: null as number | null,
});

type Entered = ReturnType<typeof initialValues>;

/** Fills in the values of the current order. */
function beginWith(entered: Entered, { repaymentAmountType, repaymentAmount }: Partial<Order>): void {
  // An order without an amount of its own, such as one for TAD, sets repaymentAmount to null. The
  // account isn't copied here, because AccountInput gets the order's accountId as its
  // preselection.
  Object.assign(entered, { payAmtType: repaymentAmountType, repaymentAmount: repaymentAmount?.amount ?? null });
}

/**
 * Used both for add-on cards and for inactive cards without an order. HideSubmit is part of the
 * element, so it comes and goes together with the text.
 */
const notAvailable = (
  <p role="status">
    {labels.inactiveCard}
    <HideSubmit />
  </p>
);

/**
 * The fields for a card. What they offer depends on whether the card already has an auto pay order. The order of a blocked card stays in
 * force: it can be deleted, but not changed.
 */
const OrderFields = observer(({ entered }: { entered: Entered }) => {
  const dashboard = useDashboard();
  const { card, found, actionType, payAmtType } = entered;
  const id = card?.id;
  // Runs again when another card is chosen, and reads nothing as long as there is none.
  useEffect(() => {
    if (found.value) return; // the customer has come back from the review
    if (id) found.read(id);
  }, [found, id]);
  if (!card) return null;
  if (!isPrimaryCard(card)) return notAvailable; // its bill is part of the primary card's
  // The order of the branches matters. A pending request comes first and rules out a choice of
  // action. An existing order, recognised by its repayMode, is looked for before isActiveCard() is
  // asked, so an inactive card that has an order still gets the option to delete it. Only a card
  // without an order has to be active, as it could only be registered. Until `update` is chosen,
  // the existing order is shown read-only: its amount if it has one, otherwise the label of its
  // type, for example "Total Due" for TAD.
  return (
    <Loaded reading={found} needed>
      {({ order, inHand }) => (
        <>
          {inHand ? (
            <p role="status">
              {format(waiting.inHand, { number: inHand })}
              <HideSubmit />
            </p>
          ) : order.repayMode ? (
            <>
              <RadioField
                label={labels.cardHeading}
                options={isCardOver(card) ? actions.filter(({ value }) => value === "dereg") : actions}
                {...field(entered, "actionType", () => beginWith(entered, order))}
              />
              {actionType !== "update" && (
                <>
                  <ReadOnly label={labels.payAmtType} value={order.repaymentAmount ?? labels[order.repaymentAmountType!]} />
                  <ReadOnly label={labels.sourceAccount} value={order.accountId} />
                </>
              )}
            </>
          ) : !isActiveCard(card) ? (
            <>
              <p>{labels.regMsgLine1}</p>
              {notAvailable}
            </>
          ) : (
            <div>
              <p>{labels.regMsgLine1}</p>
              <YesNo
                label={labels.regMsgLine2}
                yes="reg"
                no="none"
                {...field(entered, "actionType", (answer) => answer === "none" && dashboard.hideDetails())}
              />
            </div>
          )}
          {(actionType === "reg" || actionType === "update") && (
            <>
              <RadioField label={labels.payAmtTypeSelect} options={amountTypes} {...field(entered, "payAmtType")} />
              {payAmtType === "SAD" && (
                <AmountInput label={labels.amount} required currency={card.cardCurrency} {...field(entered, "repaymentAmount")} />
              )}
              <AccountInput
                label={labels.sourceAccount}
                required
                currency={card.cardCurrency}
                preselected={order.accountId}
                {...field(entered, "account")}
              />
            </>
          )}
        </>
      )}
    </Loaded>
  );
});

/** Sets up, changes or deletes auto pay, by which the bank pays a card's bill each month. */
export default flow({
  transactionName: labels.cardHeading,
  banner: (_, { isDeletion }) => (isDeletion ? labels.reviewHeading2 : labels.reviewHeading),
  buttons: { confirm: links.card.confirm },
  initialValues,
  // Null until a card is chosen, because the URL can't be completed without its id.
  endpoint: ({ card }) => card && [repayment, { creditCardId: card.id.value }],
  fields: (entered, { id }) => (
    <FormSection>
      <CreditCardInput
        preselected={id}
        {...field(entered, "card", () => {
          // The reading has to be cleared along with the entries. OrderFields skips reading while
          // `found` has a value, so the previous card's order would otherwise be shown for the new
          // card and go into its request.
          entered.found.clear();
          Object.assign(entered, { actionType: "", payAmtType: "", account: null, repaymentAmount: null });
        })}
      />
      <OrderFields entered={entered} />
    </FormSection>
  ),
  record: ({ found }) => found,
  request({ card, found, actionType, payAmtType, account, repaymentAmount }): AutoPayRequest {
    // For a new registration the order is empty and these values are undefined despite the cast;
    // the `reg` path below uses none of them. The order's amount is renamed because the entered
    // amount has the same name.
    const { repayMode, repaymentAmountType, accountId, repaymentAmount: amount } = found.value!.order as Order;
    const { id: creditCardId, associatedParty: partyId } = card!;
    // A deletion repeats the order as it was read and ignores what was entered. The amount goes
    // along only if the order's type is SAD.
    if (actionType === "dereg")
      return {
        creditCardId,
        repayMode,
        repaymentAmountType,
        accountId,
        partyId,
        ...(repaymentAmountType === "SAD" && { repaymentAmount: amount }),
      };
    // For example, `update` with SAD and 250 keeps the order's repayMode and sends { amount: 250,
    // currency } in the card's currency. If the customer then switches to TAD, the 250 may still
    // be among the entries, but it is left out.
    return {
      creditCardId,
      repayMode: actionType === "reg" ? "A" : repayMode,
      repaymentAmountType: payAmtType as AmountType,
      accountId: account!.id,
      partyId,
      ...(payAmtType === "SAD" && { repaymentAmount: { amount: repaymentAmount!, currency: card!.cardCurrency } }),
    };
  },
  // For `update` both this and isDeletion are false, which is how autoPayConfirm() arrives at its
  // third case.
  isNew: ({ actionType }) => actionType === "reg",
  isDeletion: ({ actionType }) => actionType === "dereg",
  // Reads the order as it stood before the change. creditCardId is added to give the result the
  // fields that `rows` takes from a request. A new order has nothing to compare with, so the
  // result is false and no call is made.
  before: async ({ creditCardId }, _, isNew) => !isNew && { creditCardId, ...(await fetchAutopay(creditCardId.value)) },
  rows: ({ creditCardId, repaymentAmountType, repaymentAmount, accountId }, { isNew, isDeletion }) => [
    { label: links.card.cardNumber, value: creditCardId },
    { label: labels.cardHeading, value: isNew ? labels.createAuto : isDeletion ? labels.delete : labels.updateAuto },
    { label: labels.payAmtType, value: repaymentAmountType, options: amountTypes },
    { label: labels.amount, value: repaymentAmount },
    { label: labels.sourceAccount, value: accountId },
  ],
  send: autoPayConfirm,
  // The extra text speaks of a request that the bank has yet to process, so it needs both a
  // deletion and a service request number.
  confirmation: ({ serviceID }, _, { isDeletion }) => filed(serviceID, isDeletion && serviceID ? labels.stillPaid : undefined),
});
