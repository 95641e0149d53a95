import type { PendingRequest } from "@/base-models/request";
import type { Amount, Identifier } from "@/base-models/values";
import type { Approver } from "@/records/approval-rules";

export type ApprovalDecision = "APPROVE" | "REJECT" | "MODIFY";

export interface ApprovalStep {
  action: "INITIATE" | ApprovalDecision | "PROCESS";
  date: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  remarks?: string;
  status?: "S" | "F";
}

/** The lists into which requests are sorted. What is of none of these stands with those about accounts. */
export type RequestKind =
  | "ACCOUNT_FINANCIAL"
  | "AMOUNT_FINANCIAL"
  | "PAYMENTS"
  | "ELECTRONIC_BILL_PAYMENTS"
  | "BULK_FILE"
  | "BULK_RECORD"
  | "AMT_FINANCIAL_BULK_RECORD"
  | "TRADE_FINANCE"
  | "FOREX_DEAL"
  | "LIQUIDITY_MANAGEMENT"
  | "CREDIT_FACILITY"
  | "ACCOUNT_NON_FINANCIAL"
  | "NON_FINANCIAL_BULK_FILE"
  | "NON_FINANCIAL_BULK_RECORD"
  | "BULK_RECORD_ADMIN"
  | "PAYEE_BILLER"
  | "BILLER_MAINTENANCE"
  | "TRADE_FINANCE_MAINTENANCE"
  | "OTHER_TRANSACTION"
  | "PARTY_MAINTENANCE"
  | "ADMIN_MAINTENANCE"
  | (string & {});

/** A transaction that waits for approval, or went through it. */
export interface Transaction extends PendingRequest {
  /** Its kind, which is also that of its list. */
  discriminator: RequestKind;
  taskDTO: { id: string; name: string };
  /** The request makes a record that isn't there yet. */
  isNew?: boolean;
  isDeletion?: boolean;
  /** The request by which its maker has gone on with this one, which was sent back to him. */
  replacedBy?: string;
  /** The number under which the bank has carried it out. */
  externalReferenceId?: string;
  valueDate: string;
  partyName?: string;
  createdBy: string;
  /**
   * The request as its maker sent it: the members of its body and, under their names, the values of its address, such as `paymentId`, and of its
   * query. By them its review reads the rest. An account or a card stands there as `{ value, displayValue }`, a password or PIN doesn't.
   */
  transactionSnapshot: Record<string, unknown>;
  amount?: Amount;
  accountId?: Identifier;
  creditAccountId?: Identifier;
  creditAccountName?: string;
  /** What only the list of its kind shows. */
  more?: Record<string, unknown>;
  approvalDetails: {
    status: "PENDING_APPROVAL" | "REJECTED" | "APPROVED" | "INITIATED" | "COMPLETED" | "EXPIRED" | "MODIFICATION_REQUESTED";
    countOfApprovals: number;
    /** Who has to approve, one after the other. */
    levels?: { userGroup: Approver }[];
    remarks?: string;
  };
  /** What became of it, or how far it is: done, on its way, failed. With "exec" it was approved, and failed since, or is still to come. */
  processingDetails: {
    status?: "S" | "P" | "F";
    currentStep?: "approval" | "exec" | (string & {});
    /** How many of the payments or records in it the bank has carried out, and how many it has refused. `errors` says why. */
    succeeded?: number;
    failed?: number;
  };
  steps?: ApprovalStep[];
  errors?: { errorMessage: string }[];
  /** The requests that waited when this was asked for, and may be the same by mistake. */
  alike?: string[];
}
