import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { amendable, amended, following, type LetterOfCredit, type LetterOfCreditAmendment } from "@/records/trade-finance";
import type { Amount } from "@/records/values";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { letterApplication, letterRecord } from "./application";
import { fetchVersion, type ViewedLetter } from "./issued";
import { type LetterNames, readLetterNames } from "./model";
import { letterRows } from "./rows";

/** What is sent: the bank numbers and dates it. */
export type AskedAmendment = Omit<LetterOfCreditAmendment, "id" | "amendmentDate">;

/** Choices, with what hangs on them, that the form has left as they were. The bank knows more of these than a form shows, such as its own banks. */
function untouched(lc: ViewedLetter, record: LetterOfCredit): readonly (keyof LetterOfCredit)[] {
  const begun = letterRecord(letterApplication(lc.amount.currency, lc));
  const groups = Object.entries(following).map(([choice, names]) => [choice, ...names] as (keyof LetterOfCredit)[]);
  return groups.filter((group) => group.every((name) => JSON.stringify(record[name]) === JSON.stringify(begun[name]))).flat();
}

/** What changes a letter of credit into the record that the form has made of it. */
export function amendmentOf(lc: ViewedLetter, record: LetterOfCredit, narrative: string): AskedAmendment {
  const kept = untouched(lc, record);
  const changes = amendable.filter((name) => !kept.includes(name)).map((name) => [name, record[name]]);
  return {
    ...(Object.fromEntries(changes) as Partial<AskedAmendment>),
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
  baseService.add({ ...amendments, data: JSON.stringify({ lcId, ...amendment }) }, { lcId });

/** The bank's record of an amendment. One that the customer has answered is among the others. */
export async function fetchAmendment(lcId: string, amendmentId: string): Promise<LetterOfCreditAmendment> {
  type Found = { letterOfCreditAmendment: LetterOfCreditAmendment };
  const ids = { lcId, amendmentId };
  const url = "letterofcredits/{lcId}/amendments/{amendmentId}";
  const waiting = await unlessFailed<Found>(() =>
    baseService.fetch({ url: `${url}?amendStatus=UNCONFIRMED&authStatus=UNAUTHORIZED`, showMessage: false }, ids),
  );
  const { letterOfCreditAmendment }: Found = waiting ?? (await baseService.fetch({ url }, ids));
  return letterOfCreditAmendment;
}

/** A letter of credit before and after an amendment, with the names of what either says by codes. */
export interface Amended {
  before: ViewedLetter;
  after: ViewedLetter;
  names: LetterNames;
}

export async function readAmended(amendment: AskedAmendment): Promise<Amended> {
  const before = await fetchVersion(amendment.lcId, amendment.versionNo);
  const after = amended(before, amendment);
  const [old, names] = await Promise.all([readLetterNames(before), readLetterNames(after)]);
  return { before, after, names: { ...names, banks: { ...old.banks, ...names.banks } } };
}

const { labels } = details;

/** The rows that an amendment can change, by what they are called for the letter of credit itself. */
const shown: Record<string, string> = {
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

/** What is called otherwise where an amendment leaves nothing of it. */
const gone: Record<string, string> = {
  [shipment.labels.latestShipmentDate]: shipment.labels.previousShipmentDate,
  [shipment.labels.shipmentPeriod]: shipment.labels.previousShipmentPeriod,
};

/** What an amendment is about, as it stands in a letter of credit. */
export const termRows = (lc: LetterOfCredit, names: LetterNames): SectionedRows =>
  letterRows(lc, names).map((row) => {
    if (!row || "heading" in row) return row;
    const label = shown[row.label];
    return label && { ...row, label, was: gone[row.label] ?? row.label };
  }) as SectionedRows;
