/*
 * Drives the form for a beneficiary from entry through review to the message after sending. The
 * type on the record decides everything shown: Fields asks fieldsOf for the matching rules and
 * draws an input for each, while forexRows builds the review from the same rules. Entries stay on
 * the record when the type or bank choice changes, and sentOf strips those that no longer apply as
 * the request is made. An empty beneId marks a new beneficiary, and this switches headings, names
 * and messages.
 */
import { observer } from "mobx-react-lite";
import { unlessLate } from "@/base-models/calls/unless-late";
import type { Rule } from "@/base-models/validations";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchCountryList } from "@/framework/elements/api/places/countries";
import { nls as generic } from "@/resources/nls/generic";
import { type FieldRule, fieldsOf, forexRows, sentOf } from "../fields";
import { nls } from "../forex-beneficiaries.texts";
import {
  type ForexBeneficiary,
  fetchBeneficiary,
  fetchTypes,
  findBeneficiary,
  newBeneficiary,
  oneBeneficiary,
  saveBeneficiary,
} from "../model";
import { bankWords, toList } from "../outcome";

const { labels, errors, messages } = nls;

const pattern = (characters: string, messageDetail: string): Rule => ({ type: "regExp", options: { pattern: characters, messageDetail } });

/**
 * The two swift rules are separate so that a wrong character and a wrong length, which must be 8
 * or 11, get their own messages. The country entry stays empty because draw gives that kind a
 * select field and never looks it up here; the Record type still demands the key.
 */
const validators: Record<NonNullable<FieldRule["kind"]>, Rule[] | "EMAIL"> = {
  country: [],
  swift: [pattern("[A-Za-z0-9]*", errors.swiftLetters), pattern("(.{8}|.{11})", errors.swiftLength)],
  alphanumeric: [pattern("[A-Za-z0-9 ]*", errors.alphanumeric)],
  digits: [pattern("[0-9]*", errors.numeric)],
  email: "EMAIL",
};

/**
 * As an observer, this redraws when the type or the bank flag on the record changes. The type can
 * be picked only while the record has no beneId.
 */
const Fields = observer(({ record }: { record: ForexBeneficiary }) => {
  const types = useReading(fetchTypes);
  const countries = useReading(fetchCountryList);
  const { own, direct, through } = fieldsOf(record.beneficiaryType);
  // A rule's missing text does double duty: it makes the input required and is the message for it.
  // Rules without a length get 35 characters, so beneBankNam stops at 35 while a SWIFT code stops
  // at 11 and beneEmail at 80.
  const draw = ({ name, label, missing, kind, length = 35, placeholder }: FieldRule) =>
    kind === "country" ? (
      <SelectField key={name} label={label} required={missing} placeholder={placeholder} options={countries} {...field(record, name)} />
    ) : (
      <TextField
        key={name}
        label={label}
        required={missing}
        validator={kind && validators[kind]}
        maxLength={length}
        placeholder={placeholder}
        autoCapitalize={kind === "swift" ? "characters" : undefined}
        {...field(record, name)}
      />
    );
  return (
    <>
      <FormSection>
        <SelectField
          label={labels.beneType}
          required={errors.beneType}
          disabled={!!record.beneId}
          options={types}
          {...field(record, "beneficiaryType")}
        />
        {own.map(draw)}
      </FormSection>
      {direct && through && (
        <FormSection>
          <RadioField
            label={labels.beneBankName}
            options={optionsOf(nls.bankSwiftOptions)}
            value={record.flgIntermediaryBank ? "BWOS" : "BWS"}
            onChange={(way) => {
              // The record keeps "S" or an empty string, not the radio code, and the rest of the
              // code tests only whether the flag is empty. Switching leaves the other group's
              // entries on the record, so going back restores them.
              record.flgIntermediaryBank = way === "BWOS" ? "S" : "";
            }}
          />
          {(record.flgIntermediaryBank ? through : direct).map(draw)}
        </FormSection>
      )}
    </>
  );
});

/** Shows, adds and changes a beneficiary of foreign exchange transactions. */
export default maintenance({
  headings: { CREATE: nls.headingAdd, EDIT: nls.headingModify, VIEW: nls.headingDetails },
  // The messages entry below compares the concluded name with labels.addBeneficiary to tell an
  // addition from a change, so both places must use the same text.
  transactionName: (_, { isNew }) => (isNew ? labels.addBeneficiary : labels.editBeneficiary),
  outcomeHeading: ({ beneId }) => (beneId ? nls.headingConfirm : nls.headingAdd),
  reviewHeading: ({ beneId }) => (beneId ? nls.headingConfirm : nls.headingVerify),
  // Yields a reader only when both type and id are given, since fetchBeneficiary needs the two
  // together; otherwise the value is falsy and there is nothing to fetch.
  read: ({ type, id }: { type?: string; id?: string }) => type && id && (() => fetchBeneficiary(type, id)),
  request: sentOf,
  // Without a type on the record, the beneficiary can be looked up by its id alone, hence the
  // second function.
  before: ({ beneficiaryType, beneId = "" }) => (beneficiaryType ? fetchBeneficiary(beneficiaryType, beneId) : findBeneficiary(beneId)),
  initialValues: newBeneficiary,
  isNew: ({ beneId }) => !beneId,
  // If the types come back as the empty fallback list, find gives undefined and the bare code,
  // such as FTB, is shown in place of its description.
  reviewData: async ({ beneficiaryType }) => ({
    type: (await unlessLate(fetchTypes, [])).find(({ code }) => code === beneficiaryType)?.description ?? beneficiaryType,
  }),
  rows: (record, { type }) => forexRows(record, type),
  endpoint: ({ beneId }) => [oneBeneficiary, { beneId }],
  fields: (record) => <Fields record={record} />,
  send: saveBeneficiary,
  messages: (concluded: TransactionOutcome) =>
    bankWords(concluded.transactionName === labels.addBeneficiary ? messages.created : messages.modified)(concluded),
  buttons: { confirm: nls.confirm },
  followUps: [toList],
  // The delete action only opens another screen, which fetches the record again from the type and
  // id and asks for confirmation there.
  actions: ({ beneficiaryType: type, beneId: id }, dashboard) => [
    !dashboard.viewsOnly && {
      label: generic.common.delete,
      onClick: (): Promise<void> => dashboard.loadComponent("delete-forex-bene", { type, id }),
    },
  ],
});
