export type ApprovalRuleType = "FINANCIAL" | "NONFINANCIAL" | "AMOUNT_FINANCIAL" | "ADMINISTRATION" | "MAINTENANCE";

/** What a rule asks of a transaction: its task, its account, or the range of its amount. */
export interface ApprovalCriterion {
  ruleCriteriaName: "TRANSACTION" | "ACCOUNT" | "AMOUNT";
  value?: string;
  fromAmount?: number;
  toAmount?: number;
  currency?: string;
}

export interface ApprovalRule {
  ruleId?: string;
  /** The rule's code, which stays for good. */
  ruleName: string;
  description: string;
  partyId: string | null;
  version: number | null;
  ruleType: ApprovalRuleType;
  /** Whose transactions it is for. */
  initiator: Approver;
  ruleCriteriaDTOs: ApprovalCriterion[];
  approvalRequired: boolean;
  workflowDto?: { workFlowId: string; name: string };
}

/** One user, or a group of which any member will do, as the bank keeps them. */
export interface Approver {
  /** True for a single user, who then stands in `users`. */
  unary: boolean;
  id?: string | null;
  name?: string | null;
  partyId?: string | null;
  users?: { userId?: string | null; firstName?: string | null; lastName?: string | null }[];
}

export interface UserGroup {
  id?: string;
  /** The group's code. */
  name: string;
  description: string;
  type: "ADMIN" | "CUSTOMER";
  partyId: string | null;
  /** True of a group that stands for a single user. */
  unary: boolean;
  version: number | null;
  users: { userId: string }[];
}

export interface ApprovalWorkflow {
  workFlowId: string | null;
  /** The workflow's code. */
  name: string;
  description: string;
  partyId: string | null;
  version: number | null;
  /** Who has to approve, one after the other. */
  steps: { sequenceNo: number | string; userGroup: Approver }[];
}

/** Whether one approver is enough for a company's payments of taxes (S), or several are asked for (M). */
export interface TaxLevel {
  customerId: string;
  txnId: string;
  tax_flag: "S" | "M" | "";
}
