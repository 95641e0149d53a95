/*
 * Sets up the shared remittance search for incoming money. It supplies four columns for the table
 * of results and a function that turns one remittance into its detail rows, both typed by
 * `Inward`.
 */
import type { Amount } from "@/base-models/values";
import { type Remittance, remittanceSearch } from "../remittance-search";
import { nls } from "./texts";

const { inwardRemittance: labels } = nls;

/**
 * Adds what the details of incoming money need. The other fields used below, such as `purpose` and
 * `accountId`, come from `Remittance`.
 */
interface Inward extends Remittance {
  remittanceAmount: Amount;
  creditAmount: Amount;
  creditedOn: string;
  remitterName: string;
  remitterAddress: string;
  remitterBank: string;
  /**
   * May be missing, in which case its row gets the value undefined.
   */
  intermediaryBank?: string;
}

/** Money that the customer received from abroad. */
export default remittanceSearch<Inward>({
  direction: "inward",
  header: labels.header,
  table: labels.details,
  columns: [
    { key: "referenceNumber", label: labels.refNumber },
    { key: "transactionDate", label: labels.transDate },
    { key: "remitterName", label: labels.remitName },
    { key: "transactionAmount", label: labels.transAmount },
  ],
  // The entries that have only a `heading` split the list into three groups: the transaction, the
  // credited account and the remitter.
  rows: (one) => [
    { heading: labels.transactionDetails },
    { label: labels.remitAmount, value: one.remittanceAmount },
    { label: labels.creditAmount, value: one.creditAmount },
    { label: labels.creditedOn, value: one.creditedOn },
    { label: labels.purpose, value: one.purpose },
    { label: labels.description, value: one.description },
    { heading: labels.creditAccountDetails },
    { label: labels.creditAccountNumber, value: one.accountId },
    { label: labels.creditAccountName, value: one.accountName },
    { label: labels.creditAccountBranch, value: one.accountBranch },
    { heading: labels.remitterDetails },
    { label: labels.remitName, value: one.remitterName },
    { label: labels.address, value: one.remitterAddress },
    { label: labels.bankDetails, value: one.remitterBank },
    { label: labels.intermediatoryBankDetails, value: one.intermediaryBank },
  ],
});
