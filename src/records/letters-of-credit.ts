import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { type CallOptions, omitEmpty } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchIncoterms, readTradeNames, type TradeNames } from "@/records/trade-applications";
import type { AmountCriteria, ContractTerms } from "@/records/trade-contracts";
import {
  amended,
  type ContractStatus,
  type IssuedLetterOfCredit,
  type LetterOfCredit,
  type LetterOfCreditAmendment,
  type LetterOfCreditProduct,
} from "@/records/trade-finance";

export const fetchLetterProduct = (productId: string): Promise<LetterOfCreditProduct> =>
  fetchRecord("letterOfCreditProductDTO", { url: "products/letterofcredits/{productId}" }, { productId });

/** Names for the codes in a letter of credit. */
export interface LetterNames extends TradeNames {
  product?: string;
  incoterm?: string;
}

export async function readLetterNames(lc: LetterOfCredit): Promise<LetterNames> {
  const { swiftId, availableWith, advisingThroughBankCode, confirmingBankCode } = lc;
  const [names, product, incoterms] = await Promise.all([
    readTradeNames(lc.partyId.value!, lc.branchId, [swiftId, availableWith, advisingThroughBankCode, confirmingBankCode]),
    lc.productId ? unlessLate(() => fetchLetterProduct(lc.productId)) : undefined,
    lc.incoterm ? unlessLate(() => fetchIncoterms(lc.incoterm)) : undefined,
  ]);
  return { ...names, product: product?.name, incoterm: incoterms?.[0]?.description };
}

export type LetterDirection = IssuedLetterOfCredit["lcType"];

export type ViewedLetter = ContractTerms<IssuedLetterOfCredit>;

/** An amount that was drawn under a letter of credit. */
interface Availment {
  availmentId: string;
  availmentDate: string;
  description: string;
  availmentAmount: Amount;
}

/** A letter of credit, as returned in lists. */
export interface ListedLetter {
  id: string;
  applicantName: string;
  beneName: string;
  amount: Amount;
  outstandingAmount: Amount;
  totalAvailment: Amount;
  availments?: readonly Availment[];
  expiryDate: string;
  contractStatus: ContractStatus;
  drawingStatus: "Partial" | "Full" | "Undrawn";
  expiryStatus: "expired" | "notexpired";
}

export interface LetterCriteria extends AmountCriteria {
  lcNumber: string;
  applicantName: string;
  beneName: string;
  lcStatus: ContractStatus | "";
  drawingStatus: ListedLetter["drawingStatus"] | "";
  expiryStatus: ListedLetter["expiryStatus"] | "";
}

export const searchLetters = (lcType: LetterDirection, criteria: LetterCriteria): Promise<readonly ListedLetter[]> =>
  fetchList("letterOfCreditDTOs", { url: "letterofcredits", query: omitEmpty({ lcType, ...criteria }) });

/** Reads the current letter of credit or, with a version number, the one before a later amendment. */
export const fetchLetter = (id: string, versionNo?: number, how?: CallOptions): Promise<ViewedLetter> =>
  fetchRecord("letterOfCredit", { url: "letterofcredits/{id}", query: { versionNo }, ...how, lists: ["goods", "document"] }, { id });

/** An amendment as it's sent. The bank adds its number and date. */
export type AskedAmendment = Omit<LetterOfCreditAmendment, "id" | "amendmentDate">;

/**
 * Reads an amendment of a letter of credit. Amendments of an export that the customer hasn't answered yet are kept separately, and are
 * requested with the query `amendStatus=UNCONFIRMED&authStatus=UNAUTHORIZED`.
 */
export async function fetchAmendment(lcId: string, amendmentId: string, direction: LetterDirection): Promise<LetterOfCreditAmendment> {
  type Found = { letterOfCreditAmendment?: LetterOfCreditAmendment };
  const ids = { lcId, amendmentId };
  const url = "letterofcredits/{lcId}/amendments/{amendmentId}";
  const read = (asked: "" | "?amendStatus=UNCONFIRMED&authStatus=UNAUTHORIZED"): Promise<Found> =>
    baseService.fetch({ url: `${url}${asked}` as const, showMessage: !asked }, ids);
  const waiting = direction === "Export" ? await unlessFailed(() => read("?amendStatus=UNCONFIRMED&authStatus=UNAUTHORIZED")) : undefined;
  return (waiting?.letterOfCreditAmendment ?? (await read("")).letterOfCreditAmendment)!;
}

/** A letter of credit before and after an amendment, with names for the codes in both. */
export interface Amended {
  before: ViewedLetter;
  after: ViewedLetter;
  names: LetterNames;
}

export async function readAmended(amendment: AskedAmendment): Promise<Amended> {
  const before = await fetchLetter(amendment.lcId, amendment.versionNo);
  const after = amended(before, amendment);
  const [old, names] = await Promise.all([readLetterNames(before), readLetterNames(after)]);
  return { before, after, names: { ...names, banks: { ...old.banks, ...names.banks } } };
}
