/*
 * Defines the form, review and sending of a file identifier. An existing one is read and turned
 * into a `Definition`, a new one starts from `initialValues`, and `Fields` edits either in place.
 * `sentOf` then converts the definition into the bank's format, which is what the review's rows
 * display and what is created or updated.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { FileIdentifier } from "@/records/files";
import { fetchParty } from "@/records/parties";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { CodeText } from "../code-text";
import { nls } from "../file-identifier.texts";
import { createFileIdentifier, fetchFileIdentifier, isFinancial, oneIdentifier, typesShown, updateFileIdentifier } from "../files";

/** A file identifier in the form. `isNew` is set if the bank doesn't have it yet. */
type Definition = Omit<FileIdentifier, "debitAccountNumber" | "ppTolerance" | "maxNoOfRecords"> & {
  isNew?: boolean;
  /**
   * The plain account number, or an empty string if there is none. The bank's own format, a pair
   * of `value` and `displayValue`, is taken apart in `read` and rebuilt in `sentOf`.
   */
  debitAccount: string;
  /**
   * Null until a number is entered. `sentOf` asserts that it is there, which relies on the field
   * being required. The same goes for `maxNoOfRecords`.
   */
  ppTolerance: number | null;
  maxNoOfRecords: number | null;
};

interface Params {
  /** The identifier to view or change. Missing for a new one. */
  fileIdentifier?: string;
  /** The party for which a new identifier is created. */
  partyId?: string;
}

const name = nls.fIMaintenance;
const approvalLevels = optionsOf(nls.approvalLevels);
/**
 * The file templates of types that aren't financial. Types missing here use `PAYEE`.
 */
const templates: Record<string, string> = {
  BLR: "BILLER",
  INV: "INVOICE",
  VAC: "VIRTUAL_ACCOUNT",
  VAS: "VIRTUAL_STRUCTURE",
  VID: "REMITTER_ID",
};
/**
 * The financial check comes first, so the table matters only for the other types: `INV` gives
 * `INVOICE` if it isn't financial.
 */
const templateOf = (type: string) => (isFinancial(type) ? "TRANSFER" : (templates[type] ?? "PAYEE"));

/** True if all payments of such a file debit the same account, which its records don't contain. */
const needsAccount = ({ transactionType, accountingType }: Pick<Definition, "transactionType" | "accountingType">) =>
  isFinancial(transactionType) && accountingType === "SDMC";

/**
 * Removes what only the form needs. An account typed in before the accounting type was changed
 * stays in the form, but is sent only if `needsAccount` still holds.
 */
const sentOf = ({ isNew, debitAccount, ...definition }: Definition): FileIdentifier => ({
  ...definition,
  ppTolerance: definition.ppTolerance!,
  maxNoOfRecords: definition.maxNoOfRecords!,
  debitAccountNumber: debitAccount && needsAccount(definition) ? { value: debitAccount, displayValue: debitAccount } : undefined,
});

/**
 * A file identifier, which defines what a party's files of one kind contain and how they are approved. It can be viewed, created and
 * changed.
 */
export default maintenance({
  headings: { CREATE: name, EDIT: name, VIEW: name },
  banner: nls.reviewMessage,
  cancelQuestion: cancelQuestions.maintenance,
  // Without an identifier in the parameters there is nothing to read, and the form is one for a
  // new identifier.
  read: ({ fileIdentifier }: Params) =>
    fileIdentifier &&
    (async (): Promise<Definition> => {
      // The account is separated from the rest so that the definition holds it only once, as the
      // text that the field edits.
      const { debitAccountNumber, ...found } = await fetchFileIdentifier(fileIdentifier);
      return { ...found, debitAccount: debitAccountNumber?.value ?? "" };
    }),
  // `isNew` is set only here. A definition that was read lacks it and so counts as existing.
  initialValues: ({ partyId = "" }): Definition => ({
    isNew: true,
    fileIdentifier: "",
    description: "",
    partyId: { value: partyId, displayValue: partyId },
    partyName: "",
    transactionType: "",
    fileTemplate: "",
    accountingType: "",
    formatType: "TXT",
    approvalType: "F",
    ppTolerance: null,
    maxNoOfRecords: null,
    debitAccount: "",
  }),
  endpoint: ({ fileIdentifier }) => [oneIdentifier, { fileIdentifier }],
  isNew: ({ isNew }) => !!isNew,
  fields: (definition) => <Fields definition={definition} />,
  request: sentOf,
  // The party is needed only for its name. If it is missing, the rows use the name stored in the
  // definition.
  reviewData: async ({ partyId }) => ({ party: await unlessLate(() => fetchParty(partyId.value)) }),
  // The rows are built from the converted data, so the debit account appears only if it is really
  // sent. The accounting type is checked before its lookup because it can be empty.
  rows: (definition, { party }) => [
    { label: nls.corporateid, value: definition.partyId },
    { label: nls.corporatename, value: party?.personalDetails.fullName ?? definition.partyName },
    { label: nls.fileIdentifier, value: definition.fileIdentifier },
    { label: nls.description, value: definition.description },
    { label: nls.transactiontype, value: <CodeText list="transactionTypes" code={definition.transactionType} /> },
    { label: nls.fileformat, value: <CodeText list="fileTemplates" code={definition.fileTemplate} /> },
    { label: nls.accountingtype, value: definition.accountingType && <CodeText list="accountingTypes" code={definition.accountingType} /> },
    { label: nls.filetype, value: <CodeText list="formatTypes" code={definition.formatType} /> },
    { label: nls.formattype, value: typesShown(definition.formatType) },
    { label: nls.approvaltype, value: nls.approvalLevels[definition.approvalType] },
    { label: nls.ppTolerance, value: definition.ppTolerance },
    { label: nls.maxNoOfRecords, value: definition.maxNoOfRecords },
    { label: nls.debitAccountNumber, value: definition.debitAccountNumber?.value },
  ],
  // `sentOf` has removed `isNew` from the definition, so it comes from the second argument.
  send: (definition, { isNew }) => (isNew ? createFileIdentifier : updateFileIdentifier)(definition),
  confirmation: { successMessage: { AUTO_AUTH: nls.saved } },
});

/**
 * Being an observer, it shows or hides the debit account as soon as the transaction or accounting
 * type changes.
 */
const Fields = observer(({ definition }: { definition: Definition }) => {
  const transactionTypes = useReading(() => enumeration("transactionTypes"));
  const accountingTypes = useReading(() => enumeration("accountingTypes"));
  const formatTypes = useReading(() => enumeration("formatTypes"));
  // The template has no field of its own. It follows from the transaction type and must change
  // with it, or the two would contradict each other.
  const chooseType = (type: string) => {
    definition.fileTemplate = templateOf(type);
  };
  // The identifier can be edited only while it is new, since it is the key by which an existing
  // one is read and addressed. The tolerance is a percentage of at most 100, and a file can have
  // from 1 to 10,000 records.
  return (
    <FormSection>
      <TextField
        label={nls.fileIdentifier}
        required
        validator="ALPHANUMERIC"
        maxLength={20}
        readOnly={!definition.isNew}
        {...field(definition, "fileIdentifier")}
      />
      <TextField label={nls.description} required maxLength={80} {...field(definition, "description")} />
      <SelectField label={nls.transactiontype} required options={transactionTypes} {...field(definition, "transactionType", chooseType)} />
      <SelectField label={nls.accountingtype} required options={accountingTypes} {...field(definition, "accountingType")} />
      <SelectField
        label={nls.filetype}
        required
        options={formatTypes}
        help={typesShown(definition.formatType)}
        {...field(definition, "formatType")}
      />
      <SelectField label={nls.approvaltype} required options={approvalLevels} {...field(definition, "approvalType")} />
      <NumberField label={nls.ppTolerance} required help={nls.ppDescription} max={100} {...field(definition, "ppTolerance")} />
      <NumberField label={nls.maxNoOfRecords} required min={1} max={10_000} {...field(definition, "maxNoOfRecords")} />
      {needsAccount(definition) && (
        <TextField label={nls.debitAccountNumber} required validator="ACCOUNT" maxLength={34} {...field(definition, "debitAccount")} />
      )}
    </FormSection>
  );
});
