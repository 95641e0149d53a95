/*
 * Turns a collection into labelled rows for the review and confirm screens. The record itself
 * holds mostly IDs and codes, so the functions also take the names that were read for them, and
 * fall back to the ID where a name is missing. Codes are passed on with their options, which
 * supply the wording. The order of the array is the order of the rows, and an entry with only a
 * `heading` starts a new section.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { CollectionNames } from "@/records/trade-bills";
import type { Collection } from "@/records/trade-finance";
import { applicantAddress } from "@/records/trade-parties";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { bankLines, linesOf } from "../trade-finance/model";
import { nls } from "./initiate-collection.texts";

const { labels, heading } = nls;
/**
 * The form offers these same options as radio buttons, so a payment type has one wording while it
 * is chosen and while it is reviewed.
 */
export const paymentTypes = optionsOf(nls.paymentType);
export const bearers = optionsOf(nls.chargesBorneBy);

/**
 * The comparison with null keeps an amount of zero: 0 gives `{ amount: 0, currency }`, while a
 * missing amount gives false. A plain truth test would treat both alike.
 */
const amountOf = ({ amount: { amount, currency } }: Collection) => amount != null && { amount, currency };

/** Describes a collection in sections. */
export function collectionRows(collection: Collection, { applicant, branch, product, banks }: CollectionNames): SectionedRows {
  // `banks` is keyed by SWIFT code, and a collection may have none, hence the substitute key in
  // the lookup below. The names have fallbacks of two kinds. Without an applicant, the drawer's
  // name becomes `partyId`, but the row for the drawer's details gets no address, since an ID
  // can't replace one. Without instructions, the list of descriptions is empty.
  const { shipmentDetails: shipped, swiftId } = collection;
  return [
    { heading: heading.parties },
    { label: shipment.labels.billAmount, value: amountOf(collection), main: true },
    { label: labels.draweeName, value: collection.counterPartyName, main: true },
    { label: labels.draweeDetails, value: linesOf(collection.counterPartyAddress) },
    { label: labels.drawerName, value: applicant?.personalDetails.fullName ?? collection.partyId },
    { label: labels.drawerDetails, value: applicant && addressLines(applicantAddress(applicant) ?? {}) },
    { label: details.labels.branchID, value: branch ?? collection.branchId },
    { label: details.labels.product, value: product ?? collection.productId },
    { label: labels.paymentType, value: collection.paymentType, options: paymentTypes },
    { label: labels.lcNumber, value: collection.lcRefNo },
    { label: labels.customerRefNo, value: collection.customerRefNo },
    { label: labels.bankRefNo, value: collection.bankRefNo },
    { label: labels.collectingBankDetails, value: bankLines(swiftId, banks[swiftId ?? ""]) },
    { heading: heading.billDetails },
    { label: shipment.labels.maturityDate, value: collection.maturityDate },
    { label: shipment.labels.shipmentFrom, value: shipped.source },
    { label: shipment.labels.portOfLoading, value: shipped.loadingPort },
    { label: shipment.labels.shipmentTo, value: shipped.destination },
    { label: shipment.labels.portOfDischarge, value: shipped.dischargePort },
    { heading: heading.instructions },
    { label: heading.instructions, value: (collection.instructions ?? []).map(({ description }) => description) },
    { label: instructions.labels.chargesBorneBy, value: collection.chargesBorneBy, options: bearers },
    { label: instructions.labels.otherInstruction, value: collection.remarks },
  ];
}

/** Returns the few rows that the confirm screen repeats. */
export const confirmedRows = (collection: Collection, { applicant, product }: CollectionNames): SectionedRows => [
  { label: labels.drawerName, value: applicant?.personalDetails.fullName ?? collection.partyId },
  { label: labels.draweeName, value: collection.counterPartyName },
  { label: details.labels.product, value: product ?? collection.productId },
  { label: labels.paymentType, value: collection.paymentType, options: paymentTypes },
  { label: shipment.labels.maturityDate, value: collection.maturityDate },
  { label: common.labels.amount, value: amountOf(collection) },
  { label: labels.lcNumber, value: collection.lcRefNo },
];
