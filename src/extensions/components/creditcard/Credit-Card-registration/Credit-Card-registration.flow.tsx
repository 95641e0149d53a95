import { observer } from "mobx-react-lite";
import { CreditCardInput } from "@/components/creditcard/credit-card-input";
import { getDate } from "@/framework/base-models/dates";
import { localCurrency } from "@/framework/base-models/money";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CheckField } from "@/framework/elements/api/fields/check-field";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type CreditCard, isActiveCard, isPrimaryCard } from "@/records/credit-cards";
import { nls as generic } from "@/resources/nls/generic";
import { change, type Registered, type Registration, register, remove } from "../registrations";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

type Action = "register" | "edit" | "delete";

interface Params {
  /** One to change. */
  registered?: Registered;
}

interface Request extends Registration {
  action: Action;
  registrationId?: string;
  customerName?: string;
}

const start = ({ registered }: Params) => ({
  registered,
  card: null as CreditCard | null,
  account: null as Account | null,
  standingInstruction: registered?.standingInstruction ?? false,
  validFrom: registered?.validFrom?.slice(0, 10) ?? "",
  validTo: registered?.validTo?.slice(0, 10) ?? "",
  maximumAmount: registered?.maximumAmount?.amount ?? null,
});

/** An instruction that has begun already keeps its first day. */
const earliest = ({ registered }: ReturnType<typeof start>): string =>
  [registered?.validFrom?.slice(0, 10), getDate("ISO_DATE")].filter(Boolean).sort()[0]!;

const Instruction = observer(({ entered }: { entered: ReturnType<typeof start> }) => (
  <>
    <CheckField label={labels.standingInstruction} {...field(entered, "standingInstruction")} />
    {entered.standingInstruction && (
      <>
        <DateField label={labels.validFrom} required min={earliest(entered)} {...field(entered, "validFrom")} />
        <DateField label={labels.validTo} required min={entered.validFrom || getDate("ISO_DATE")} {...field(entered, "validTo")} />
        <AmountInput
          label={labels.maximumAmount}
          required
          currency={entered.card?.cardCurrency ?? localCurrency()}
          {...field(entered, "maximumAmount")}
        />
      </>
    )}
  </>
));

const words: Record<Action, { name: string; banner: string }> = {
  register: { name: labels.register, banner: labels.registrationReview },
  edit: { name: labels.editHeader, banner: labels.editReview },
  delete: { name: labels.deleteHeader, banner: labels.deleteReview },
};

const calls: Record<Action, (registration: Registration, id: string) => ReturnType<typeof register>> = {
  register,
  edit: (registration, id) => change(id, registration),
  delete: (_, id) => remove(id),
};

/** What an approver gets says by what it holds which of the three it is. */
const actionOf = ({ action, registrationId, customerName }: Request): Action =>
  action ?? (customerName ? "delete" : registrationId ? "edit" : "register");

/** Registers a card, so that its bill can be paid from an account, or changes and ends that. */
export default flow({
  heading: ({ registered }) => words[registered ? "edit" : "register"].name,
  transactionName: (request: Request) => words[actionOf(request)].name,
  banner: (request: Request) => words[actionOf(request)].banner,
  buttons: { review: generic.common.submit },
  start,
  fields: (entered) => (
    <FormSection>
      <CreditCardInput
        label={labels.creditCardNumber}
        empty={labels.noCards}
        keep={(card) => isActiveCard(card) && isPrimaryCard(card)}
        preselected={entered.registered?.creditCard}
        {...field(entered, "card")}
      />
      <AccountInput
        label={labels.accountNumber}
        required
        currency={entered.card?.cardCurrency}
        preselected={entered.registered?.accountId}
        {...field(entered, "account")}
      />
      <Instruction entered={entered} />
    </FormSection>
  ),
  request: ({ registered, card, account, standingInstruction, validFrom, validTo, maximumAmount }): Request => ({
    action: registered ? "edit" : "register",
    registrationId: registered?.registrationId,
    customerName: card!.ownerName,
    creditCard: card!.id,
    accountId: account!.id,
    standingInstruction,
    ...(standingInstruction && { validFrom, validTo, maximumAmount: { amount: maximumAmount!, currency: card!.cardCurrency } }),
  }),
  rows: ({ creditCard, customerName, standingInstruction, validFrom, validTo, maximumAmount, accountId }) => [
    { label: labels.creditCardNumber, value: creditCard },
    { label: labels.customerName, value: customerName },
    { label: labels.standingInstruction, value: standingInstruction ? generic.common.yes : generic.common.no },
    { label: labels.validFrom, value: validFrom },
    { label: labels.validTo, value: validTo },
    { label: labels.maximumAmount, value: maximumAmount },
    { label: labels.accountNumber, value: accountId },
  ],
  shown: ["customerName"],
  send: ({ action, registrationId = "", ...registration }) => calls[action](registration, registrationId),
});
