import { joinTexts } from "@/base-models/formatters";
import { valueAsText } from "@/framework/elements/api/display/value";
import { newUserChoice, type UserChoice } from "@/framework/elements/api/people/user-choice";
import { fetchReachableAccounts } from "@/records/access-levels";
import type { ApprovalCriterion, ApprovalRule, ApprovalRuleType } from "@/records/approval-rules";
import { type CatalogueTask, tasksIn } from "@/records/tasks";
import { fetchApprovableTasks } from "../approval-rules";
import { approverOf, choiceOf, named } from "../approver";
import { fetchWorkflows } from "../workflows";

/** The code for all transactions. */
export const everything = "ALL";

/** A rule as the form edits it, with a field for each criterion. */
export interface Edited extends Omit<ApprovalRule, "initiator" | "ruleCriteriaDTOs"> {
  initiator: UserChoice;
  /** The task's ID and name, joined by "~". Only the ID if the name isn't known. */
  transaction: string;
  /** The account's key. Empty if the rule applies to all accounts. */
  account: string;
  /** Null at first. The user enters 0 if the rule applies to any amount. */
  fromAmount: number | null;
  toAmount: number | null;
  currency: string;
  /** Criteria that the form doesn't know. They're sent back unchanged. */
  others: readonly ApprovalCriterion[];
}

export const newRule = (partyId: string | null, currency: string): Edited => ({
  ruleName: "",
  description: "",
  partyId,
  version: null,
  ruleType: partyId ? "FINANCIAL" : "MAINTENANCE",
  initiator: newUserChoice(),
  transaction: everything,
  account: "",
  fromAmount: null,
  toAmount: null,
  currency,
  others: [],
  approvalRequired: true,
});

export const hasAmount = (type: ApprovalRuleType): boolean => type === "FINANCIAL" || type === "AMOUNT_FINANCIAL";

export const choiceValue = ({ id, name }: CatalogueTask): string => `${id}~${name}`;

/** Returns the transactions of a type that can require approval, in one list. */
export const fetchTasks = async (type: ApprovalRuleType): Promise<CatalogueTask[]> => tasksIn(await fetchApprovableTasks(type));

/** Returns a company's accounts as options. Rules contain only the accounts' keys, which mean nothing to users. */
export const fetchAccounts = async (partyId: string | null): Promise<{ value: string; label: string }[]> =>
  (partyId ? await fetchReachableAccounts({ partyId }, ["CSA", "TRD", "LON"]) : []).map(({ accountNumber, displayName }) => ({
    value: accountNumber.value,
    label: joinTexts([valueAsText(accountNumber), displayName]),
  }));

export function sentOf({ initiator, transaction, account, fromAmount, toAmount, currency, others, ...rule }: Edited): ApprovalRule {
  const criteria: (ApprovalCriterion | false)[] = [
    { ruleCriteriaName: "TRANSACTION", value: transaction.split("~")[0] },
    !!account && { ruleCriteriaName: "ACCOUNT", value: account },
    hasAmount(rule.ruleType) &&
      !!(fromAmount || toAmount) && {
        ruleCriteriaName: "AMOUNT",
        fromAmount: fromAmount ?? 0,
        toAmount: toAmount ?? undefined,
        currency,
      },
    ...others,
  ];
  return {
    ...rule,
    workflowDto: rule.approvalRequired ? rule.workflowDto : undefined,
    initiator: approverOf(initiator),
    ruleCriteriaDTOs: criteria.filter((criterion) => criterion !== false),
  };
}

/** A rule as stored at the bank. Some banks don't return its initiator. */
type StoredRule = Omit<ApprovalRule, "initiator"> & Partial<Pick<ApprovalRule, "initiator">>;

/**
 * Converts a stored rule for the form, with the current names for its IDs. What no longer exists has the name from the rule that the bank
 * has stored.
 */
export async function editedOf(
  { ruleCriteriaDTOs, initiator, ...rule }: StoredRule,
  currency: string,
  kept?: Partial<ApprovalRule>,
): Promise<Edited> {
  const criterion = (name: ApprovalCriterion["ruleCriteriaName"]) =>
    ruleCriteriaDTOs?.find(({ ruleCriteriaName }) => ruleCriteriaName === name);
  const taskId = criterion("TRANSACTION")?.value ?? everything;
  const [tasks, workflows, [known]] = await Promise.all([
    taskId === everything ? [] : fetchTasks(rule.ruleType),
    fetchWorkflows(rule.partyId),
    initiator ? named([initiator], rule.partyId, kept?.initiator && [kept.initiator]) : [],
  ]);
  const task = tasks.find(({ id }) => id === taskId);
  const workFlowId = rule.workflowDto?.workFlowId;
  const workflow = [...workflows, kept?.workflowDto].find((one) => one?.workFlowId === workFlowId);
  const amount = criterion("AMOUNT");
  return {
    ...rule,
    workflowDto: workFlowId ? { workFlowId, name: workflow?.name ?? workFlowId } : undefined,
    initiator: known ? choiceOf(known) : newUserChoice(),
    transaction: task ? choiceValue(task) : taskId,
    account: criterion("ACCOUNT")?.value ?? "",
    fromAmount: amount?.fromAmount ?? (hasAmount(rule.ruleType) ? 0 : null),
    toAmount: amount?.toAmount ?? null,
    currency: amount?.currency ?? currency,
    others: (ruleCriteriaDTOs ?? []).filter(({ ruleCriteriaName }) => !["TRANSACTION", "ACCOUNT", "AMOUNT"].includes(ruleCriteriaName)),
  };
}
