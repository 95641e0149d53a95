import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { ApprovalRule, ApprovalRuleType } from "@/records/approval-rules";

export interface RuleCriteria {
  partyId: string;
  description: string;
  initiatorUserGroup: string;
  ruleName: string;
  workflowId: string;
}

export async function fetchRules(criteria: RuleCriteria): Promise<ApprovalRule[]> {
  const answer: { ruleDTOs?: ApprovalRule[] } = await baseService.fetch({ url: "approvalRules", query: { ...criteria } });
  return answer.ruleDTOs ?? [];
}

export async function fetchRule(ruleId: string): Promise<ApprovalRule> {
  const answer: { ruleDTO: ApprovalRule } = await baseService.fetch({ url: "approvalRules/{ruleId}" }, { ruleId });
  return answer.ruleDTO;
}

export const saveRule = ({ ruleId, ...rule }: ApprovalRule): Promise<Answer> => {
  const data = JSON.stringify(rule);
  return ruleId ? baseService.update({ url: "approvalRules/{ruleId}", data }, { ruleId }) : baseService.add({ url: "approvalRules", data });
};

export const deleteRule = (ruleId: string): Promise<Answer> => baseService.remove({ url: "approvalRules/{ruleId}" }, { ruleId });

export interface Task {
  id: string;
  name: string;
  childTasks?: Task[];
}

/** The transactions of a type that can need approval, in groups of any depth. */
export async function getTransactions(taskType: ApprovalRuleType): Promise<Task[]> {
  const answer: { taskList?: Task[] } = await baseService.fetch({ url: "resourceTasks", query: { taskType, aspects: "approval" } });
  return answer.taskList ?? [];
}
