import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Approver } from "./approver";

export interface Workflow {
  workFlowId: string | null;
  /** The workflow's code. */
  name: string;
  description: string;
  partyId: string | null;
  version: number | null;
  /** Who has to approve, one after the other. */
  steps: { sequenceNo: number | string; userGroup: Approver }[];
}

export interface WorkflowCriteria {
  partyId: string;
  workflowName: string;
  description: string;
}

/** Without a party, the bank's own. */
export async function searchWorkflow({ partyId, ...criteria }: WorkflowCriteria): Promise<Workflow[]> {
  const answer: { workFlowDetails?: Workflow[] } = await (partyId
    ? baseService.fetch({ url: "approvalWorkflows", query: { ...criteria, partyId } })
    : baseService.fetch({ url: "approvalWorkflows", query: criteria }));
  return answer.workFlowDetails ?? [];
}

export async function readWorkflow(workflowId: string): Promise<Workflow> {
  const answer: { workFlowDetails: Workflow } = await baseService.fetch({ url: "approvalWorkflows/{workflowId}" }, { workflowId });
  return answer.workFlowDetails;
}

export const saveWorkflow = (workflow: Workflow): Promise<Answer> => {
  const data = JSON.stringify(workflow);
  return workflow.workFlowId
    ? baseService.update({ url: "approvalWorkflows/{workflowId}", data }, { workflowId: workflow.workFlowId })
    : baseService.add({ url: "approvalWorkflows", data });
};

export const fetchWorkflows = (partyId: string | null): Promise<Workflow[]> =>
  searchWorkflow({ partyId: partyId ?? "", workflowName: "", description: "" });
