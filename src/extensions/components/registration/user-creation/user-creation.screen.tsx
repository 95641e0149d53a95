/*
 * Asks for the proof that an account belongs to the customer, in one of two forms. `hasCard` comes
 * from the first step and decides which one: with a card, the list of cards has to load before the
 * fields appear, and the entries go into `card`; otherwise the customer ID, date of birth and a
 * transaction go into `transaction`. `field` binds the inputs to these observable objects, and
 * submitting calls `verify`, which reads the one that matches `hasCard`, sends it and then opens
 * the last step.
 */
import { localCurrency } from "@/base-models/money";
import { nls } from "@/extensions/resources/nls/registration";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { userCreation } from "./view-model";

const { accountDetails: labels, messages, UserRegistration } = nls;

/**
 * Accepts exactly four digits, a month from 01 to 12 and two digits for the year: "0927" passes,
 * "1327" and "927" don't. `verify` relies on this layout, because it cuts the text after the
 * second digit, into "09" and "27". A month in the past passes too, as only the form of the text
 * is checked.
 */
const isExpiry = (text: string) => /^(0[1-9]|1[0-2])\d\d$/.test(text);

/** Customers prove here that an account is theirs: by its debit card or, if they don't use one, by a transaction. */
export default screen(userCreation, ({ hasCard, cards, types, card, transaction, verify }) => (
  <FormPage onSubmit={verify} onCancel={toLogin}>
    {hasCard ? (
      <Loaded reading={cards} needed>
        {(list) => (
          <>
            <SelectField
              label={messages.debitCards}
              required
              options={list.map(({ value, displayValue }) => ({ value, label: displayValue }))}
              empty={messages.blankDebitCardNumber}
              {...field(card, "debitCardNumber")}
            />
            <TextField
              label={labels.expiryDate}
              required
              rule={(text) => !isExpiry(text) && messages.enterValidExpError}
              inputMode="numeric"
              maxLength={4}
              autoComplete="off"
              {...field(card, "expiry")}
            />
            <PasswordField
              label={labels.debitCardPinLabel}
              required
              rule={(pin) => !/^\d{4}$/.test(pin) && messages.enterValidPinError}
              inputMode="numeric"
              maxLength={4}
              autoComplete="off"
              {...field(card, "debitCardPin")}
            />
          </>
        )}
      </Loaded>
    ) : (
      <>
        <TextField label={labels.customerId} required validator="PARTY_ID" {...field(transaction, "partyId")} />
        <BirthDateField label={labels.dateOfBirth} required {...field(transaction, "dateOfBirth")} />
        <p>{labels.transactionLabel}</p>
        <SelectField label={UserRegistration.transactionType} required options={types} {...field(transaction, "drCrType")} />
        <AmountInput currency={localCurrency()} required {...field(transaction, "drCrAmount")} />
      </>
    )}
  </FormPage>
));
