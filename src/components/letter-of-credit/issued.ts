import { filledIn } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import type { ContractTerms } from "@/records/trade-contracts";
import type { ContractStatus, IssuedGuarantee, IssuedLetterOfCredit, LetterOfCreditAmendment, TradeBill } from "@/records/trade-finance";
import type { Amount } from "@/records/values";
import type { AmountCriteria } from "../trade-finance/contract-search";

export type Direction = IssuedLetterOfCredit["lcType"];
export type ViewedLetter = ContractTerms<IssuedLetterOfCredit>;

/** What was drawn under a letter of credit. */
export interface Availment {
  availmentId: string;
  availmentDate: string;
  description: string;
  availmentAmount: Amount;
}

/** A letter of credit as lists tell of it. */
export interface ListedLetter {
  id: string;
  applicantName: string;
  beneName: string;
  amount: Amount;
  outstandingAmount: Amount;
  totalAvailment: Amount;
  availments: readonly Availment[];
  expiryDate: string;
  contractStatus: ContractStatus;
  drawingStatus: "Partial" | "Full" | "Undrawn";
  expiryStatus: "expired" | "notexpired";
}

export interface LetterCriteria extends AmountCriteria {
  lcNumber: string;
  applicantName: string;
  beneName: string;
  lcStatus: string;
  drawingStatus: string;
  expiryStatus: string;
}

export const searchLetters = (lcType: Direction, criteria: LetterCriteria): Promise<readonly ListedLetter[]> =>
  fetchList("letterOfCreditDTOs", { url: "letterofcredits", query: filledIn({ lcType, ...criteria }) });

export const downloadLetters = (lcType: Direction, criteria: LetterCriteria): Promise<void> =>
  baseService.downloadFile({ url: "letterofcredits", query: { ...filledIn({ lcType, ...criteria }), media: "application/pdf" } });

export const fetchLetter = (id: string): Promise<ViewedLetter> => fetchRecord("letterOfCredit", { url: "letterofcredits/{id}" }, { id });

/** A letter of credit as it was before a later amendment. */
export const fetchVersion = (id: string, versionNo: number): Promise<ViewedLetter> =>
  fetchRecord("letterOfCredit", { url: "letterofcredits/{id}", query: { versionNo } }, { id });

export const fetchAmendments = (id: string): Promise<readonly LetterOfCreditAmendment[]> =>
  fetchList("letterOfCreditAmendments", { url: "letterofcredits/{id}/amendments" }, { id });

export const fetchBillsUnder = (id: string): Promise<readonly ContractTerms<TradeBill>[]> =>
  fetchList("billDTOs", { url: "letterofcredits/{id}/bills" }, { id });

export const fetchGuaranteesUnder = (id: string): Promise<readonly ContractTerms<IssuedGuarantee>[]> =>
  fetchList("bankGuaranteeDTOs", { url: "letterofcredits/{id}/guarantees" }, { id });
