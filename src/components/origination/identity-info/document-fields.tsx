/*
 * Shows and checks the type, number, place of issue and dates of an identity document, and writes
 * them straight into the `identity` it is given. The type steers the rest: it decides the labels,
 * the places on offer and whether dates are asked for, and a new type clears what was entered for
 * the old one. Dates are compared as ISO strings, whose alphabetical order is also their order in
 * time.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { addMonths, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type Identity, isDated, placesOfIssue } from "./model";
import { nls, wordsOf } from "./texts";

interface Props {
  identity: Identity;
  /** The country whose states issue documents. */
  country: string;
  /** True if the date of issue is asked for. */
  issued: boolean;
  /** True if the expiry date is kept when another type of document is chosen. */
  keepsExpiry: boolean;
}

const { messages } = nls;

/**
 * Returns a message in every case, so it suits `invalid` but not `rule`. A future date gets the
 * message that names today, anything else, even an empty date, the general one.
 */
function issueProblem(date: string): string {
  const today = getDate("ISO_DATE");
  return date > today ? format(messages.issueDateError, { issuedate: formatDate(today) }) : messages.dateOfIssue;
}

/** The longest validity of a document, in years. */
const longest = 20;

/**
 * Both limits are allowed. If today is 2030-05-10, then 2050-05-10 passes, 2050-05-11 is too late
 * and 2030-05-09 too early.
 */
function expiryProblem(date: string): string | false {
  const today = getDate("ISO_DATE");
  const end = addMonths(today, 12 * longest);
  if (date > end) return format(messages.expiryDateError, { expdate: formatDate(end) });
  return date < today && format(messages.expiryDaterange, { startDate: formatDate(today), endDate: formatDate(end) });
}

/** Fields for an identity document. Their labels and the possible places of issue depend on its type. */
export const DocumentFields = observer(({ identity, country, issued, keepsExpiry }: Props) => {
  // The function runs only for the first render, so the choices stay bound to the `identity` and
  // `country` given then.
  const [choices] = useState(() =>
    dependentOptions(identity, { type: () => enumeration("identityDocument"), placeOfIssue: ({ type }) => placesOfIssue(type, country) }),
  );
  const type = choices.field("type");
  const place = choices.field("placeOfIssue");
  const words = wordsOf(identity.type);
  return (
    <>
      <SelectField
        label={nls.idType}
        required={messages.type}
        hideIfEmpty
        {...type}
        onChange={(code) => {
          // This handler replaces the one spread from `type`, so it must call that itself. The
          // expiry date survives only if `keepsExpiry` is set and the new type has dates, too.
          Object.assign(identity, { id: "", issueDate: "", ...(!(keepsExpiry && isDated(code)) && { expiryDate: "" }) });
          type.onChange(code);
        }}
      />
      <TextField
        label={words.number}
        maxLength={20}
        required={words.invalidNumber}
        rule={(number) => !/^[a-z\d][a-z\d /-]*$/i.test(number) && words.invalidNumber}
        {...field(identity, "id")}
      />
      <SelectField label={words.place} required={words.noPlace} hideIfEmpty {...place} />
      {issued && isDated(identity.type) && (
        <DateField
          label={nls.dateOfIssue}
          max={getDate()}
          required={messages.dateOfIssue}
          invalid={issueProblem(identity.issueDate)}
          {...field(identity, "issueDate")}
        />
      )}
      {isDated(identity.type) && (
        <DateField
          label={nls.expiryDate}
          required={messages.validExpiryDate}
          invalid={messages.validExpiryDate}
          rule={expiryProblem}
          {...field(identity, "expiryDate")}
        />
      )}
    </>
  );
});
