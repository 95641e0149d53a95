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

/** The kinds of requests, each with a list of its own. Requests of any other kind are listed with those about accounts. */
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

/** A transaction that needs approval, whether it's still pending or has been decided on. */
export interface Transaction extends PendingRequest {
  /** The kind of request, which is also that of its list. */
  discriminator: RequestKind;
  taskDTO: { id: string; name: string };
  /** True if the request creates a new record. */
  isNew?: boolean;
  isDeletion?: boolean;
  /** ID of the request that has replaced this one, after this one was sent back to its maker. */
  replacedBy?: string;
  /** The number under which the bank has carried out the request. */
  externalReferenceId?: string;
  valueDate: string;
  partyName?: string;
  createdBy: string;
  /**
   * The request as its maker sent it: the members of its body, and the values in its address (e.g. `paymentId`) and query, by name. The
   * review uses them to read everything else. Accounts and cards are returned as `{ value, displayValue }`. Passwords and PINs are omitted.
   */
  transactionSnapshot: Record<string, unknown>;
  amount?: Amount;
  accountId?: Identifier;
  creditAccountId?: Identifier;
  creditAccountName?: string;
  /** Additional values that only the list for this kind of request shows. */
  more?: Record<string, unknown>;
  approvalDetails: {
    status: "PENDING_APPROVAL" | "REJECTED" | "APPROVED" | "INITIATED" | "COMPLETED" | "EXPIRED" | "MODIFICATION_REQUESTED";
    countOfApprovals: number;
    /** The approvers, in the order in which they have to approve. */
    levels?: { userGroup: Approver }[];
    remarks?: string;
  };
  /**
   * The progress of the request. `S`: done, `P`: in progress, `F`: failed. If `currentStep` is `exec`, the request was approved: `F` then
   * means that the bank couldn't carry it out, `P` that it hasn't finished yet.
   */
  processingDetails: {
    status?: "S" | "P" | "F";
    currentStep?: "approval" | "exec" | (string & {});
    /**
     * For several payments or records in one request: how many of them the bank has carried out. `failed` is the number that it refused,
     * and `errors` contains the reasons.
     */
    succeeded?: number;
    failed?: number;
  };
  steps?: ApprovalStep[];
  errors?: { errorMessage: string }[];
  /** IDs of the requests that were pending when this one was made, and may be the same by mistake. */
  alike?: string[];
}
