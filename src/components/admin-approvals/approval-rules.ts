/*
 * Reads, saves and deletes approval rules at the bank, and fetches the tasks that such rules can
 * cover. A list of rules may come back incomplete, so fetchRules completes it through fetchRule.
 * The calls for a single rule share one URL pattern, whose placeholder is filled from the ruleId
 * passed beside it.
 */
import { withDetails } from "@/base-models/calls/with-details";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { ApprovalRule, ApprovalRuleType } from "@/records/approval-rules";
import { type CatalogueTask, fetchCatalogueTasks } from "@/records/tasks";

export interface RuleCriteria {
  partyId: string;
  description: string;
  initiatorUserGroup: string;
  ruleName: string;
  workflowId: string;
}

export const oneRule = { url: "approvalRules/{ruleId}" } as const;

export const fetchRule = (ruleId: string): Promise<ApprovalRule> =>
  fetchRecord("ruleDTO", { ...oneRule, lists: ["ruleCriteriaDTOs"] }, { ruleId });

/**
 * Only the name and ID can be relied on in a list. The ID is needed to fetch the rest.
 */
type ListedRule = Pick<ApprovalRule, "ruleName"> & { ruleId: string } & Partial<ApprovalRule>;

/** Some banks list only the codes of rules. Their details are then read one by one. */
export async function fetchRules(criteria: RuleCriteria): Promise<ListedRule[]> {
  const rules: readonly ListedRule[] = await fetchList("ruleDTOs", { url: "approvalRules", query: { ...criteria } });
  return withDetails(rules, "initiator", ({ ruleId }) => fetchRule(ruleId));
}

/**
 * The ID decides between update and creation, so a rule without one, or with an empty one, is
 * added as new. It's taken out of the body in both cases and goes into the URL for an update.
 */
export const saveRule = ({ ruleId, ...rule }: ApprovalRule): Promise<Answer> => {
  return ruleId ? baseService.update({ ...oneRule, body: rule }, { ruleId }) : baseService.add({ url: "approvalRules", body: rule });
};

export const deleteRule = (ruleId: string): Promise<Answer> => baseService.remove(oneRule, { ruleId });

/** The transactions of a type that can require approval, in groups of any depth. */
export const fetchApprovableTasks = (taskType: ApprovalRuleType): Promise<CatalogueTask[]> =>
  fetchCatalogueTasks({ taskType, aspects: "approval" });
