/*
 * Turns a guarantee and the names read for it into labelled rows, which several screens share. The
 * guarantee itself holds ids and codes, while the names hold what people recognise, so rows prefer
 * a name and fall back to the id. The full list is split by headings; the short one for the
 * confirm screen has none. Both get their amount from the same helper, so they can't disagree on
 * it.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { Guarantee } from "@/records/trade-finance";
import { applicantAddress } from "@/records/trade-parties";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { bankLines, linesOf } from "../trade-finance/model";
import { nls as commitment } from "./bank-guarantee-commitment.texts";
import { nls as parties } from "./bank-guarantee-parties.texts";
import { nls } from "./initiate-guarantee.texts";
import type { GuaranteeNames } from "./model";

const { labels } = details;

/**
 * The loose comparison catches null and undefined but lets zero through: an amount of 0 in EUR
 * gives { amount: 0, currency: "EUR" }, while a missing amount gives false instead of a currency
 * without a number.
 */
const amountOf = ({ contractAmount: { amount, currency } }: Guarantee) => amount != null && { amount, currency };

/** Describes a guarantee in sections, for its review, its approver, the application tracker and the view of an issued one. */
export function guaranteeRows(guarantee: Guarantee, { applicant, branch, product, type, banks }: GuaranteeNames): SectionedRows {
  // The advising bank is optional, so the code can be missing. The lookup in `banks` below still
  // needs a string as its key, hence the fallback there.
  const { advisingBankCode: bank } = guarantee;
  // The order of this array matters: a heading belongs to the rows after it, up to the next
  // heading, so moving a row can move it to another section. A name that wasn't found doesn't
  // remove its row: without `branch`, for example, the row shows `branchId`. The applicant's
  // address has no such fallback, so without an applicant its value is undefined; an applicant
  // without an address passes an empty object on to `addressLines`.
  return [
    { heading: nls.heading.parties },
    { label: commitment.labels.guaranteeAmount, value: amountOf(guarantee), main: true },
    { label: labels.beneficiaryName, value: guarantee.beneName, main: true },
    { label: labels.beneficiaryDetails, value: linesOf(guarantee.beneAddress) },
    { label: labels.applicantName, value: applicant?.personalDetails.fullName ?? guarantee.partyId },
    { label: labels.applicantDetails, value: applicant && addressLines(applicantAddress(applicant) ?? {}) },
    { label: labels.branchID, value: branch ?? guarantee.branchId },
    { label: labels.product, value: product ?? guarantee.productId },
    { label: parties.labels.guaranteeType, value: type ?? guarantee.guaranteeType },
    { label: parties.labels.advisingBankDetails, value: bankLines(bank, banks[bank ?? ""]) },
    { heading: nls.heading.commitment },
    { label: commitment.labels.applicantRefNo, value: guarantee.applicantContractRefNo },
    { label: commitment.labels.beneRefNo, value: guarantee.beneContractRefNo },
    { label: commitment.labels.effectiveDate, value: guarantee.effectiveDate },
    { label: commitment.labels.validityType, value: guarantee.validityType, options: optionsOf(commitment.validityType) },
    { label: commitment.labels.expiryDate, value: guarantee.expiryDate },
    { label: commitment.labels.closureDate, value: guarantee.closureDate },
    { label: commitment.labels.expiryPlace, value: guarantee.expiryPlace },
    { label: commitment.labels.expiryCondition, value: guarantee.expiryCondition },
    { heading: nls.heading.instructions },
    { label: instructions.labels.chargesAccount, value: guarantee.chargingAccountId },
    { label: nls.labels.instructionsToBank, value: guarantee.remarks },
  ];
}

/** Returns the few rows that the confirm screen repeats. */
export const confirmedRows = (guarantee: Guarantee, { applicant, product }: GuaranteeNames): SectionedRows => [
  { label: labels.applicantName, value: applicant?.personalDetails.fullName ?? guarantee.partyId },
  { label: labels.beneficiaryName, value: guarantee.beneName },
  { label: labels.product, value: product ?? guarantee.productId },
  { label: commitment.labels.expiryDate, value: guarantee.expiryDate },
  { label: commitment.labels.guaranteeAmount, value: amountOf(guarantee) },
];
