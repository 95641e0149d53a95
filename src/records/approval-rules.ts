export type ApprovalRuleType = "FINANCIAL" | "NONFINANCIAL" | "AMOUNT_FINANCIAL" | "ADMINISTRATION" | "MAINTENANCE";

/** A condition that a transaction has to meet for the rule to apply: its task, its account or the range of its amount. */
export interface ApprovalCriterion {
  ruleCriteriaName: "TRANSACTION" | "ACCOUNT" | "AMOUNT";
  value?: string;
  fromAmount?: number;
  toAmount?: number;
  currency?: string;
}

export interface ApprovalRule {
  ruleId?: string;
  /** The rule's code, which can't be changed later. */
  ruleName: string;
  description: string;
  partyId: string | null;
  version: number | null;
  ruleType: ApprovalRuleType;
  /** The user or group whose transactions the rule applies to. */
  initiator: Approver;
  ruleCriteriaDTOs: ApprovalCriterion[];
  approvalRequired: boolean;
  workflowDto?: { workFlowId: string; name: string };
}

/** A single user, or a group. If a group has to approve, any of its members can do so. */
export interface Approver {
  /** True for a single user, who is listed in `users`. */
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
  /** True if the group stands for a single user. */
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
  /** The approvers, in the order in which they have to approve. */
  steps: { sequenceNo: number | string; userGroup: Approver }[];
}

/** How many approvers a company's tax payments need: one (`S`) or several (`M`). */
export interface TaxLevel {
  customerId: string;
  txnId: string;
  tax_flag: "S" | "M" | "";
}
