/*
 * Reads, searches and saves approval workflows through the bank's service. Searches and single
 * reads both name steps as a list.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { ApprovalWorkflow } from "@/records/approval-rules";

interface WorkflowCriteria {
  partyId: string;
  workflowName: string;
  description: string;
}

/** Finds the workflows of a company or, without a party, the bank's own. */
export const searchWorkflow = ({ partyId, ...criteria }: WorkflowCriteria): Promise<ApprovalWorkflow[]> =>
  fetchOnlyList({ url: "approvalWorkflows", query: { ...criteria, partyId: partyId || undefined }, lists: ["steps"] });

export const oneWorkflow = { url: "approvalWorkflows/{workflowId}" } as const;

export const readWorkflow = (workflowId: string): Promise<ApprovalWorkflow> =>
  fetchRecord("workFlowDetails", { ...oneWorkflow, lists: ["steps"] }, { workflowId });

/**
 * The ID decides between the two requests: a workflow that has one is updated at its own URL, and
 * one with null is added.
 */
export const saveWorkflow = (workflow: ApprovalWorkflow): Promise<Answer> => {
  return workflow.workFlowId
    ? baseService.update({ ...oneWorkflow, body: workflow }, { workflowId: workflow.workFlowId })
    : baseService.add({ url: "approvalWorkflows", body: workflow });
};

/**
 * Blank name and description put no text in the criteria, so only the party narrows the result.
 */
export const fetchWorkflows = (partyId: string | null): Promise<ApprovalWorkflow[]> =>
  searchWorkflow({ partyId: partyId ?? "", workflowName: "", description: "" });
