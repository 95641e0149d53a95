import type { Requested } from "@/base-models/request";
import { fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Approver } from "@/records/approval-rules";

export interface TaskGroup {
  id: string;
  name: string;
  description: string;
  taskDTOs: { id: string; name: string }[];
}

/** The groups that limits can be set for, unless others are looked for. */
export const fetchTaskGroups = (
  query: { taskAspect: "limit" } | { name: string; description: string } = { taskAspect: "limit" },
): Promise<readonly TaskGroup[]> => fetchOnlyList({ url: "taskGroups", query, lists: ["taskDTOs"] });

export const fetchTaskGroup = (name: string): Promise<TaskGroup> =>
  fetchRecord("taskGroupDTO", { url: "taskGroups/{name}", lists: ["taskDTOs"] }, { name });

/** A transaction of the catalogue, or a group of them. */
export interface TaskNode {
  id: string;
  name: string;
  childTasks?: TaskNode[];
}

/** The transactions of a tree, which may have groups of any depth. */
export const tasksIn = (tasks: readonly TaskNode[]): TaskNode[] =>
  tasks.flatMap((task) => (task.childTasks?.length ? tasksIn(task.childTasks) : task));

interface TaskCriteria {
  /** What can be set for the transactions. */
  aspects?: "limit" | "approval" | "audit" | "2fa" | "purpose-mapping";
  taskType?: string;
  accessModule?: string;
  /** Without groups, or as a tree. */
  view?: "list" | "hierarchy";
}

/** What can be done at the bank, as its catalogue has it. */
export const fetchCatalogueTasks = <Task = TaskNode>(criteria: TaskCriteria): Promise<Task[]> =>
  fetchList("taskList", { url: "resourceTasks", query: { ...criteria } });

/** The transactions that limits can be set for. */
export const fetchLimitedTasks = (): Promise<readonly TaskNode[]> => fetchCatalogueTasks({ aspects: "limit", view: "list" });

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
export interface Transaction extends Requested {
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
  /** The request as its maker sent it. */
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
  processingDetails: { status?: "S" | "P" | "F"; currentStep?: "approval" | "exec" | (string & {}) };
  steps?: ApprovalStep[];
  errors?: { errorMessage: string }[];
  /** The requests that waited when this was asked for, and may be the same by mistake. */
  alike?: string[];
}

/** What the bank does about a transaction besides carrying it out, and whether it does. */
export interface TaskAspect {
  taskAspect:
    | "grace-period"
    | "account-access"
    | "working-window"
    | "account-relationship"
    | "limit"
    | "approval"
    | "audit"
    | "blackout"
    | "2fa"
    | "ereceipt"
    | "maintenance"
    | "currency-config"
    | "purpose-mapping"
    | (string & {});
  enabled: boolean;
}

/** A transaction of the catalogue. */
export interface CatalogueTask {
  id: string;
  name: string;
  aspects?: TaskAspect[];
}
