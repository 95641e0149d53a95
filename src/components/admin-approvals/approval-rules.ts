import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import type { ApprovalRule, ApprovalRuleType } from "@/records/approval-rules";

export interface RuleCriteria {
  partyId: string;
  description: string;
  initiatorUserGroup: string;
  ruleName: string;
  workflowId: string;
}

export const fetchRules = (criteria: RuleCriteria): Promise<ApprovalRule[]> =>
  fetchList("ruleDTOs", { url: "approvalRules", query: { ...criteria } });

export const oneRule = { url: "approvalRules/{ruleId}" } as const;

export const fetchRule = (ruleId: string): Promise<ApprovalRule> => fetchRecord("ruleDTO", oneRule, { ruleId });

export const saveRule = ({ ruleId, ...rule }: ApprovalRule): Promise<Answer> => {
  const data = JSON.stringify(rule);
  return ruleId ? baseService.update({ ...oneRule, data }, { ruleId }) : baseService.add({ url: "approvalRules", data });
};

export const deleteRule = (ruleId: string): Promise<Answer> => baseService.remove(oneRule, { ruleId });

export interface Task {
  id: string;
  name: string;
  childTasks?: Task[];
}

/** The transactions of a type that can need approval, in groups of any depth. */
export const getTransactions = (taskType: ApprovalRuleType): Promise<Task[]> =>
  fetchList("taskList", { url: "resourceTasks", query: { taskType, aspects: "approval" } });
