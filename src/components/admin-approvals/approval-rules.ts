import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Approver } from "./approver";

export type RuleType = "FINANCIAL" | "NONFINANCIAL" | "AMOUNT_FINANCIAL" | "ADMINISTRATION" | "MAINTENANCE";

/** What a rule asks of a transaction: its task, its account, or the range of its amount. */
export interface Criterion {
  ruleCriteriaName: "TRANSACTION" | "ACCOUNT" | "AMOUNT";
  value?: string;
  fromAmount?: number;
  toAmount?: number;
  currency?: string;
}

export interface Rule {
  ruleId?: string;
  /** The rule's code, which stays for good. */
  ruleName: string;
  description: string;
  partyId: string | null;
  version: number | null;
  ruleType: RuleType;
  /** Whose transactions it is for. */
  initiator: Approver;
  ruleCriteriaDTOs: Criterion[];
  approvalRequired: boolean;
  workflowDto?: { workFlowId: string; name: string };
}

export interface RuleCriteria {
  partyId: string;
  description: string;
  initiatorUserGroup: string;
  ruleName: string;
  workflowId: string;
}

export async function fetchRules(criteria: RuleCriteria): Promise<Rule[]> {
  const answer: { ruleDTOs?: Rule[] } = await baseService.fetch({ url: "approvalRules", query: { ...criteria } });
  return answer.ruleDTOs ?? [];
}

export async function fetchRule(ruleId: string): Promise<Rule> {
  const answer: { ruleDTO: Rule } = await baseService.fetch({ url: "approvalRules/{ruleId}" }, { ruleId });
  return answer.ruleDTO;
}

export const saveRule = ({ ruleId, ...rule }: Rule): Promise<Answer> => {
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
export async function getTransactions(taskType: RuleType): Promise<Task[]> {
  const answer: { taskList?: Task[] } = await baseService.fetch({ url: "resourceTasks", query: { taskType, aspects: "approval" } });
  return answer.taskList ?? [];
}
