/*
 * Draws the questions that identify a user who can't log in, and writes the answers straight into
 * the identification record passed in. The chosen document type decides the label, help and
 * validator of the number field. Being an observer, the component draws itself again when that
 * type changes. Callers can add their own fields, which appear just before the captcha, and the
 * notes follow below the form.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { Captcha } from "@/framework/elements/api/access/captcha";
import { CaptchaField } from "@/framework/elements/api/access/captcha-field";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "../identification.texts";
import { documents, type Identification } from "./identification";

const { details, error, messages } = nls;

const userTypes = [
  { value: "RETAIL", label: details.retail },
  { value: "CORP", label: details.corpUser },
];
/**
 * The keys of "documents" become the stored values, so a document added there appears here too, in
 * the same place in the order.
 */
const types = Object.entries(documents).map(([value, { label }]) => ({ value, label }));

interface Props {
  intro: string;
  value: Identification;
  /**
   * Belongs to the caller, which creates it and needs it again when it sends the form.
   */
  captcha: Captcha;
  /** Further fields. */
  children?: ReactNode;
}

/** The fields by which users who can't log in identify themselves. */
export const IdentificationFields = observer(({ intro, value, captcha, children }: Props) => {
  // A type is always set, as a new record starts with "PAN", so this lookup finds an entry. The
  // type is also the key of the number field, which is therefore created anew, without its old
  // state, when another document is chosen.
  const document = documents[value.identificationType];
  return (
    <>
      <FormSection help={intro}>
        <RadioField label={details.iAm} options={userTypes} {...field(value, "userType")} />
        <TextField
          label={details.userId}
          required={messages.enterUserID}
          autoComplete="username"
          autoCapitalize="none"
          spellCheck={false}
          {...field(value, "userId")}
        />
        <BirthDateField
          label={details.dob}
          placeholder={messages.dobPlaceholder}
          required={messages.enterdob}
          {...field(value, "dateOfBirth")}
        />
        <TextField
          label={details.acntNumber}
          required={messages.enterAccountNumber}
          validator="ACCOUNT"
          autoComplete="off"
          {...field(value, "accountNumber")}
        />
        <SelectField
          label={details.identification}
          required
          options={types}
          {...field(value, "identificationType", () => {
            // The old number belongs to another document. If it stayed, a passport number could be
            // checked, and sent, as a PAN.
            value.identificationValue = "";
          })}
        />
        <TextField
          key={value.identificationType}
          label={document.label}
          help={document.help}
          required={error.missing}
          validator={document.validator}
          autoComplete="off"
          autoCapitalize="characters"
          {...field(value, "identificationValue", (typed) => {
            // Stores capitals however the number is typed: "abcde1234f" becomes "ABCDE1234F". The
            // "autoCapitalize" setting only affects on-screen keyboards, so it can't ensure this.
            // Digits stay as they are.
            value.identificationValue = typed.toUpperCase();
          })}
        />
        {children}
        <CaptchaField captcha={captcha} />
      </FormSection>
      <Disclaimer>
        {Object.values(nls.notes).map((note) => (
          <p key={note}>{note}</p>
        ))}
      </Disclaimer>
    </>
  );
});
