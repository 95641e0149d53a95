import { catalogue, hasAspect } from "../data/tasks";
import type { User } from "../data/users";
import { digits } from "./digits";
import { Refusal, refuse } from "./refusal";
import type { Task } from "./resource";
import type { Amount } from "./shape";
import { stored } from "./state";

/** A change that waits for approval or went through it, as the approvals screens read it. */
export interface TransactionDTO {
  transactionId: string;
  discriminator: string;
  taskDTO: { id: string; name: string };
  creationDate: string;
  valueDate: string;
  partyId: User["party"]["id"];
  partyName: string;
  createdBy: string;
  createdByDetails: { firstName: string; lastName: string };
  /** What the bank will carry out: what the maker sent and what it is about, without secrets. */
  transactionSnapshot: Record<string, unknown>;
  amount?: Amount;
  accountId?: unknown;
  creditAccountId?: unknown;
  creditAccountName?: unknown;
  approvalDetails: { status: ApprovalStatus; countOfApprovals: number; approvers: string[]; remarks?: string };
  processingDetails: { status?: "S" | "P" | "F"; currentStep: "approval" | "exec" };
  errors?: { errorMessage: string }[];
}

type ApprovalStatus = "PENDING_APPROVAL" | "APPROVED" | "REJECTED" | "MODIFICATION_REQUESTED";
export type Decision = "APPROVE" | "REJECT" | "MODIFY";

/** The newest comes first. */
export const transactions = stored((): TransactionDTO[] => []);

/** How each is carried out once it's approved. */
const waiting = stored(() => new Map<TransactionDTO, () => object | Promise<object>>());

/** Larger amounts need a second approver. */
const singleApproval = 1_000_000;

export function transactionOf({ code, name, discriminator }: Task, user: User, shown: Record<string, unknown>): TransactionDTO {
  const now = new Date().toISOString();
  return {
    transactionId: digits(16),
    discriminator: discriminator ?? discriminatorOf(code, user),
    taskDTO: { id: code, name },
    creationDate: now,
    valueDate: (shown.valueDate as string) ?? now,
    partyId: user.party.id,
    partyName: user.party.personalDetails.fullName,
    createdBy: user.userName,
    createdByDetails: { firstName: user.firstName, lastName: user.lastName },
    transactionSnapshot: shown,
    amount: shown.amount as Amount | undefined,
    accountId: shown.debitAccountId ?? shown.accountId,
    creditAccountId: shown.creditAccountId,
    creditAccountName: shown.creditAccountName,
    approvalDetails: { status: "PENDING_APPROVAL", countOfApprovals: 0, approvers: [] },
    processingDetails: { currentStep: "approval" },
  };
}

/** Leaves a maker's transaction for the approvers. */
export function submit(transaction: TransactionDTO, run: () => object | Promise<object>): void {
  transactions.unshift(transaction);
  waiting.set(transaction, run);
}

/** Notes a transaction that needed nobody's approval. */
export function complete(transaction: TransactionDTO): void {
  transaction.approvalDetails.status = "APPROVED";
  transaction.processingDetails = { status: "S", currentStep: "exec" };
  transactions.unshift(transaction);
}

/**
 * A request that is no call of its own, such as an uploaded file or one of its records. A maker's waits for approval, anybody else's is
 * carried out at once. `shown` is what an approver reads; what the bank refuses fails, and is told there.
 */
export async function fileRequest(
  task: Task,
  user: User,
  shown: Record<string, unknown>,
  run: () => object | undefined | Promise<object | undefined>,
): Promise<TransactionDTO> {
  const transaction = transactionOf(task, user, shown);
  catalogue(task.code, task.name);
  if (user.duty === "maker" && hasAspect(task.code, "approval")) submit(transaction, async () => (await run()) ?? {});
  else {
    transactions.unshift(transaction);
    await carryOut(transaction, async () => (await run()) ?? {});
  }
  return transaction;
}

/** The approvals list that holds a task, by the beginning of its code. */
const lists: [RegExp, string][] = [
  [/^PC_F/, "PAYMENTS"],
  [/^PC_N|^EB_M_[CU]BR/, "PAYEE_BILLER"],
  [/^EB_F/, "ELECTRONIC_BILL_PAYMENTS"],
  [/^FU_F/, "BULK_FILE"],
  [/^FU/, "NON_FINANCIAL_BULK_FILE"],
  [/^TF/, "TRADE_FINANCE"],
  [/^(TD|RD|LN|CC|CH)_F/, "ACCOUNT_FINANCIAL"],
  [/^(TD|RD|LN|CC|CH|NM|SR)_/, "ACCOUNT_NON_FINANCIAL"],
];

const discriminatorOf = (code: string, { segment }: User) =>
  ({ ADMIN: "ADMIN_MAINTENANCE", CORPADMIN: "PARTY_MAINTENANCE" })[segment as string] ??
  lists.find(([pattern]) => pattern.test(code))?.[1] ??
  "OTHER_TRANSACTION";

export const mayDecide = (user: User, { partyId, createdBy, approvalDetails }: TransactionDTO) =>
  user.duty === "approver" &&
  user.party.id.value === partyId.value &&
  createdBy !== user.userName &&
  approvalDetails.status === "PENDING_APPROVAL" &&
  !approvalDetails.approvers.includes(user.userName);

/** Takes an approver's decision. The last approval carries the change out; what the bank then refuses counts as failed, not as rejected. */
export async function decide(transaction: TransactionDTO, user: User, decision: Decision, remarks?: string): Promise<object> {
  if (!mayDecide(user, transaction)) refuse("PERN_APP_0001", "This transaction doesn't wait for your approval.");
  const { approvalDetails, processingDetails } = transaction;
  approvalDetails.approvers.push(user.userName);
  approvalDetails.remarks = remarks;
  if (decision !== "APPROVE") {
    approvalDetails.status = decision === "REJECT" ? "REJECTED" : "MODIFICATION_REQUESTED";
    processingDetails.status = "F";
    waiting.delete(transaction);
    return {};
  }
  const needed = Number(transaction.amount?.amount ?? 0) > singleApproval ? 2 : 1;
  if (++approvalDetails.countOfApprovals < needed) {
    processingDetails.status = "P";
    return {};
  }
  const run = waiting.get(transaction)!;
  waiting.delete(transaction);
  return carryOut(transaction, run);
}

async function carryOut(transaction: TransactionDTO, run: () => object | Promise<object>): Promise<object> {
  const { approvalDetails, processingDetails } = transaction;
  approvalDetails.status = "APPROVED";
  processingDetails.currentStep = "exec";
  try {
    const answer = await run();
    processingDetails.status = "S";
    return answer;
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    processingDetails.status = "F";
    transaction.errors = [{ errorMessage: error.message }];
    return {};
  }
}
