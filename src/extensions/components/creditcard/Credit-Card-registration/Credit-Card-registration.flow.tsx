/*
 * Defines one flow for three cases, which are told apart by two values. Without a `registrationId`
 * a card is registered; with one, the registration is deleted if `isDeletion` is set and changed
 * otherwise. The form's entries pass through `request` to the review and on to `send`. A deletion
 * starts at the review with data from the list, so the steps from there on can't count on entries
 * from a form.
 */
import { Checkbox } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { dayOf, getDate } from "@/base-models/dates";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { CreditCardInput } from "@/components/creditcard/credit-card-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import {
  type CardRegistration,
  type CreditCard,
  type CreditCardRecord,
  fetchCreditCard,
  isActiveCard,
  isPrimaryCard,
  type RegisteredCard,
} from "@/records/credit-cards";
import { nls as generic } from "@/resources/nls/generic";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { change, fetchRegistrations, oneRegistration, register, remove } from "../registrations";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

interface Params {
  /** The registration to change. Missing for a new one. */
  registered?: RegisteredCard;
}

/** `registrationId` identifies an existing registration. It is all that is sent to delete one. */
interface Request extends CardRegistration {
  registrationId?: string;
}

/**
 * `registered` is kept among the values so that `endpoint` and `request` can take the ID from it
 * later. The card and the account start as null, because the registration has only their keys,
 * which the inputs get as `preselected`.
 */
const initialValues = ({ registered }: Params) => ({
  registered,
  card: null as CreditCard | null,
  account: null as Account | null,
  standingInstruction: registered?.standingInstruction ?? false,
  validFrom: registered?.validFrom ?? "",
  validTo: registered?.validTo ?? "",
  maximumAmount: registered?.maximumAmount?.amount ?? null,
});

/** Returns the earliest start for the instruction: today, or its current start if that's in the past. */
const earliest = ({ registered }: ReturnType<typeof initialValues>): string =>
  [registered?.validFrom ? dayOf(registered.validFrom) : "9999", getDate("ISO_DATE")].sort()[0]!;

/**
 * As an observer it renders again when the checkbox changes, which shows or hides the period and
 * the amount. If a registration began on 1 March and today is 10 May, the start may be 1 March or
 * later, so the existing date stays valid. For a new one "9999" sorts after today's date, so today
 * is the limit.
 */
const Instruction = observer(({ entered }: { entered: ReturnType<typeof initialValues> }) => (
  <>
    <CheckboxField label={labels.standingInstruction} {...field(entered, "standingInstruction")} />
    {entered.standingInstruction && (
      <>
        <DateField label={labels.validFrom} required min={earliest(entered)} {...field(entered, "validFrom")} />
        <DateField label={labels.validTo} required min={entered.validFrom || getDate("ISO_DATE")} {...field(entered, "validTo")} />
        <AmountInput
          label={labels.maximumAmount}
          required
          currency={entered.card?.cardCurrency ?? ""}
          {...field(entered, "maximumAmount")}
        />
      </>
    )}
  </>
));

/** Returns true if the card isn't registered yet, or if its own registration is being changed. */
const mayRegister = (
  { creditCard: { value } }: CreditCardRecord,
  { registered }: ReturnType<typeof initialValues>,
  all: readonly RegisteredCard[],
) => value === registered?.creditCard.value || !all.some(({ creditCard }) => creditCard.value === value);

/**
 * Reads the whole list and picks one entry from it. The result is undefined if the registration is
 * no longer there.
 */
const fetchRegistration = async ({ registrationId }: Pick<RegisteredCard, "registrationId">) =>
  (await fetchRegistrations()).find((one) => one.registrationId === registrationId);

/** Registers a credit card, so that its bill can be paid from an account, or changes or deletes the registration. */
export default flow({
  heading: ({ registered }) => (registered ? labels.editHeader : labels.register),
  // Uses the card chosen in the form if there is one. A deletion has no form, so the card is
  // fetched by its key.
  reviewData: async ({ creditCard }: Request, entered): Promise<CreditCardRecord> =>
    entered?.card ?? (await fetchCreditCard(creditCard.value)),
  // Deletion is checked first because it has a `registrationId` too. In the other order it would
  // be named a change.
  transactionName: ({ registrationId }, { isDeletion }) =>
    isDeletion ? labels.deleteHeader : registrationId ? labels.editHeader : labels.register,
  banner: ({ registrationId }, { isDeletion }) =>
    isDeletion ? `${reviewed.notDeleted} ${labels.deleteReview}` : registrationId ? labels.editReview : labels.registrationReview,
  buttons: { review: generic.common.submit, confirm: links.card.confirm },
  lists: { known: fetchRegistrations },
  // Reads the registration again instead of relying on the row that was passed in, which may be
  // outdated.
  read: ({ registered }: Params) => registered && (async () => ({ registered: await fetchRegistration(registered) })),
  initialValues,
  endpoint: ({ registered }) => registered && [oneRegistration, { registrationId: registered.registrationId }],
  // The card input waits for the registrations, since `mayRegister` compares against them. If A
  // and B are registered and A is being changed, A and an unregistered C are offered but B isn't.
  // When no card is left, the text depends on whether anything is registered. The accounts are
  // narrowed by the currency of the chosen card.
  fields: (entered, _, { known }) => (
    <FormSection>
      <Loaded reading={known} needed>
        {(all) => (
          <CreditCardInput
            label={labels.creditCardNumber}
            empty={all.length ? labels.allRegistered : labels.noCards}
            keep={(card) => isActiveCard(card) && isPrimaryCard(card) && mayRegister(card, entered, all)}
            preselected={entered.registered?.creditCard}
            {...field(entered, "card")}
          />
        )}
      </Loaded>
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
  // The period and the maximum are sent only with a standing instruction. Spreading `false` adds
  // nothing, so dates that were entered before the box was unticked are left out. The card and
  // account must have been chosen.
  request: ({ registered, card, account, standingInstruction, validFrom, validTo, maximumAmount }): Request => ({
    registrationId: registered?.registrationId,
    creditCard: card!.id,
    accountId: account!.id,
    standingInstruction,
    ...(standingInstruction && { validFrom, validTo, maximumAmount: { amount: maximumAmount!, currency: card!.cardCurrency } }),
  }),
  async before({ registrationId }) {
    const registered = registrationId && (await fetchRegistration({ registrationId }));
    // Covers a new registration as well as one that has disappeared in the meantime: neither has
    // an earlier state.
    if (!registered) return undefined;
    const { creditCard, accountId, standingInstruction, validFrom, validTo, maximumAmount } = registered;
    // Picks the fields that a request has, so that others of the record, such as its status, stay
    // out of the earlier state.
    return { registrationId, creditCard, accountId, standingInstruction, validFrom, validTo, maximumAmount };
  },
  // The owner's name comes from the card supplied by `reviewData`, because the request has only
  // the card's key. Without a standing instruction the period and the maximum are undefined.
  rows: ({ creditCard, standingInstruction, validFrom, validTo, maximumAmount, accountId }, { ownerName }) => [
    { label: labels.creditCardNumber, value: creditCard },
    { label: labels.customerName, value: ownerName },
    {
      label: labels.standingInstruction,
      value: <Checkbox aria-label={labels.standingInstruction} checked={standingInstruction} readOnly />,
    },
    { label: labels.validFrom, value: validFrom },
    { label: labels.validTo, value: validTo },
    { label: labels.maximumAmount, value: maximumAmount },
    { label: labels.accountNumber, value: accountId },
  ],
  // The ID is split off and passed separately, so `register` and `change` get a registration
  // without it. A deletion passes on nothing but the ID.
  send: ({ registrationId, ...registration }, { isDeletion }) =>
    !registrationId ? register(registration) : isDeletion ? remove(registrationId) : change(registrationId, registration),
  confirmRows: () => [],
});
