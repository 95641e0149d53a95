import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { AttachedDocument, ContractAdvice, ContractCharge, ContractPapers, SwiftMessage } from "@/records/trade-finance";

/** The number and type of a contract. */
export interface ContractPlace {
  kind: "letterofcredits" | "bankguarantees" | "bills";
  id: string;
}

/** The terms of a contract. Its charges, messages and advices are read separately. */
export type ContractTerms<Contract> = Omit<Contract, keyof ContractPapers>;

export interface ContractCharges {
  charges?: readonly ContractCharge[];
  commissions?: readonly ContractCharge[];
}

/**
 * Reads the charges and commissions of a contract. The name of their list begins differently for each type of contract, but always ends
 * with `ChargesDTOs`.
 */
export async function fetchContractCharges({ kind, id }: ContractPlace): Promise<ContractCharges> {
  const answer: Record<string, Partial<ContractCharges>[] | undefined> = await baseService.fetch({ url: `${kind}/{id}/charges` }, { id });
  const [first] = Object.entries(answer).find(([name]) => name.endsWith("ChargesDTOs"))?.[1] ?? [];
  return { charges: first?.charges ?? [], commissions: first?.commissions ?? [] };
}

export const fetchSwiftMessages = ({ kind, id }: ContractPlace): Promise<readonly Omit<SwiftMessage, "message">[]> =>
  fetchList("swiftMessageDTOs", { url: `${kind}/{id}/swiftMessages` }, { id });

export const fetchSwiftMessage = ({ kind, id }: ContractPlace, messageId: string): Promise<SwiftMessage> =>
  fetchRecord("swiftMessageDTO", { url: `${kind}/{id}/swiftMessages/{messageId}` }, { id, messageId });

export const fetchContractAdvices = ({ kind, id }: ContractPlace): Promise<readonly ContractAdvice[]> =>
  fetchList("adviceDTOs", { url: `${kind}/{id}/advices` }, { id });

export const downloadContractAdvice = ({ kind, id }: ContractPlace, adviceId: string): Promise<void> =>
  baseService.downloadFile({ url: `${kind}/{id}/advices/{adviceId}?media=application/pdf` }, { id, adviceId });

/** The changed documents of a contract. By the other members, the approver's page recognises the type of contract. */
export interface ContractDocumentUpdate {
  attachedDocuments?: readonly AttachedDocument[];
  deletedDocuments?: readonly AttachedDocument[];
  counterPartyName?: string;
  amount?: Amount;
  beneName?: string;
  contractAmount?: Amount;
}

/** The contracts to which documents can be attached. */
export type DocumentedPlace = ContractPlace & { kind: "bankguarantees" | "letterofcredits" };

export const documentsOf = (kind: DocumentedPlace["kind"]) => ({ url: `${kind}/{id}/documents` }) as const;

export const updateContractDocuments = ({ kind, id }: DocumentedPlace, update: ContractDocumentUpdate): Promise<Answer> =>
  baseService.update({ ...documentsOf(kind), body: update }, { id });

export interface AmountCriteria {
  fromAmount: number | null;
  toAmount: number | null;
}
