/*
 * Defines how a customer's level is created, viewed, changed and deleted. An existing level is
 * fetched by its customer ID, while a new one starts from blank values marked with `isNew`. That
 * mark decides whether the customer ID can be typed and whether saving adds or updates, and it's
 * taken off before the record is sent.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { TaxLevel } from "@/records/approval-rules";
import { deleteTXn, levelOfCustomer, type SentLevel, saveLevel, searchUser } from "../tax-levels";
import { nls } from "../tax-payment-config.texts";

const levels = optionsOf(nls.levels);

interface EnteredLevel extends TaxLevel {
  isNew?: boolean;
}

export default maintenance({
  headings: { CREATE: nls.create, EDIT: nls.header, VIEW: nls.header },
  // Without a level there's nothing to read, so the result is undefined instead of a function. The
  // search returns a list, whose first entry is undefined if the level no longer exists.
  read: ({ level }: { level?: TaxLevel }) =>
    level && (async (): Promise<EnteredLevel | undefined> => (await searchUser(level.customerId))[0]),
  // Splits off `isNew`, which belongs to the form and not to the bank's record, and wraps the rest
  // as the bank expects it.
  request: ({ isNew: _, ...gbmtaxPaymentConfigDTO }): SentLevel => ({ gbmtaxPaymentConfigDTO }),
  // Fetches the level that is stored for the customer in the request, or undefined if there's
  // none.
  before: async ({ gbmtaxPaymentConfigDTO: { customerId } }) => (await searchUser(customerId))[0],
  initialValues: (): EnteredLevel => ({ customerId: "", txnId: "", tax_flag: "", isNew: true }),
  // Fetched records don't have the mark, so undefined has to count as false.
  isNew: ({ isNew }) => !!isNew,
  endpoint: ({ customerId: custId }) => [levelOfCustomer, { custId }],
  fields: (level) => (
    <FormSection help={nls.about}>
      <TextField
        label={nls.customerId}
        required={nls.customerIdMissing}
        validator="ALPHANUMERIC"
        disabled={!level.isNew}
        {...field(level, "customerId")}
      />
      <RadioField label={nls.level} required options={levels} {...field(level, "tax_flag")} />
    </FormSection>
  ),
  rows: ({ gbmtaxPaymentConfigDTO: { customerId, tax_flag } }) => [
    { label: nls.customerId, value: customerId },
    { label: nls.level, value: tax_flag, options: levels, main: true },
  ],
  actions: (level) => [
    { label: nls.delete, final: true, question: nls.deleteQuestion, transactionName: nls.header, onClick: () => deleteTXn(level) },
  ],
  send: (level, { isNew }) => saveLevel(level, !!isNew),
});
