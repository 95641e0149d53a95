/*
 * Sets up the shared remittance search for money sent abroad. The criteria get a status filter,
 * the found remittances are listed in five columns, and one remittance is laid out as headed
 * groups of labelled values. The filter and the status column share one list of options, so a code
 * has the same wording in both. Most labels come from the texts beside it, a few from those for
 * inward remittances.
 */
import type { Amount } from "@/base-models/values";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls as inward } from "../inward-remittance/texts";
import { type Remittance, remittanceSearch } from "../remittance-search";
import { nls } from "./texts";

const { outwardRemittance: labels } = nls;
/**
 * Taken from the inward texts because the outward ones have no entry for either label.
 */
const { transDate, transAmount } = inward.inwardRemittance;

interface Outward extends Remittance {
  remittedAmount: Amount;
  debitAmount?: Amount;
  bankCharges?: Amount;
  payeeName?: string;
  payeeAddress?: string;
  payeeBank?: string;
  intermediaryBank?: string;
  uetr?: string;
  status: string;
}

/**
 * The keys in the texts are the status codes themselves, so COM is offered and listed as
 * "Completed".
 */
const statuses = optionsOf(labels.statuses);

/** Money that the customer sent abroad. */
export default remittanceSearch<Outward>({
  direction: "outward",
  header: labels.header,
  table: labels.details,
  fields: (criteria) => <SelectField label={labels.status} options={statuses} {...field(criteria, "status")} />,
  columns: [
    { key: "referenceNumber", label: labels.refNumber },
    { key: "transactionDate", label: transDate },
    { key: "payeeName", label: labels.payeeName },
    { key: "transactionAmount", label: transAmount },
    { key: "status", label: labels.status, options: statuses },
  ],
  // An entry with only a heading starts a group, and the entries after it belong to that group, so
  // their order matters. Optional values are passed on even if they are undefined.
  rows: (one) => [
    { heading: labels.transactionDetails },
    { label: labels.uetr, value: one.uetr },
    { label: labels.remittedAmount, value: one.remittedAmount },
    { label: labels.debitAmount, value: one.debitAmount },
    { label: labels.bankCharges, value: one.bankCharges },
    { label: labels.purpose, value: one.purpose },
    { label: labels.description, value: one.description },
    { heading: labels.debitAccountDetails },
    { label: labels.debitAccountNumber, value: one.accountId },
    { label: labels.debitAccountName, value: one.accountName },
    { label: labels.debitAccountBranch, value: one.accountBranch },
    { heading: labels.payeeDetails },
    { label: labels.payeeName, value: one.payeeName },
    { label: labels.payeeAddressDetails, value: one.payeeAddress },
    { label: labels.bankDetails, value: one.payeeBank },
    { label: inward.inwardRemittance.intermediatoryBankDetails, value: one.intermediaryBank },
  ],
});
