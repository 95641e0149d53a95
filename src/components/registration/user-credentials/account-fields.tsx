/*
 * Provides the two alternative sets of fields that identify a customer, one for a credit card and
 * one for an account with its debit card. Both write into the same `details` object, which the
 * view model later sends, and both include the fields for the email address and date of birth.
 * Labels differ between the two sets, while the members behind the shared fields are the same.
 */
import { observer } from "mobx-react-lite";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { RegistrationRequest } from "./model";
import { nls } from "./texts";

const { accountDetails, creditCardDetails, messages } = nls;

interface Props {
  /**
   * The fields change this object in place, so it has to be the view model's own observable
   * object, not a copy.
   */
  details: RegistrationRequest;
}

/**
 * Checks the form MM/YY with a month from 01 to 12: "08/29" passes, "8/29" and "13/29" don't.
 * Whether the date has passed or belongs to the card isn't checked here; the bank compares it with
 * its records.
 */
const isExpiry = (text: string) => /^(0[1-9]|1[0-2])\/\d\d$/.test(text);

/** Fields for a credit card and its holder. */
export const CardFields = observer(({ details }: Props) => (
  <>
    <TextField
      label={creditCardDetails.cardNoLabel}
      placeholder={messages.creditcardPlaceholder}
      required
      validator="CARD_NUMBER"
      inputMode="numeric"
      autoComplete="cc-number"
      {...field(details, "creditCardNumber")}
    />
    <TextField
      label={creditCardDetails.nameLabel}
      required
      validator="NAME"
      autoComplete="cc-name"
      {...field(details, "creditCardNameOnCard")}
    />
    <TextField
      label={creditCardDetails.expiryDateLabel}
      placeholder={messages.expiryPlaceholder}
      required
      rule={(text) => !isExpiry(text) && messages.expiryInvalid}
      autoComplete="cc-exp"
      {...field(details, "creditCardExpiryDate")}
    />
    <PasswordField
      label={creditCardDetails.cvvLabel}
      required
      validator="CVV"
      inputMode="numeric"
      autoComplete="off"
      {...field(details, "creditCardCVVNumber")}
    />
    <PersonFields details={details} email={creditCardDetails.emailLabel} birth={creditCardDetails.dobLabel} />
  </>
));

/** Fields for an account, its debit card and its holder. */
export const AccountFields = observer(({ details }: Props) => (
  <>
    <TextField label={accountDetails.customerIdLabel} required validator="PARTY_ID" {...field(details, "partyId")} />
    <TextField label={accountDetails.acctNoLabel} required validator="ACCOUNT" autoComplete="off" {...field(details, "accountNumber")} />
    <TextField label={accountDetails.firstNameLabel} required validator="NAME" autoComplete="given-name" {...field(details, "firstName")} />
    <TextField label={accountDetails.lastNameLabel} required validator="NAME" autoComplete="family-name" {...field(details, "lastName")} />
    <PersonFields details={details} email={accountDetails.emailLabel} birth={accountDetails.dobLabel} />
    <TextField
      label={accountDetails.debitCardNoLabel}
      placeholder={messages.debitcardPlaceholder}
      required={messages.mandatoryDebitCardNumber}
      validator="CARD_NUMBER"
      inputMode="numeric"
      autoComplete="off"
      {...field(details, "debitCardNumber")}
    />
    <PasswordField
      label={accountDetails.debitCardPinLabel}
      required={messages.mandatoryDebitPin}
      validator="PIN"
      inputMode="numeric"
      autoComplete="off"
      {...field(details, "debitCardPin")}
    />
  </>
));

/**
 * The labels are parameters because the card and the account name these fields differently, such
 * as "Email Id" and "Email ID". This constant may stand below the components that use it, since
 * they read it only when they render, after the module has been evaluated.
 */
const PersonFields = ({ details, email, birth }: Props & { email: string; birth: string }) => (
  <>
    <TextField
      label={email}
      placeholder={messages.usernamePlaceholder}
      required
      validator="EMAIL"
      invalid={messages.emailInvalid}
      autoComplete="email"
      {...field(details, "emailId")}
    />
    <BirthDateField label={birth} required {...field(details, "dateOfBirth")} />
  </>
);
