import { QueryPairs } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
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

const asked = (lcType: Direction, criteria: LetterCriteria) =>
  new QueryPairs(Object.entries({ lcType, ...criteria }).flatMap(([name, value]) => (value ? [[name, value] as const] : [])));

export async function searchLetters(lcType: Direction, criteria: LetterCriteria): Promise<readonly ListedLetter[]> {
  const answer: { letterOfCreditDTOs?: ListedLetter[] } = await baseService.fetch(
    { url: "letterofcredits?{criteria}" },
    { criteria: asked(lcType, criteria) },
  );
  return answer.letterOfCreditDTOs ?? [];
}

export const downloadLetters = (lcType: Direction, criteria: LetterCriteria): Promise<void> =>
  baseService.downloadFile({ url: "letterofcredits?{criteria}&media=application/pdf" }, { criteria: asked(lcType, criteria) });

export async function fetchLetter(id: string): Promise<ViewedLetter> {
  const answer: { letterOfCredit: ViewedLetter } = await baseService.fetch({ url: "letterofcredits/{id}" }, { id });
  return answer.letterOfCredit;
}

/** A letter of credit as it was before a later amendment. */
export async function fetchVersion(id: string, versionNo: number): Promise<ViewedLetter> {
  const answer: { letterOfCredit: ViewedLetter } = await baseService.fetch({ url: "letterofcredits/{id}", query: { versionNo } }, { id });
  return answer.letterOfCredit;
}

export async function fetchAmendments(id: string): Promise<readonly LetterOfCreditAmendment[]> {
  const answer: { letterOfCreditAmendments?: LetterOfCreditAmendment[] } = await baseService.fetch(
    { url: "letterofcredits/{id}/amendments" },
    { id },
  );
  return answer.letterOfCreditAmendments ?? [];
}

export async function fetchBillsUnder(id: string): Promise<readonly ContractTerms<TradeBill>[]> {
  const answer: { billDTOs?: ContractTerms<TradeBill>[] } = await baseService.fetch({ url: "letterofcredits/{id}/bills" }, { id });
  return answer.billDTOs ?? [];
}

export async function fetchGuaranteesUnder(id: string): Promise<readonly ContractTerms<IssuedGuarantee>[]> {
  const answer: { bankGuaranteeDTOs?: ContractTerms<IssuedGuarantee>[] } = await baseService.fetch(
    { url: "letterofcredits/{id}/guarantees" },
    { id },
  );
  return answer.bankGuaranteeDTOs ?? [];
}
