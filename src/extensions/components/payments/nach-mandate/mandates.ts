/*
 * Fetches mandates, deletes them and lays out the rows that the details and the review have in
 * common. Reading and deleting one mandate share the address `oneMandate`, which the details
 * screen also uses to look for a pending approval. A deletion brings along its own way to find out
 * later whether it arrived.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nls } from "./texts";

const version = "cz/v1";

/** Permission to collect payments from an account through the clearing house. */
interface Mandate {
  umrn: string;
  accountId: Identifier;
  beneficiaryName: string;
  beneficiaryAccount: string;
  startDate: string;
  endDate: string;
  amount: Amount;
  /**
   * The last part admits other statuses too, while editors still suggest the two that the code
   * compares with.
   */
  status: "Active" | "Pending Deletion" | (string & {});
  deletionDate?: string;
}

export const fetchMandates = (): Promise<Mandate[]> => fetchList("mandates", { url: "nachMandates", version });

export const oneMandate = { url: "nachMandates/{umrn}", version } as const;

export const fetchMandate = (umrn: string): Promise<Mandate> => fetchRecord("mandate", oneMandate, { umrn });

/**
 * `lookUpDeleted` is a constant defined further down. That works because it's only used once a
 * deletion is under way.
 */
export const deleteMandate = (umrn: string): Promise<Answer> =>
  baseService.remove({ ...oneMandate, findOutcome: () => lookUpDeleted(umrn) }, { umrn });

/** Finds out whether the bank has received the deletion. The mandate remains until the clearing house has released it. */
const lookUpDeleted = async (umrn: string) =>
  (await fetchMandate(umrn)).status === "Pending Deletion" ? { status: { result: "SUCCESSFUL" } } : undefined;

export const mandateRows = (mandate: Mandate): SectionedRows => [
  { label: nls.umrnNo, value: mandate.umrn },
  { label: nls.accountNo, value: mandate.accountId },
  { label: nls.amount, value: mandate.amount },
  { label: nls.startenddate, value: [mandate.startDate, mandate.endDate] },
  { heading: nls.beneficiarydetails },
  { label: nls.beneName, value: mandate.beneficiaryName },
  { label: nls.beneAcc, value: mandate.beneficiaryAccount },
];
