import { complete } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { ApprovalWorkflow } from "@/records/approval-rules";

interface WorkflowCriteria {
  partyId: string;
  workflowName: string;
  description: string;
}

/** Without a party, the bank's own. */
export const searchWorkflow = ({ partyId, ...criteria }: WorkflowCriteria): Promise<ApprovalWorkflow[]> =>
  fetchOnlyList({ url: "approvalWorkflows", query: { ...criteria, partyId: partyId || undefined } });

export const oneWorkflow = { url: "approvalWorkflows/{workflowId}" } as const;

/** The bank's own belongs to no party, which is said when it's sent back, too. */
export async function readWorkflow(workflowId: string): Promise<ApprovalWorkflow> {
  const kept: ApprovalWorkflow = await fetchRecord("workFlowDetails", oneWorkflow, { workflowId });
  return complete(kept, { partyId: null });
}

export const saveWorkflow = (workflow: ApprovalWorkflow): Promise<Answer> => {
  return workflow.workFlowId
    ? baseService.update({ ...oneWorkflow, body: workflow }, { workflowId: workflow.workFlowId })
    : baseService.add({ url: "approvalWorkflows", body: workflow });
};

export const fetchWorkflows = (partyId: string | null): Promise<ApprovalWorkflow[]> =>
  searchWorkflow({ partyId: partyId ?? "", workflowName: "", description: "" });
