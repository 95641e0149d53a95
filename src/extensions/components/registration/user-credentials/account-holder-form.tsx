/*
 * Renders the step in which a customer names an account and says who they are, for whichever flow
 * supplies the view model, options and texts. Submitting the form makes the view model ask for a
 * registration. As soon as that yields a `registrationId`, the code check takes the place of the
 * form, and a confirmed code hands control to `vm.confirmed`. The entries live in the view model,
 * so they outlast the form when it is replaced.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { localCurrency } from "@/base-models/money";
import { nls } from "@/extensions/resources/nls/registration";
import { CaptchaField } from "@/framework/elements/api/access/captcha-field";
import { CodeCheck } from "@/framework/elements/api/access/code-check";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { type Option, optionsOf } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { MobileInput } from "@/framework/elements/api/fields/mobile-input";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { AccountHolder } from "./view-model";

const { accountDetails: labels, accountTypes, messages, UserRegistration } = nls;

const types = optionsOf(accountTypes);
/**
 * The values are those of `transactionType` in the view model, whose `identification` turns "D"
 * into a debit and "C" into a credit. The radio field needs no `required`, since the view model
 * starts with "D".
 */
const directions = [
  { value: "D", label: UserRegistration.debitTransactions },
  { value: "C", label: UserRegistration.creditTransactions },
];

interface Props {
  vm: AccountHolder;
  /** The ways in which customers can identify themselves. */
  options: readonly Option[];
  /**
   * Each note becomes a paragraph of the disclaimer. Its text is also the React key, so the notes
   * have to differ from each other.
   */
  notes: string[];
  /** The heading of the form. */
  heading?: string;
  /** Explains what the registration is for. */
  children?: ReactNode;
}

/**
 * It has to be an observer, as both the switch to the code check and the choice of fields follow
 * changes in the view model. "WCD" with account type "CSA" asks for card number and customer ID,
 * "WCD" with "LON" only for the customer ID, and "CD" for the direction and amount of a
 * transaction. While no option is chosen, none of these fields is shown. `optionChangedHandler`
 * belongs to the account type: it clears the account, card and mobile numbers, which were entered
 * for the previous type.
 */
export const AccountHolderForm = observer(({ vm, options, notes, heading, children }: Props) =>
  vm.registrationId ? (
    <CodeCheck registrationId={vm.registrationId} onConfirmed={vm.confirmed} />
  ) : (
    <FormPage onSubmit={vm.validation} onCancel={toLogin}>
      <FormSection heading={heading} help={children}>
        <RadioField
          label={labels.identification}
          options={options}
          required={messages.registrationOptionForgotPwd}
          {...field(vm, "registrationOption")}
        />
        <SelectField label={labels.accountType} required options={types} {...field(vm, "accountType", vm.optionChangedHandler)} />
        <TextField
          label={labels.accountNumber[vm.accountType]}
          required
          validator="ACCOUNT"
          inputMode="numeric"
          autoComplete="off"
          {...field(vm, "accountNumber")}
        />
        {vm.hasCard && (
          <TextField
            label={labels.debitCardNumber}
            required
            validator="CARD_NUMBER"
            inputMode="numeric"
            autoComplete="off"
            {...field(vm, "debitCardNo")}
          />
        )}
        {vm.registrationOption === "WCD" && (
          <TextField label={labels.customerId} required validator="PARTY_ID" {...field(vm, "customerId")} />
        )}
        {vm.registrationOption === "CD" && (
          <>
            <RadioField label={labels.transactionLabel} options={directions} {...field(vm, "transactionType")} />
            <AmountInput currency={localCurrency()} required {...field(vm, "transactionAmount")} />
          </>
        )}
        <MobileInput label={labels.mobileNumber} country={labels.country} mobile={vm.mobile} />
        <CaptchaField captcha={vm.captcha} />
      </FormSection>
      <Disclaimer>
        {notes.map((note) => (
          <p key={note}>{note}</p>
        ))}
      </Disclaimer>
    </FormPage>
  ),
);
