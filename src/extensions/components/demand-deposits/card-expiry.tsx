/*
 * Lets the customer select the month and year of a card's expiry. Both choices are kept as text in
 * the record that the caller passes in.
 */
import { getDate } from "@/base-models/dates";
import { bidi } from "@/base-models/formatters";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "./debit-card-mandate/texts";

/** The expiry date that is printed on a card. */
export interface Expiry {
  /** Two digits. */
  month: string;
  /** Four digits. */
  year: string;
}

const option = (value: string) => ({ value, label: value });
/**
 * Index 0 becomes "01" and index 11 becomes "12"; the padding keeps months at two digits.
 */
const months = Array.from({ length: 12 }, (_, at) => option(String(at + 1).padStart(2, "0")));
/**
 * Being a function, it takes the current year at each rendering instead of once at loading. The
 * list holds 16 years including the current one: in 2030 it runs from 2030 to 2045.
 */
const years = () => Array.from({ length: 16 }, (_, at) => option(String(getDate().getFullYear() + at)));

export const CardExpiry = ({ expiry }: { expiry: Expiry }) => (
  <FieldRow>
    <SelectField label={bidi`${nls.cardExpiry} (${nls.mm})`} required={nls.monthError} options={months} {...field(expiry, "month")} />
    <SelectField label={bidi`${nls.cardExpiry} (${nls.yy})`} required={nls.yearError} options={years()} {...field(expiry, "year")} />
  </FieldRow>
);
