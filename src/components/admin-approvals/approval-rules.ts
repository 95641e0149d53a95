import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { ApprovalRule, ApprovalRuleType } from "@/records/approval-rules";
import type { TaskNode } from "@/records/transactions";

export interface RuleCriteria {
  partyId: string;
  description: string;
  initiatorUserGroup: string;
  ruleName: string;
  workflowId: string;
}

/** A list may tell no more of a rule than its code. */
type ListedRule = Pick<ApprovalRule, "ruleId" | "ruleName"> & Partial<ApprovalRule>;

export const fetchRules = (criteria: RuleCriteria): Promise<ListedRule[]> =>
  fetchList("ruleDTOs", { url: "approvalRules", query: { ...criteria } });

export const oneRule = { url: "approvalRules/{ruleId}" } as const;

export const fetchRule = (ruleId: string): Promise<ApprovalRule> => fetchRecord("ruleDTO", oneRule, { ruleId });

export const saveRule = ({ ruleId, ...rule }: ApprovalRule): Promise<Answer> => {
  return ruleId ? baseService.update({ ...oneRule, body: rule }, { ruleId }) : baseService.add({ url: "approvalRules", body: rule });
};

export const deleteRule = (ruleId: string): Promise<Answer> => baseService.remove(oneRule, { ruleId });

/** The transactions of a type that can need approval, in groups of any depth. */
export const getTransactions = (taskType: ApprovalRuleType): Promise<TaskNode[]> =>
  fetchList("taskList", { url: "resourceTasks", query: { taskType, aspects: "approval" } });
