import { compareStructural } from "mobx";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { AskedAmendment, LetterNames, ViewedLetter } from "@/records/letters-of-credit";
import { amendable, amended, dependentMembers, type LetterOfCredit } from "@/records/trade-finance";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { type LetterApplication, letterApplication, letterRecord } from "./application";
import { letterRows } from "./rows";

const recordOf = (lc: ViewedLetter) => letterRecord(letterApplication(lc.amount.currency, lc));

const groups = Object.entries(dependentMembers).map(([choice, names]) => [choice, ...names] as (keyof LetterOfCredit)[]);

/**
 * Returns the choices that the user hasn't changed, with the members that depend on them. They aren't sent, as the bank may have further
 * values there that the form doesn't show, such as banks of its own.
 */
function untouched(lc: ViewedLetter, record: LetterOfCredit): readonly (keyof LetterOfCredit)[] {
  const begun = recordOf(lc);
  return groups.filter((group) => group.every((name) => compareStructural(record[name], begun[name]))).flat();
}

/**
 * Applies an amendment that was requested for an earlier version to the current letter of credit. Terms that the amendment didn't change
 * stay as they are now.
 */
export function amendedSince(now: ViewedLetter, then: ViewedLetter, amendment: AskedAmendment): ViewedLetter {
  const asked = amended(then, amendment);
  const [begun, record] = [recordOf(then), recordOf(asked)];
  const kept = untouched(then, record);
  const isLeft = (name: keyof LetterOfCredit) =>
    groups.flat().includes(name) ? kept.includes(name) : compareStructural(record[name], begun[name]);
  const { goods, document, billingDrafts } = now;
  const changes = amendable.filter((name) => !isLeft(name)).map((name) => [name, asked[name]]);
  const shipment = Object.entries(record.shipmentDetails).filter(
    ([name, value]) => value !== begun.shipmentDetails[name as keyof typeof begun.shipmentDetails],
  );
  return amended(now, {
    goods,
    document,
    billingDrafts,
    ...Object.fromEntries(changes),
    shipmentDetails: { ...now.shipmentDetails, ...Object.fromEntries(shipment) },
    newAmount: isLeft("amount") ? now.amount : asked.amount,
    newExpiryDate: isLeft("expiryDate") ? now.expiryDate : asked.expiryDate,
  });
}

/**
 * Returns the details of the bank that is asked to confirm, even if it was entered by its code. An application, in contrast, only contains
 * the code.
 */
function confirmingBank({ party: { by, bank } }: LetterApplication, { requestedConfirmationPartyDetails: named }: LetterOfCredit) {
  if (by !== "SWIFTCODE" || !bank) return named;
  const { status, ...record }: typeof bank & { status?: object } = bank; // the status of the response with which the bank was looked up
  return { ...record, branchAddress: { line1: "", ...record.branchAddress } };
}

/** Returns the amendment that changes a letter of credit into the one in the form. */
export function amendmentOf(lc: ViewedLetter, application: LetterApplication, narrative: string): AskedAmendment {
  const record = letterRecord(application);
  const kept = untouched(lc, record);
  const changes = amendable.filter((name) => !kept.includes(name)).map((name) => [name, record[name]]);
  return {
    ...(Object.fromEntries(changes) as Partial<AskedAmendment>),
    ...(!kept.includes("requestedConfirmationPartyDetails") && { requestedConfirmationPartyDetails: confirmingBank(application, record) }),
    toleranceAbove: record.toleranceAbove ?? (lc.toleranceAbove && 0),
    toleranceUnder: record.toleranceUnder ?? (lc.toleranceUnder && 0),
    lcId: lc.id,
    versionNo: lc.versionNo,
    counterPartyName: lc.counterPartyName,
    newAmount: record.amount as Amount,
    newExpiryDate: record.expiryDate,
    narrative,
  };
}

export const amendments = { url: "letterofcredits/{lcId}/amendments" } as const;

export const initiateAmendment = ({ lcId, ...amendment }: AskedAmendment): Promise<Answer> =>
  baseService.add({ ...amendments, dedupeKey: [], body: emptyToNull({ lcId, ...amendment }) }, { lcId });

const { labels } = details;

/** The labels of the rows that an amendment can change, by their labels for the letter of credit itself. */
const newLabels: Record<string, string> = {
  [labels.lcAmount]: nls.labels.newAmount,
  [labels.tolerance]: labels.newTolerance,
  [labels.totalExposure]: labels.totalExposure,
  [labels.dateofExpiry]: details.amendments.newExpiryDate,
  [labels.confirmationInstruction]: labels.confirmationInstruction,
  [labels.requestedConfirmationParty]: labels.requestedConfirmationParty,
  [labels.bankDetails]: labels.bankDetails,
  [labels.drafts]: labels.drafts,
  [shipment.labels.shipmentFrom]: shipment.labels.newShipmentFrom,
  [shipment.labels.portOfLoading]: shipment.labels.newPortOfLoading,
  [shipment.labels.shipmentTo]: shipment.labels.newShipmentTo,
  [shipment.labels.portOfDischarge]: shipment.labels.newPortOfDischarge,
  [shipment.labels.latestShipmentDate]: shipment.labels.newShipmentDate,
  [shipment.labels.shipmentPeriod]: shipment.labels.newShipmentPeriod,
  [shipment.labels.partialShipment]: shipment.labels.partialShipment,
  [shipment.labels.transShipment]: shipment.labels.transShipment,
  [instructions.labels.chargesBorneBy]: instructions.labels.chargesBorneBy,
  [instructions.labels.chargesAccount]: instructions.labels.chargesAccount,
  [instructions.labels.chargesFromBeneficiary]: instructions.labels.chargesFromBeneficiary,
};

/** Labels for values that an amendment removes without a new one, if the usual label only fits a new value. */
const gone: Record<string, string> = {
  [shipment.labels.latestShipmentDate]: shipment.labels.previousShipmentDate,
  [shipment.labels.shipmentPeriod]: shipment.labels.previousShipmentPeriod,
};

/** Returns the rows of a letter of credit that an amendment can change. */
export const termRows = (lc: LetterOfCredit, names: LetterNames): SectionedRows =>
  letterRows(lc, names).map((row) => {
    if (!row || "heading" in row) return row;
    const label = newLabels[row.label];
    return label && { ...row, label, was: gone[row.label] ?? row.label };
  }) as SectionedRows;
