/*
 * Defines which fields each beneficiary type has, as one table that serves the form, the review
 * rows and the request alike. Small builders make the rules and byType combines them per type.
 * fieldsOf gives the form all groups of a type, whereas shownOf narrows them to the bank choice in
 * force; forexRows and sentOf both go through shownOf, so what is reviewed matches what is sent. A
 * field added to byType therefore appears in all three places.
 */
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { nls } from "./forex-beneficiaries.texts";
import { type BeneficiaryType, type FieldName, type ForexBeneficiary, whole } from "./model";

const { fields: labels, errors, placeholders } = nls;

export interface FieldRule {
  name: FieldName;
  label: string;
  /** The error message if the field is empty. Without it, the field is optional. */
  missing?: string;
  /**
   * Selects the input and its validation in the form. It also affects output: swift values are
   * capitalised and country values are shown by name.
   */
  kind?: "country" | "swift" | "alphanumeric" | "digits" | "email";
  length?: number;
  placeholder?: string;
}

/**
 * Limits labels to the keys of the text bundle, so a misspelt key fails to compile.
 */
type Text = Exclude<keyof typeof labels, never>;

/** The placeholder of each field. */
const examples: Partial<Record<FieldName, string>> = {
  beneShrtNam: placeholders.beneShortName,
  beneNam: placeholders.beneName,
  addr1: placeholders.address1,
  addr2: placeholders.address2,
  zipCod: placeholders.zipCode,
  collectionBankNam: placeholders.bankName,
  collectionBankAddr1: placeholders.address1,
  collectionBankAddr2: placeholders.address2,
  beneAcct: placeholders.beneAccount,
  beneBankNam: placeholders.beneBankName,
  intermediaryBankAddr1: placeholders.address1,
  intermediaryBankAddr2: placeholders.address2,
  intermediaryBankClearingCod: placeholders.clearingCode,
  intermediaryBankNam: placeholders.intermediaryBankName,
  beneContactNo: placeholders.contactNumber,
  beneEmail: placeholders.email,
  advisingBankNam: placeholders.bankName,
  advisingBankaddr1: placeholders.address1,
  advisingBankAddr2: placeholders.address2,
};

/**
 * The extra settings are spread last so that they win over the defaults. For countryNam, examples
 * has no entry, and the placeholder passed by country fills the gap.
 */
const rule = (name: FieldName, label: Text, missing?: string, more: Partial<FieldRule> = {}): FieldRule => ({
  name,
  label: labels[label],
  missing,
  placeholder: examples[name],
  ...more,
});
const country = (name: FieldName, label: Text, missing?: string) =>
  rule(name, label, missing, { kind: "country", placeholder: placeholders.country });
/**
 * Takes no missing argument because a SWIFT code is required wherever its field is shown.
 */
const swift = (name: FieldName, label: Text) =>
  rule(name, label, errors.swiftCode, { kind: "swift", length: 11, placeholder: placeholders.swiftCode });

/**
 * Builds the fields that every type starts with. The short name is limited to 20 alphanumeric
 * characters here, whatever rule the caller passes, while the name keeps the form's default
 * length.
 */
const party = (shortName: FieldRule, name: FieldRule): FieldRule[] => [
  { ...shortName, kind: "alphanumeric", length: 20 },
  name,
  rule("addr1", "address1", errors.address1),
  rule("addr2", "address2"),
  country("countryNam", "country", errors.country),
  rule("zipCod", "zipCode", undefined, { kind: "alphanumeric", length: 10 }),
];

const bene = party(rule("beneShrtNam", "beneShortName", errors.beneShortName), rule("beneNam", "beneName", errors.beneName));

/** Returns the fields of the account and its bank. A bank without a SWIFT code is reached through another one. */
const account = (label: Text, missing?: string) => ({
  own: [rule("beneAcct", label, missing, { kind: "alphanumeric" }), rule("beneBankNam", "beneBankName", errors.beneBankName)],
  direct: [swift("beneSwiftCod", "swiftCode")],
  through: [
    rule("intermediaryBankAddr1", "bankAddress1", errors.bankAddress1),
    rule("intermediaryBankAddr2", "bankAddress2"),
    country("intermediaryBankCountryNam", "bankCountry"),
    rule("intermediaryBankClearingCod", "clearingCode", undefined, { kind: "alphanumeric" }),
    rule("intermediaryBankNam", "intermediaryBankName"),
    swift("intermediaryBankSwiftCod", "swiftCode"),
  ],
});

interface TypeFields {
  own: readonly FieldRule[];
  /**
   * The fields of a bank with a SWIFT code, and those of a bank that is reached through another one. Missing if the type doesn't
   * distinguish them.
   */
  direct?: readonly FieldRule[];
  through?: readonly FieldRule[];
}

/**
 * In FTB and IDB the order matters: account is spread first for its direct and through groups,
 * then own replaces the account's own list with one that puts the party's fields before it. EDB
 * and LCB have neither group, so no bank choice is offered for them.
 */
const byType: Record<BeneficiaryType, TypeFields> = {
  EDB: {
    own: [
      ...party(rule("beneShrtNam", "draweeShortName", errors.draweeShortName), rule("beneNam", "draweeName", errors.draweeName)),
      rule("collectionBankNam", "collectionBankName", errors.collectionBankName),
      swift("collectionBankSwift", "collectionBankSwift"),
      rule("collectionBankAddr1", "collectionBankAddress1", errors.collectionBankAddress1),
      rule("collectionBankAddr2", "collectionBankAddress2"),
      country("collectionBankCountryNam", "bankCountry"),
    ],
  },
  FTB: { ...account("beneAccount", errors.beneAccount), own: [...bene, ...account("beneAccount", errors.beneAccount).own] },
  IDB: {
    ...account("supplierAccount"),
    own: [
      ...party(rule("beneShrtNam", "supplierShortName", errors.beneShortName), rule("beneNam", "supplierName", errors.beneName)),
      ...account("supplierAccount").own,
    ],
  },
  LCB: {
    own: [
      ...bene,
      rule("beneContactNo", "contactNumber", undefined, { kind: "digits", length: 15 }),
      rule("beneEmail", "email", undefined, { kind: "email", length: 80 }),
      rule("advisingBankNam", "advisingBankName"),
      swift("advisingBankSwiftCod", "swiftCode"),
      rule("advisingBankaddr1", "bankAddress1", errors.bankAddress1),
      rule("advisingBankAddr2", "bankAddress2"),
      country("advisingBankCountryNam", "bankCountry"),
    ],
  },
};

/**
 * Stands in until a type is chosen, so that callers can map over own without a check.
 */
const none: TypeFields = { own: [] };

export const fieldsOf = (type: ForexBeneficiary["beneficiaryType"]): TypeFields => (type ? byType[type] : none);

/**
 * The defaults matter when the flag is left over from another type: an EDB record with "S" has no
 * through group, so just its own fields remain.
 */
const shownOf = ({ beneficiaryType, flgIntermediaryBank }: ForexBeneficiary): readonly FieldRule[] => {
  const { own, direct = [], through = [] } = fieldsOf(beneficiaryType);
  return [...own, ...(flgIntermediaryBank ? through : direct)];
};

/** Returns the text of a field. SWIFT codes are changed to capital letters. */
const textOf = (record: ForexBeneficiary, { name, kind }: FieldRule) => (kind === "swift" ? record[name].toUpperCase() : record[name]);

/**
 * The input may lack fields, as sentOf drops those that don't apply, so whole completes it first;
 * textOf would fail on a missing SWIFT code. Without a description, the type's code is shown.
 */
export function forexRows(sent: Partial<ForexBeneficiary>, type: string | undefined): SectionedRows {
  const record = whole(sent);
  return [
    { label: nls.labels.beneType, value: type ?? record.beneficiaryType },
    ...shownOf(record).map((rule) => ({
      label: rule.label,
      value: rule.kind === "country" ? countryName(record[rule.name]) : textOf(record, rule),
      main: rule.name === "beneNam",
    })),
  ];
}

/** Returns the record with only the fields that apply to its type and bank, without entries that were made for others. */
export function sentOf(record: ForexBeneficiary): Partial<ForexBeneficiary> {
  const { beneId, beneficiaryType, flgIntermediaryBank } = record;
  // For an FTB record with an empty flag, beneSwiftCod "abcdefgh" is sent as "ABCDEFGH" and the
  // intermediaryBank fields are left out. With "S" it is the reverse: beneSwiftCod is dropped.
  const given = Object.fromEntries(shownOf(record).map((rule) => [rule.name, textOf(record, rule)]));
  // The flag goes along only for types that have a through group; for the others the spread of
  // undefined adds nothing.
  return { beneId, beneficiaryType, ...given, ...(fieldsOf(beneficiaryType).through && { flgIntermediaryBank }) };
}
