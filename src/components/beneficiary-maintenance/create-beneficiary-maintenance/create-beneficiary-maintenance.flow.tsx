/*
 * Defines the form, the review and the confirmation for one beneficiary, and offers to delete it.
 * An `id` in the parameters decides the case: with it, the record is read from the bank; without
 * it, the form starts from `newBeneficiary`. `Fields` binds its inputs to the record, `request`
 * strips from it what isn't sent, and the review looks the bank up again by the SWIFT code through
 * `bankOf`.
 */
import { observer } from "mobx-react-lite";
import type { TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { nls as generic } from "@/resources/nls/generic";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { AddressFields } from "../../trade-finance/address-fields";
import { plain } from "../../trade-finance/swift";
import { nls } from "../beneficiary-maintenance.texts";
import {
  type Beneficiary,
  bankOf,
  deleteBeneficiary,
  newBeneficiary,
  oneBeneficiary,
  readBeneficiary,
  type SentBeneficiary,
  saveBeneficiary,
} from "../model";

const { heading, labels, messages } = nls;

const named = plain(errors.lcDetails.invalidBeneficiaryName);

const Fields = observer(({ record }: { record: Beneficiary }) => (
  <>
    <FormSection heading={heading.beneficiaryDetails}>
      <TextField label={labels.beneName} required validator={named} maxLength={35} {...field(record, "name")} />
      <TextField label={labels.nickName} validator={named} maxLength={35} {...field(record, "nickName")} />
      <AddressFields address={record.address} required />
    </FormSection>
    <FormSection heading={heading.bankDetails}>
      <BankCode
        network="SWIFT"
        label={labels.beneBankSwiftCode}
        unknown={errors.instructionDetails.invalidSwiftId}
        {...field(record, "swiftId")}
        bank={field(record, "bank")}
      />
    </FormSection>
    <FormSection>
      <RadioField label={labels.accessType} required options={optionsOf(nls.visibility)} {...field(record, "visibility")} />
      <CheckboxGroup
        label={labels.applicability}
        help={labels.applicabilityHelp}
        options={optionsOf(nls.transactionTypes)}
        {...field(record, "transactionTypeMap")}
      />
    </FormSection>
  </>
));

/** A trading partner of the company, who is saved once and can then be chosen in applications. */
export default maintenance({
  headings: { CREATE: heading.createBeneMaintenance, EDIT: heading.editBeneMaintenance, VIEW: heading.viewBeneMaintenance },
  banner: ({ id }) => (id ? heading.editConfirmBeneficiary : heading.createConfirmBeneficiary),
  // Without an ID this yields no function, so there is nothing to read and the initial values
  // apply.
  read: ({ id }: { id?: string }) => id && (() => readBeneficiary(id)),
  initialValues: newBeneficiary,
  isNew: ({ id }) => !id,
  // The bank's record is only for display, so it's taken out of what is sent. A SWIFT code that
  // was left empty is sent as null.
  request: ({ bank: _, ...record }): SentBeneficiary => ({ ...record, swiftId: record.swiftId || null }),
  reviewData: bankOf,
  // `bank` is what `bankOf` returned. It's null if there is no code or the lookup failed; the
  // review then still shows the code, but has no name or address for the bank.
  rows: ({ name, nickName, address, swiftId, visibility, transactionTypeMap }, { bank }) => [
    { heading: heading.beneficiaryDetails },
    { label: labels.beneName, value: name, main: true },
    { label: labels.nickName, value: nickName },
    { label: labels.address, value: addressLines(address as Partial<Parameters<typeof addressLines>[0]>) },
    { label: labels.accessType, value: visibility, options: optionsOf(nls.visibility) },
    { label: labels.applicability, value: transactionTypeMap, options: optionsOf(nls.transactionTypes) },
    { heading: heading.bankDetails },
    { label: labels.beneBankSwiftCode, value: swiftId },
    { label: labels.bankName, value: bank?.name },
    { label: labels.bankAddress, value: bank && addressLines(bank.branchAddress) },
  ],
  endpoint: ({ id }) => [oneBeneficiary, { id }],
  fields: (record) => <Fields record={record} />,
  send: saveBeneficiary,
  messages: ({ status, transactionName }: TransactionOutcome) => {
    // The outcome has no flag for a new beneficiary, so the name of the transaction has to tell.
    // This works only as long as a creation is named by the same heading.
    const isNew = transactionName === heading.createBeneMaintenance;
    if (status === "AUTO_AUTH") return isNew ? messages.createSuccessMessage : messages.updateSuccessMessage;
    // An edit with the status `INITIATED` gets undefined here, so this form adds no message of its
    // own for it.
    return status === "INITIATED" && isNew ? messages.corpMaker : undefined;
  },
  actions: ({ id }) => [
    {
      label: generic.common.delete,
      heading: heading.transactionDeleteName,
      final: true,
      question: labels.deleteConfirmation,
      transactionName: heading.transactionDeleteName,
      messages: { AUTO_AUTH: messages.deleteSuccessMessage },
      // The assertion presupposes a saved beneficiary, as a new one has no ID.
      onClick: () => deleteBeneficiary(id!),
    },
  ],
});
