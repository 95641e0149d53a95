import type { Amount } from "@/base-models/values";
import type { AttachedDocument, ContractPapers, TradeContract } from "@/records/trade-finance";
import type { User } from "../../data/users";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { type Area, get, put, task } from "../../server/resource";
import { listOf, recordOf } from "../../server/shape";
import { attached } from "./documents";

type Held = TradeContract & { attachedDocuments?: AttachedDocument[] };

interface Settings<T> {
  /** Finds the contract with this number. Refused if the user can't see it. */
  find: (user: User, id: string) => T;
  /** The name of the member that contains charges and commissions in responses. */
  charges: string;
  /** How further documents are accepted. Missing if customers can't send any. */
  documents?: {
    task: [code: string, name: string];
    /** The data of the contract that its advices also show. */
    summary: (contract: T) => { amount: Amount };
    answer: (contract: T) => object;
    refusedFor?: (contract: T) => boolean;
  };
}

/** A contract without its charges, messages and advices, which have addresses of their own. */
export function termsOf<T extends ContractPapers>({ charges, commissions, swiftMessages, advices, ...terms }: T) {
  return terms;
}

/** The resources that all contracts have: charges, messages, advices, and the documents that the customer sends later. */
export function contractResources<T extends Held>(address: string, { find, charges, documents }: Settings<T>): Area {
  const of = `${address}/{contractId}` as const;
  return [
    get(`${of}/charges`, ({ user, contractId }) => {
      const contract = find(user, contractId);
      return { [charges]: [{ charges: contract.charges, commissions: contract.commissions }] };
    }),
    get(`${of}/swiftMessages`, ({ user, contractId }) => ({
      swiftMessageDTOs: find(user, contractId).swiftMessages.map(({ message, ...listed }) => listed),
    })),
    get(`${of}/swiftMessages/{messageId}`, ({ user, contractId, messageId }) => ({
      swiftMessageDTO: findOrRefuse(find(user, contractId).swiftMessages, messageId),
    })),
    get(`${of}/advices`, ({ user, contractId }) => ({ adviceDTOs: find(user, contractId).advices })),
    get(`${of}/advices/{adviceId}`, ({ user, contractId, adviceId }) => {
      const contract = find(user, contractId);
      return { contract: contractId, ...findOrRefuse(contract.advices, adviceId), ...documents?.summary(contract) };
    }),
    documents ? documentUpdate(of, find, documents) : [],
  ];
}

const update = {
  "attachedDocuments?": listOf(recordOf<AttachedDocument>("contentId")),
  "deletedDocuments?": listOf(recordOf<AttachedDocument>("contentId")),
  // The form also sends these, but the bank uses its own data.
  "counterPartyName?": "text",
  "beneName?": "text",
  "amount?": "amount",
  "contractAmount?": "amount",
} as const;

function documentUpdate<T extends Held>(
  of: `${string}/{contractId}`,
  find: Settings<T>["find"],
  { task: [code, name], summary, answer, refusedFor }: NonNullable<Settings<T>["documents"]>,
): Area {
  const goneFrom = ({ attachedDocuments = [] }: T, documents: readonly AttachedDocument[] = []) =>
    documents.map(
      ({ contentId }) =>
        attachedDocuments.find((document) => document.contentId.value === contentId.value) ??
        refuse("PERN_TFD_0002", "This document isn't attached to the contract."),
    );
  return task(
    code,
    name,
    put(`${of}/documents`, update, ({ user, contractId, body }) => {
      const contract = find(user, contractId);
      if (refusedFor?.(contract)) refuse("PERN_TFD_0003", "Document cannot be attached. Please contact the bank for details.");
      const gone = goneFrom(contract, body.deletedDocuments);
      const added = attached(user, body.attachedDocuments);
      if (!gone.length && !added.length) refuse("PERN_TFD_0004", "Nothing was attached or removed.");
      contract.attachedDocuments = [...(contract.attachedDocuments ?? []).filter((document) => !gone.includes(document)), ...added];
      return answer(contract);
    }),
    {
      single: true,
      lists: ({ user, contractId }) => ({ amount: summary(find(user as User, contractId)).amount, creditAccountName: contractId }),
    },
  );
}
