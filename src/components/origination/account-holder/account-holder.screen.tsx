/*
 * Defines a step that asks for a debit card, a cheque book and statements, stores the answers and
 * sums them up in rows. One `Preferences` object runs through it: it starts from the initial
 * values or from what was read, the fields change it, and `save` passes it on. The chosen offer
 * can take away the card and cheque book questions, and both the fields and the rows ask `offered`
 * about that.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type StepContext, step } from "../step";
import { fetchPreferences, type Preferences, savePreferences } from "./model";
import { nls } from "./texts";

/** Returns whether a debit card and a cheque book can be requested. The chosen offer may exclude them. */
const offered = ({ application: { offer } }: StepContext) => ({
  card: offer?.terms?.atmAccess !== false,
  cheques: offer?.terms?.checkBookAllowed !== false,
});

/** The debit card, cheque book and statements that the holder of a new savings account wants. */
export default step({
  lists: {
    // The lists are functions, so nothing is requested when this module loads. Fields use them as
    // choices, and rows use them to show a description for a stored code.
    cardTypes: () => enumeration("debitCardType"),
    leaves: () => enumeration("chequeBookLeaves"),
    frequencies: () => enumeration("statementFrequency"),
  },
  // All three answers start as no, with their details empty.
  initialValues: (): Preferences => ({
    debitCardRequired: false,
    embossName: "",
    cardType: "",
    chequeBookRequired: false,
    chequeBookLeaves: "",
    statementRequired: false,
    statementFrequency: "",
  }),
  read: fetchPreferences,
  // Only an explicit false in the offer removes a question. With no offer, or with terms that
  // don't mention the card, `undefined !== false` holds and the question is asked.
  fields: (wanted, about, { cardTypes, leaves, frequencies }) => (
    <FormSection>
      {offered(about).card && (
        <YesNo label={nls.debitCardRequired} required {...field(wanted, "debitCardRequired")}>
          <TextField label={nls.embossName} validator="NAME_ON_CARD" maxLength={26} required {...field(wanted, "embossName")} />
          <SelectField label={nls.cardType} options={cardTypes} required hideIfEmpty {...field(wanted, "cardType")} />
        </YesNo>
      )}
      {offered(about).cheques && (
        <YesNo label={nls.chequeBookRequired} required {...field(wanted, "chequeBookRequired")}>
          <SelectField label={nls.chequeBookLeaves} options={leaves} required hideIfEmpty {...field(wanted, "chequeBookLeaves")} />
        </YesNo>
      )}
      <YesNo label={nls.statementRequired} required {...field(wanted, "statementRequired")}>
        <SelectField label={nls.statementFrequency} options={frequencies} required hideIfEmpty {...field(wanted, "statementFrequency")} />
      </YesNo>
    </FormSection>
  ),
  // The two functions take their arguments in opposite order.
  save: (wanted, about) => savePreferences(about, wanted),
  // Here the lists come second and `about` third, the other way round from `fields`. For something
  // the offer excludes, the value is false instead of a yes or no text, so the row doesn't claim
  // that the applicant declined it.
  rows: (wanted, { cardTypes, leaves, frequencies }, about) => [
    { label: nls.debitCardRequired, value: offered(about).card && yesOrNo(wanted.debitCardRequired) },
    { label: nls.embossName, value: wanted.embossName },
    { label: nls.cardType, value: wanted.cardType, options: cardTypes },
    { label: nls.chequeBookRequired, value: offered(about).cheques && yesOrNo(wanted.chequeBookRequired) },
    { label: nls.chequeBookLeaves, value: wanted.chequeBookLeaves, options: leaves },
    { label: nls.statementRequired, value: yesOrNo(wanted.statementRequired) },
    { label: nls.statementFrequency, value: wanted.statementFrequency, options: frequencies },
  ],
});
