/*
 * Turns a payee into labelled rows, with a builder for each kind of payee and shared helpers for
 * the names, the bank and the access. `payeeRows` picks the builder by `payeeType`, and the
 * builders are exported too, for code that already knows the type. Rows are listed even if the
 * payee has no value for them. Where a value contains a country, the list of countries goes along
 * as `options`, so that its name can be shown.
 */
import { configuration } from "@/base-models/constants/constants";
import type { Option } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { StoredPicture } from "@/framework/elements/api/display/stored-picture";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type Payee, payeeByMobile, payeeExtension } from "@/records/payees";
import { AccountTypeName } from "./account-type-name";
import { nls as domestic } from "./bank-account-payee/domestic-payee.texts";
import { nls } from "./bank-account-payee.texts";
import { BranchName } from "./branch-name";
import { nls as draft } from "./demand-draft-payee/texts";
import { nls as payees } from "./payee.texts";
import { nls as review } from "./payee-review.texts";
import { nls as peerToPeer } from "./peer-to-peer-payee/texts";

const { payments: texts } = nls;

/**
 * The labels can be replaced, since peer-to-peer payees use other words for the same three values.
 * `StoredPicture` is created only if there is an id to load.
 */
const named = (payee: Payee, labels: Pick<typeof texts, "payeeName" | "nickName" | "photo"> = texts): SectionedRows => {
  const { payeeName, nickName } = payee;
  const photo = payee.contentId?.value;
  return [
    { label: labels.payeeName, value: payeeName },
    { label: labels.nickName, value: nickName },
    { label: labels.photo, value: photo && <StoredPicture id={photo} name={payeeName} /> },
  ];
};

/** The row that says who in a company can use the payee. Private customers don't see it. */
const access = ({ accessType }: Payee) => ({
  label: texts.accessType,
  value: configuration.userSegment === "CORP" && accessType && texts.accessTypes[accessType],
});

/**
 * The default object is needed because taking fields from undefined would throw. A payee without
 * bank details gets a row with four undefined parts.
 */
const bank = ({ bankDetails: { name, address, city, country } = {} }: Payee, countries?: readonly Option[]) => ({
  label: review.bankDetails,
  value: [name, address, city, country],
  options: countries,
});

/**
 * The branch is derived from the account number, so without a number there is nothing to look up
 * and no `BranchName`.
 */
export const internalRows = (payee: Payee): SectionedRows => [
  { heading: review.internalPayee.header },
  ...named(payee),
  { label: texts.accountTypeLabel, value: review.kinds.INTERNAL },
  { label: texts.accountNumber, value: payee.accountNumber },
  { label: texts.branch, value: payee.accountNumber && <BranchName accountNumber={payee.accountNumber} /> },
  access(payee),
];

export function domesticRows(payee: Payee, countries?: readonly Option[]): SectionedRows {
  // For a payee reached by mobile number, `accountNumber` holds the marker `payeeByMobile`. It
  // mustn't appear as an account, so the number's row gets `false`, and the type reads as IMPS
  // with MMID instead of domestic.
  const isMobile = payee.accountNumber === payeeByMobile;
  return [
    { heading: review.domesticPayee.header },
    ...named(payee),
    { label: texts.accountTypeLabel, value: isMobile ? texts.accountTypes.IMPS_MMID : review.kinds.DOMESTIC },
    { label: texts.accountNumber, value: !isMobile && payee.accountNumber },
    { label: domestic.payments.domestic.accountType, value: payee.accountType && <AccountTypeName code={payee.accountType} /> },
    { label: texts.mobileNumber, value: payeeExtension(payee, "impsValue") },
    { label: texts.mmid, value: payeeExtension(payee, "impsValue1") },
    { label: review.payVia, value: payee.network },
    { label: review.ifscCode, value: payee.bankDetails?.code },
    bank(payee, countries),
    access(payee),
  ];
}

/**
 * The label of the bank's code depends on the network: `SWI` gives "SWIFT Code", and `NAC` gives
 * "National Clearing Code (NCC)". The cast has no effect at run time, so a new network needs a
 * text under its own key.
 */
export const internationalRows = (payee: Payee, countries?: readonly Option[]): SectionedRows => [
  { heading: review.internationalPayee.header },
  ...named(payee),
  { label: texts.accountTypeLabel, value: review.kinds.INTERNATIONAL },
  { label: texts.accountNumber, value: payee.accountNumber },
  { label: texts.accountName, value: payee.accountName },
  { label: review[payee.network as "SWI"], value: payee.bankDetails?.code },
  bank(payee, countries),
  {
    label: review.beneficiaryAddress,
    value: payee.address && [payee.address.line1, payee.address.city, payee.address.country],
    options: countries,
  },
  access(payee),
];

/**
 * A draft without a type counts as domestic, both in the heading and in the type's row, which
 * falls back to `DOM`. The empty object lets `addressLines` run for a payee without a delivery
 * address.
 */
export const draftRows = (payee: Payee, countries?: readonly Option[]): SectionedRows => [
  { heading: payee.demandDraftPayeeType === "INT" ? review.internationalDraft : review.domesticDraft },
  { label: payees.drafttype, value: payees.drafts[payee.demandDraftPayeeType ?? "DOM"] },
  { label: review.draftFavouring, value: payee.payeeName },
  { label: texts.nickName, value: payee.nickName },
  { label: draft.payAtCountry, value: payee.payAtCountry, options: countries },
  { label: draft.payAtCity, value: payee.payAtCity },
  { label: review.deliverTo, value: [payee.delivery?.address?.branchName, ...addressLines(payee.delivery?.address ?? {})] },
  access(payee),
];

/**
 * Serves two types: a VPA payee takes the name labels of bank accounts, and the others take those
 * of peer-to-peer payments.
 */
export const peerToPeerRows = (payee: Payee): SectionedRows => [
  ...named(payee, payee.payeeType === "VPA" ? texts : peerToPeer),
  { label: payees.emailOrMobile, value: payee.transferValue },
  { label: payees.upiAddress, value: payee.vpaId },
  access(payee),
];

/**
 * Each payee type needs an entry, as `payeeRows` calls what it finds without a check. Builders
 * that declare no countries ignore the second argument.
 */
const rows = {
  INTERNAL: internalRows,
  DOMESTIC: domesticRows,
  INTERNATIONAL: internationalRows,
  DEMANDDRAFT: draftRows,
  PEERTOPEER: peerToPeerRows,
  VPA: peerToPeerRows,
};

/** Returns the rows with all details of a payee, whatever its type. */
export const payeeRows = (payee: Payee, countries?: readonly Option[]): SectionedRows => rows[payee.payeeType](payee, countries);
