/*
 * Turns a letter of credit into labelled rows, either the full description in sections or the few
 * that a confirm screen repeats. The names of the applicant, product, branch and banks are read
 * beforehand and passed in, so nothing is fetched here. Where the applicant, product or branch has
 * no name, its id is shown. A value that is missing stays in the list as null, undefined or false
 * instead of being filtered out here.
 */
import { format, formatCurrency, joinTexts } from "@/base-models/formatters";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { LetterNames } from "@/records/letters-of-credit";
import type { LetterOfCredit } from "@/records/trade-finance";
import { applicantAddress } from "@/records/trade-parties";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { bankLines, linesOf } from "../trade-finance/model";
import { nls } from "./initiate-lc.texts";

const { labels } = details;

/**
 * The shipment form offers these same options, so a choice has the same label in the form and in
 * the description.
 */
export const allowance = [
  { value: "ALLOWED", label: common.labels.allowed },
  { value: "NOTALLOWED", label: common.labels.notAllowed },
  { value: "CONDITIONAL", label: shipment.labels.conditional },
];

/**
 * Tests for null instead of truth, so that a tolerance of 0 is still described. Null and undefined
 * give false.
 */
const percent = (text: string, tolerance: number | null | undefined) => tolerance != null && format(text, { tolarance: tolerance });

/**
 * Describes a letter of credit in sections, for its review, its approver, the application tracker and the view of an issued one. The latter
 * begins with its status.
 */
export function letterRows(
  lc: LetterOfCredit,
  { applicant, product, branch, incoterm, banks }: LetterNames,
  state: SectionedRows = [],
): SectionedRows {
  // `revolving` and `transferable` are texts in this record, so they are compared with "true"
  // below: the text "false" would pass a plain truth test. The rows about revolving need both the
  // text "true" and the details, as they read members of the latter.
  const { amount, shipmentDetails: shipped, revolvingDetails: revolving } = lc;
  // These details are shown only if no bank code is found in the next step.
  const party = lc.requestedConfirmationPartyDetails;
  // Picks the code that belongs to the requested party. A letter that names none is treated as
  // ABK, which has no code. With COB and a `confirmingBankCode` of "X", the result is "X", and the
  // bank details come from `banks["X"]`. With null, or if the chosen code is missing, they come
  // from `party`.
  const partyCode = { ABK: null, ATB: lc.advisingThroughBankCode, COB: lc.confirmingBankCode }[lc.requestedConfirmationParty ?? "ABK"];
  // A missing instruction also counts as confirmed here, since only "WITHOUT" turns off the two
  // rows about the party that confirms.
  const isConfirmed = lc.confirmationInstruction !== "WITHOUT";
  // The applicant may be missing from the names. The party's id then serves as the name, and there
  // is no address. An applicant without an address gives the lines of an empty one.
  const own = {
    name: applicant?.personalDetails.fullName ?? lc.partyId,
    address: applicant && addressLines(applicantAddress(applicant) ?? {}),
  };
  // The counterparty's name and address are stored in the letter itself, so they don't depend on
  // the names passed in.
  const other = { name: lc.counterPartyName, address: linesOf(lc.counterPartyAddress) };
  // The own party and the counterparty swap roles for an export: there the counterparty applies
  // and the own party is paid. Any type other than "Export", even a missing one, is treated like
  // an import.
  const [applying, paid] = lc.lcType === "Export" ? [other, own] : [own, other];
  // The order here is the order of display. A row with only a heading opens a section, and the
  // rows in `state` come right after the first heading. Amount, exposure and presentation days are
  // tested against null, so that 0 still appears. A `bankAddress` is one text with its lines
  // joined by "_": "A_B_C" becomes three lines. If it's empty, the bank is looked up by
  // `availableWith` instead. For a missing code, the lookup uses an empty key.
  return [
    { heading: nls.heading.lcDetails },
    ...state,
    { label: labels.lcAmount, value: amount.amount != null && { amount: amount.amount, currency: amount.currency }, main: true },
    { label: labels.beneficiaryName, value: paid.name, main: true },
    { label: labels.product, value: product ?? lc.productId },
    { label: labels.branchID, value: branch ?? lc.branchId },
    { label: labels.applicantName, value: applying.name },
    { label: labels.applicantDetails, value: applying.address },
    { label: labels.beneficiaryDetails, value: paid.address },
    {
      label: labels.tolerance,
      value: [percent(labels.aboveTolaranceWithPercent, lc.toleranceAbove), percent(labels.underTolaranceWithPercent, lc.toleranceUnder)],
    },
    { label: labels.totalExposure, value: lc.exposure?.amount != null && formatCurrency(lc.exposure.amount, lc.exposure.currency) },
    { label: labels.dateofExpiry, value: lc.expiryDate },
    { label: labels.placeOfExpiry, value: lc.expiryPlace },
    { label: labels.creditAvailableBy, value: lc.transferableType, options: optionsOf(details.transferableType) },
    {
      label: labels.creditAvailableWith,
      value: lc.bankAddress ? lc.bankAddress.split("_") : bankLines(lc.availableWith, banks[lc.availableWith ?? ""]),
    },
    { label: labels.confirmationInstruction, value: lc.confirmationInstruction, options: optionsOf(nls.confirmationInstruction) },
    isConfirmed && {
      label: labels.requestedConfirmationParty,
      value: lc.requestedConfirmationParty,
      options: optionsOf(nls.requestedConfirmationParty),
    },
    isConfirmed && {
      label: labels.bankDetails,
      value: partyCode ? bankLines(partyCode, banks[partyCode]) : party && [party.name, ...linesOf(party.branchAddress)],
    },
    { label: labels.revolving, value: yesOrNo(lc.revolving === "true") },
    ...(revolving && lc.revolving === "true"
      ? [
          { label: labels.revolvingType, value: labels[revolving.revolvingType] },
          { label: labels.repeatFrequency, value: revolving.frequency && `${revolving.frequency} ${labels[revolving.frequencyUnit]}` },
          { label: labels.autoReinstatement, value: yesOrNo(revolving.autoReinstatement) },
          { label: labels.cumulative, value: yesOrNo(revolving.cumulative) },
        ]
      : []),
    { label: labels.transferable, value: yesOrNo(lc.transferable === "true") },
    { label: labels.drafts, value: yesOrNo(!!lc.draftsRequired) },
    { heading: nls.heading.shipmentDetails },
    { label: shipment.labels.shipmentFrom, value: shipped?.source },
    { label: shipment.labels.portOfLoading, value: shipped?.loadingPort },
    { label: shipment.labels.shipmentTo, value: shipped?.destination },
    { label: shipment.labels.portOfDischarge, value: shipped?.dischargePort },
    { label: shipment.labels.latestShipmentDate, value: shipped?.latestShipmentDate },
    { label: shipment.labels.shipmentPeriod, value: shipped?.shipmentPeriod },
    { label: shipment.labels.partialShipment, value: shipped?.partial, options: allowance },
    { label: shipment.labels.transShipment, value: shipped?.transShipment, options: allowance },
    { heading: nls.heading.documents },
    { label: documentTexts.labels.incoterm, value: lc.incoterm && joinTexts([lc.incoterm, incoterm], " – ") },
    {
      label: documentTexts.labels.documentsPresented,
      value: lc.presentationDays != null && format(documentTexts.labels.documentsPresentedInDays, { noOfDays: lc.presentationDays }),
    },
    { heading: nls.heading.instructions },
    { label: instructions.labels.advBankSwiftCode, value: bankLines(lc.swiftId, banks[lc.swiftId ?? ""]) },
    { label: instructions.labels.chargesBorneBy, value: lc.chargesBorneBy && instructions.labels[lc.chargesBorneBy] },
    { label: instructions.labels.chargesAccount, value: lc.chargingAccountId },
    { label: instructions.labels.chargesFromBeneficiary, value: lc.chargesFromBeneficiary },
    { label: instructions.labels.modeOfDelivery, value: lc.modeOfDelivery && instructions.labels[lc.modeOfDelivery] },
    { label: instructions.labels.instructionsToBank, value: lc.remarks },
  ];
}

/** Returns the few rows that the confirm screen repeats. */
export const confirmedRows = (lc: LetterOfCredit, { applicant, product }: LetterNames): SectionedRows => [
  { label: labels.applicantName, value: applicant?.personalDetails.fullName ?? lc.partyId },
  { label: labels.beneficiaryName, value: lc.counterPartyName },
  { label: labels.product, value: product ?? lc.productId },
  { label: labels.dateofExpiry, value: lc.expiryDate },
  { label: common.labels.amount, value: { amount: lc.amount.amount!, currency: lc.amount.currency } },
  { label: instructions.labels.advBankSwiftCode, value: lc.swiftId },
];
