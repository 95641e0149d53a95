import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { ApprovalWorkflow } from "@/records/approval-rules";

interface WorkflowCriteria {
  partyId: string;
  workflowName: string;
  description: string;
}

/** Without a party, the bank's own. */
export async function searchWorkflow({ partyId, ...criteria }: WorkflowCriteria): Promise<ApprovalWorkflow[]> {
  const answer: { workFlowDetails?: ApprovalWorkflow[] } = await (partyId
    ? baseService.fetch({ url: "approvalWorkflows", query: { ...criteria, partyId } })
    : baseService.fetch({ url: "approvalWorkflows", query: criteria }));
  return answer.workFlowDetails ?? [];
}

export const oneWorkflow = { url: "approvalWorkflows/{workflowId}" } as const;

export const readWorkflow = (workflowId: string): Promise<ApprovalWorkflow> => fetchRecord("workFlowDetails", oneWorkflow, { workflowId });

export const saveWorkflow = (workflow: ApprovalWorkflow): Promise<Answer> => {
  return workflow.workFlowId
    ? baseService.update({ ...oneWorkflow, body: workflow }, { workflowId: workflow.workFlowId })
    : baseService.add({ url: "approvalWorkflows", body: workflow });
};

export const fetchWorkflows = (partyId: string | null): Promise<ApprovalWorkflow[]> =>
  searchWorkflow({ partyId: partyId ?? "", workflowName: "", description: "" });
